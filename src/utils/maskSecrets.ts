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

/** A text with addresses in it, or the query of one: what they carry is masked in the same way. */
export const maskQueries = (text: string): string =>
  text.replace(/(^|[?&#])([^?&#=\s]+)=[^&#\s"']*/g, (query, sign, key) =>
    isHidden(key) ? `${sign}${key}=***` : query,
  );

/** As deep as the reporter's own records go; whatever else a step holds may be endless. */
const DEPTH = 6;

const maskTexts = (value: unknown, depth: number): unknown => {
  if (typeof value === 'string') return maskQueries(value);
  if (typeof value !== 'object' || value === null || depth === 0) return value;
  if (Array.isArray(value)) return value.map((member) => maskTexts(member, depth - 1));
  if (Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [key, maskTexts(member, depth - 1)]),
  );
};

/** Masks every address in a step, report or trace of the crash reporter, which notes all calls. */
export const maskAddresses = <T>(entry: T): T => maskTexts(entry, DEPTH) as T;

/** All that may be told of a link: its kind and its host. */
export const maskLink = (url: string): string => {
  const [, kind = '', host = ''] = /^([\w+.-]+:)(?:\/\/(?:[^/?#@]*@)?([^/?#]*))?/.exec(url) ?? [];
  return host ? `${kind}//${host}` : kind;
};
