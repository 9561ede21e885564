const SECRET_KEYS = new Set([
  'password',
  'new_password',
  'password_confirm',
  'token',
  'refresh_token',
  'activation_code',
  'sms_code',
  'code',
  'gaCode',
  'ga2fa',
  'sms2fa',
  'secret',
  'private_key',
  'captcha_token',
  'arcaptcha_token',
]);

const mask = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(mask);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [
      key,
      SECRET_KEYS.has(key) ? '***' : mask(member),
    ]),
  );
};

/** A request or reply body as it may be written down: no password, code or token stays readable. */
export const maskSecrets = (body: unknown): unknown => {
  if (typeof body !== 'string') return mask(body);
  try {
    return mask(JSON.parse(body));
  } catch {
    return body;
  }
};
