/** Fields that give access to an account, by the end of their name. */
const SECRET = /(password|password_confirm|token|code|secret|private_?key|2fa)$/;
/** Fields with personal data, contact details, or accounts that money is in or sent to. */
const PERSONAL = [
  /(^|_)(name|username|birthday|birth_?date|address|email|mobile|phone|communication_method)$/,
  /(^|_)(account|card|cell|deposit|phone)_?number$/,
  /^(number|tag|memo|pay_id)$/,
  /(^|_)card(_|$)|sheba|iban/,
];

/** Converts names like "cardNumber" to "card_number", since services use both. */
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

/**
 * Masks secrets and personal data in the body of a request or response, so that it can be logged.
 */
export const maskSecrets = (body: unknown): unknown => {
  if (typeof body !== 'string') return mask(body);
  try {
    return mask(JSON.parse(body));
  } catch {
    return body;
  }
};

/** Masks the query parameters of all URLs in a text, or of a query string. */
export const maskQueries = (text: string): string =>
  text.replace(/(^|[?&#])([^?&#=\s]+)=[^&#\s"']*/g, (query, sign, key) =>
    isHidden(key) ? `${sign}${key}=***` : query,
  );

/** The depth of the crash reporter's own records. Other objects in a breadcrumb may be circular. */
const DEPTH = 7;

const maskTexts = (value: unknown, depth: number): unknown => {
  if (typeof value === 'string') return maskQueries(value);
  if (typeof value !== 'object' || value === null || depth === 0) return value;
  if (Array.isArray(value)) return value.map((member) => maskTexts(member, depth - 1));
  if (Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [key, maskTexts(member, depth - 1)]),
  );
};

/**
 * Masks the URLs in a breadcrumb, report or trace, because the crash reporter records all requests.
 */
export const maskAddresses = <T>(entry: T): T => maskTexts(entry, DEPTH) as T;

/** Reduces a URL to its scheme and host, so that it can be logged. */
export const maskLink = (url: string): string => {
  const [, kind = '', host = ''] = /^([\w+.-]+:)(?:\/\/(?:[^/?#@]*@)?([^/?#]*))?/.exec(url) ?? [];
  return host ? `${kind}//${host}` : kind;
};
