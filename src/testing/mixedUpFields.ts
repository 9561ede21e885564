type Field = [name: string, value: unknown];

/** "pair_id" and "pairId" become "pairid", "total_amount" and "total" become "total". */
const plainName = (name: string) =>
  name
    .replace(/_(change_amount|amount|nr)$/, '')
    .replace(/_/g, '')
    .toLowerCase();

/** Numbers, dates and texts in one form; times in seconds. */
const plainValue = (value: unknown) => {
  const isDate = value instanceof Date || /^\d{4}-\d\d-\d\d/.test(String(value));
  const number = isDate ? new Date(value as string).getTime() : Number(value || 0);
  if (Number.isNaN(number)) return String(value).replace(/[-_]/g, ' ');
  return number > 1e12 ? Math.floor(number / 1000) : number;
};

const fieldsOf = (value: unknown, name = ''): Field[] =>
  typeof value === 'object' && value !== null && !(value instanceof Date)
    ? Object.entries(value).flatMap(([key, one]) => fieldsOf(one, plainName(key)))
    : [[name, plainValue(value)]];

/**
 * The fields of a result that exist in the response too, but with other values: the transformer has
 * read the wrong field, or could not read the value.
 */
export const mixedUpFields = (response: unknown, result: unknown): Field[] => {
  const sent = fieldsOf(response);
  const names = new Set(sent.map(([name]) => name));
  const known = new Set(sent.map(String));
  return fieldsOf(result).filter(
    // Texts in capitals are the app's own, such as "BUY" for "buy".
    (field) => names.has(field[0]) && !known.has(String(field)) && !/^[A-Z ]+$/.test(`${field[1]}`),
  );
};
