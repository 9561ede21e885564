import { refuse } from './envelope';
import { AUTHENTICATOR_CODE, CODE } from './people';
import { domainState, type State } from './state';

/** Expiry time of each code in milliseconds, by its purpose, such as "login:09120000001". */
const sent = (state: State) => domainState(state, 'codes', () => new Map<string, number>());
const lifetime = (state: State) => domainState(state, 'codeLifetime', () => ({ seconds: 120 }));

export const setCodeLifetime = (state: State, seconds: number) => {
  lifetime(state).seconds = seconds;
};

/** Starts the lifetime of a code and returns it in seconds. No SMS or e-mail is really sent. */
export const sendCode = (
  state: State,
  purpose: string,
  seconds = lifetime(state).seconds,
): number => {
  sent(state).set(purpose, Date.now() + seconds * 1000);
  return seconds;
};

/** A correct code can be used once. The default `CODE` is for users without an account. */
export const checkCode = (state: State, purpose: string, code = '', expected: string = CODE) => {
  const endsAt = sent(state).get(purpose);
  if (!endsAt || endsAt < Date.now()) {
    throw refuse({
      en: 'This code has expired. Please ask for a new one.',
      fa: 'این کد منقضی شده است. کد تازه‌ای بگیرید.',
    });
  }
  if (code !== expected) {
    throw refuse({
      en: 'This code is wrong. Check it and try again.',
      fa: 'کد واردشده درست نیست. آن را بررسی کنید و دوباره وارد کنید.',
    });
  }
  sent(state).delete(purpose);
};

export const checkAuthenticator = (code = '') => {
  if (code !== AUTHENTICATOR_CODE) {
    throw refuse({
      en: 'This authenticator code is wrong. Enter the one that the app shows now.',
      fa: 'کد برنامه رمزساز درست نیست. کدی را که برنامه همین حالا نشان می‌دهد وارد کنید.',
    });
  }
};
