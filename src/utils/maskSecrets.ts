/** What opens an account, by the ends of the names that the wire gives it. */
const SECRET = /(password|password_confirm|token|code|secret|private_?key|2fa)$/;
/** What tells who somebody is and how to reach them, and where their money lies or goes. */
const PERSONAL = [
  /(^|_)(name|username|birthday|birth_?date|address|email|mobile|phone|communication_method)$/,
  /(^|_)(account|card|cell|deposit|phone)_?number$/,
  /^(number|tag|memo|pay_id)$/,
  /(^|_)card(_|$)|sheba|iban/,
];

/** Services write their names as "card_number" or as "cardNumber". */
const inSmallLetters = (key: string) =>
  key
    .replace(/([a-z\d])([A-Z])/g, '$1_$2')
    .replace(/-/g, '_')
    .toLowerCase();

const isHidden = (key: string) => {
  const name = inSmallLetters(key);
  return SECRET.test(name) || PERSONAL.some((pattern) => pattern.test(name));
};

const mask = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(mask);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [key, isHidden(key) ? '***' : mask(member)]),
  );
};

/** A request or reply body as it may be written down: no secret and nobody's identity stays readable. */
export const maskSecrets = (body: unknown): unknown => {
  if (typeof body !== 'string') return mask(body);
  try {
    return mask(JSON.parse(body));
  } catch {
    return body;
  }
};

/** An address of a call, its queries masked in the same way. */
export const maskQueries = (url: string): string =>
  url.replace(/([?&])([^=&]+)=[^&]*/g, (query, sign, key) =>
    isHidden(key) ? `${sign}${key}=***` : query,
  );
