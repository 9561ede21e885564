/** What opens an account, by the ends of the names that the wire gives it. */
const SECRET = /(password|password_confirm|token|code|secret|private_key|2fa)$/i;
/** What tells who somebody is, and their bank cards and accounts. */
const PERSONAL = /^(.*_)?(name|birthday|birth_?date|full_address)$|card_|sheba|iban/i;

const isHidden = (key: string) => SECRET.test(key) || PERSONAL.test(key);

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
