/*
 * Issues captcha tokens and accepts each of them once within its lifetime. Tokens and the mode
 * share one record in the sandbox state; the mode is only stored and reported here and does not
 * affect the check.
 */
import { randomUUID } from 'node:crypto';
import { refuse } from './envelope';
import { domainState, type State } from './state';

export type CaptchaMode = 'invisible' | 'challenge' | 'error';
const LIFETIME = 120_000;

const captcha = (state: State) =>
  domainState(state, 'captcha', () => ({
    mode: 'invisible' as CaptchaMode,
    /** Time at which each token was issued, in milliseconds. */
    tokens: new Map<string, number>(),
  }));

export const captchaMode = (state: State): CaptchaMode => captcha(state).mode;

export const setCaptchaMode = (state: State, mode: CaptchaMode) => {
  captcha(state).mode = mode;
};

export const giveCaptchaToken = (state: State): string => {
  const token = `captcha-${randomUUID()}`;
  captcha(state).tokens.set(token, Date.now());
  return token;
};

/** A token can be used once, within two minutes. */
export const checkCaptcha = (state: State, token = '') => {
  const { tokens } = captcha(state);
  const givenAt = tokens.get(token);
  // Deleted before the check, so a token that arrives too late is used up as well.
  tokens.delete(token);
  // An unknown or already used token has no time. One that is exactly 120,000 ms old still passes.
  if (!givenAt || Date.now() - givenAt > LIFETIME) {
    throw refuse({
      en: 'We could not tell that you are human. Please try again.',
      fa: 'تأیید نشد که شما ربات نیستید. دوباره تلاش کنید.',
    });
  }
};
