import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { checkCaptcha } from '../captcha';
import { checkAuthenticator, checkCode, sendCode } from '../codes';
import { auth, fields, ok, refuse, sessionOf } from '../envelope';
import { KYC, MAIN, MAIN_V2 } from '../paths';
import { makePerson, type Person } from '../people';
import { nextId, type Session, type State, settle, shelf } from '../state';

const CELL = /^09\d{9}$/;
const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

/** The cell number or e-mail address that a sign-in names. */
const readAddressee = (source: unknown): string => {
  const body = fields(source);
  const cell = body.optionalText('cell_number');
  const addressee = cell ?? body.text('email');
  if (!(cell ? CELL : EMAIL).test(addressee)) {
    throw refuse({
      en: 'This is no valid mobile number or e-mail address',
      fa: 'شماره موبایل یا ایمیل معتبر نیست',
    });
  }
  return addressee.toLowerCase();
};

const findPerson = (state: State, addressee: string): Person | undefined =>
  state.people.find((one) => addressee === one.cellNumber || addressee === one.email.toLowerCase());

const openSession = (request: FastifyRequest, person: Person, smsPassed: boolean): Session => {
  const { state } = request.server.sandbox;
  const session: Session = {
    id: nextId(state),
    token: randomUUID(),
    refreshToken: randomUUID(),
    personId: person.id,
    smsPassed,
    authenticatorPassed: !person.authenticator,
    agent: request.headers['user-agent'] ?? '',
    ip: request.ip,
    createdAt: Date.now(),
  };
  state.sessions.set(session.token, session);
  return session;
};

const tokens = ({ token, refreshToken }: Session) => ({ token, refresh_token: refreshToken });

const signUp = (state: State, addressee: string, isLegal: boolean): Person => {
  const isCell = CELL.test(addressee);
  const person = makePerson({
    id: nextId(state),
    key: addressee,
    [isCell ? 'cellNumber' : 'email']: addressee,
    isLegal,
  });
  settle(state, person);
  return person;
};

const CHANGED = { en: 'Your password has been changed', fa: 'رمز عبور شما تغییر کرد' };

const refuseWeak = (password: string) => {
  if (password.length < 8) {
    throw refuse({
      en: 'A password needs at least 8 characters',
      fa: 'رمز عبور باید دست‌کم ۸ نویسه داشته باشد',
    });
  }
};

export default function register(app: FastifyInstance) {
  const { state } = app.sandbox;

  const knownPerson = (source: unknown): Person => {
    const person = findPerson(state, readAddressee(source));
    if (!person) throw refuse({ en: 'There is no such account', fa: 'چنین حسابی وجود ندارد' });
    return person;
  };

  // Signing in
  app.post(`${MAIN}/auth/v4/login`, async (request) => {
    const person = findPerson(state, readAddressee(request.body));
    if (!person?.password || person.password !== fields(request.body).raw('password')) {
      throw refuse({
        en: 'The mobile number, e-mail or password is wrong',
        fa: 'شماره موبایل، ایمیل یا رمز عبور درست نیست',
      });
    }
    return ok(tokens(openSession(request, person, !person.smsFactor)));
  });

  app.post(`${MAIN_V2}/auth/otp/send`, async (request) => {
    const addressee = readAddressee(request.body);
    const body = fields(request.body);
    checkCaptcha(state, body.optionalText('captcha_token'));
    if (body.flag('is_legal')) shelf(state, 'legalSignUps', () => new Set<string>()).add(addressee);
    return ok({ expire_time: sendCode(state, `login:${addressee}`) });
  });

  app.post(`${MAIN_V2}/auth/otp/verify`, async (request) => {
    const addressee = readAddressee(request.body);
    const known = findPerson(state, addressee);
    const code = fields(request.body).text('activation_code');
    checkCode(state, `login:${addressee}`, code, known?.code);
    const isLegal = shelf(state, 'legalSignUps', () => new Set<string>()).has(addressee);
    const person = known ?? signUp(state, addressee, isLegal);
    // A code that came by SMS is the SMS factor.
    const session = openSession(request, person, !person.smsFactor || CELL.test(addressee));
    return ok({ ...tokens(session), otpType: known ? 'login' : 'register' });
  });

  // Second factors: asked for with a token that is good for nothing else yet
  app.get(`${MAIN}/users/me/2fa_status`, async (request) => {
    const person = auth(request, { pending: true });
    const session = sessionOf(request, { pending: true });
    return ok({
      sms_2fa_enable: person.smsFactor,
      sms_2fa_token: session.smsPassed,
      ga_enable: person.authenticator,
      ga_token: session.authenticatorPassed,
      is_approved: person.kycLevel > 1,
    });
  });
  app.post(`${MAIN}/users/me/resend_sms2fa_token`, async (request) =>
    ok({ remained: sendCode(state, `factor:${auth(request, { pending: true }).id}`) }),
  );
  app.post(`${MAIN}/users/me/confirm_sms2fa_token`, async (request) => {
    const session = sessionOf(request, { pending: true });
    const person = auth(request, { pending: true });
    checkCode(state, `factor:${person.id}`, fields(request.body).text('token'), person.code);
    session.smsPassed = true;
    return ok();
  });
  app.post(`${MAIN}/users/me/confirm_ga2fa_token`, async (request) => {
    const session = sessionOf(request, { pending: true });
    checkAuthenticator(fields(request.body).text('token'));
    session.authenticatorPassed = true;
    return ok();
  });

  // A first password
  app.get(`${MAIN}/auth/v4/password_status`, async (request) =>
    ok({ active: Boolean(auth(request).password) }),
  );
  app.get(`${MAIN}/auth/v4/password_status_without_token`, async (request) =>
    ok({ active: Boolean(findPerson(state, readAddressee(request.query))?.password) }),
  );
  app.post(`${MAIN}/auth/v4/send_code/set_password`, async (request) => {
    const person = auth(request);
    return ok({
      remained: sendCode(state, `setPassword:${person.id}`),
      communication_method: person.cellNumber || person.email,
    });
  });
  const mayChoose = () => shelf(state, 'mayChoosePassword', () => new Set<number>());
  app.post(`${MAIN}/auth/v4/send_code/confirm_otp`, async (request) => {
    const person = auth(request);
    checkCode(state, `setPassword:${person.id}`, fields(request.body).text('token'), person.code);
    mayChoose().add(person.id);
    return ok();
  });
  app.post(`${MAIN}/auth/v4/set_password`, async (request) => {
    const person = auth(request);
    const password = fields(request.body).text('password');
    refuseWeak(password);
    if (!mayChoose().delete(person.id)) {
      throw refuse({ en: 'Please confirm the code first', fa: 'ابتدا کد را تأیید کنید' });
    }
    person.password = password;
    return ok({}, { description: CHANGED });
  });

  // Another password: it counts once the codes are confirmed
  const wishes = () => shelf(state, 'newPasswords', () => new Map<number, string>());
  app.post(`${MAIN}/users/me/change_password`, async (request) => {
    const person = auth(request);
    const body = fields(request.body);
    const wish = body.text('new_password');
    if (body.raw('password') !== person.password) {
      throw refuse({ en: 'Your current password is wrong', fa: 'رمز عبور فعلی درست نیست' });
    }
    if (wish !== body.text('password_confirm')) {
      throw refuse({ en: 'The two passwords differ', fa: 'دو رمز عبور یکسان نیستند' });
    }
    refuseWeak(wish);
    wishes().set(person.id, wish);
    sendCode(state, `changePassword:${person.id}`, 300);
    return ok({}, { description: { en: 'The code has been sent', fa: 'کد تأیید فرستاده شد' } });
  });
  app.post(`${MAIN}/users/me/confirm_change_password`, async (request) => {
    const person = auth(request);
    const body = fields(request.body);
    const wish = wishes().get(person.id);
    if (!wish) throw refuse({ en: 'Please start again', fa: 'لطفاً از نو شروع کنید' });
    if (person.authenticator) checkAuthenticator(body.optionalText('ga2fa'));
    checkCode(state, `changePassword:${person.id}`, body.optionalText('sms2fa'), person.code);
    person.password = wish;
    wishes().delete(person.id);
    return ok({}, { description: CHANGED });
  });

  // A forgotten password
  const resets = () => shelf(state, 'passwordResets', () => new Map<string, number>());
  app.post(`${MAIN}/auth/v4/send_code/forget_password`, async (request) =>
    ok({ expire_time: sendCode(state, `forgotten:${knownPerson(request.body).id}`) }),
  );
  app.post(`${MAIN}/auth/v4/check_code/forget_password`, async (request) => {
    const person = knownPerson(request.body);
    checkCode(
      state,
      `forgotten:${person.id}`,
      fields(request.body).text('activation_code'),
      person.code,
    );
    const token = randomUUID();
    resets().set(token, person.id);
    return ok({ token });
  });
  app.post(`${MAIN}/auth/v4/reset_password`, async (request) => {
    const person = knownPerson(request.body);
    const body = fields(request.body);
    const [token, password] = [body.text('token'), body.text('password')];
    refuseWeak(password);
    if (resets().get(token) !== person.id) {
      throw refuse({ en: 'Please start again', fa: 'لطفاً از نو شروع کنید' });
    }
    resets().delete(token);
    person.password = password;
    return ok({}, { description: CHANGED });
  });

  // The phone number: the first one, or another
  const numbers = () => shelf(state, 'newNumbers', () => new Map<number, string>());
  for (const [path, verify] of [
    ['fill_cell_number', 'verify_cell_number'],
    ['edit_cell_number', 'verify_edited_cell_number'],
  ]) {
    app.post(`${MAIN}/users/me/${path}`, async (request) => {
      const person = auth(request);
      const cellNumber = readAddressee({ cell_number: fields(request.body).text('cell_number') });
      if (findPerson(state, cellNumber)) {
        throw refuse({
          en: 'This number belongs to another account',
          fa: 'این شماره به حساب دیگری تعلق دارد',
        });
      }
      numbers().set(person.id, cellNumber);
      return ok();
    });
    app.get(`${MAIN}/users/me/${path}/send_otp`, async (request) =>
      ok({ remained: sendCode(state, `number:${auth(request).id}`) }),
    );
    app.post(`${MAIN}/users/me/${verify}`, async (request) => {
      const person = auth(request);
      checkCode(state, `number:${person.id}`, fields(request.body).text('sms_code'), person.code);
      person.cellNumber = numbers().get(person.id) ?? person.cellNumber;
      person.ownsNumber = true;
      return ok();
    });
  }

  // A lost authenticator, removed after a look at who asks
  type Removal = { personId: number; isKnown: boolean };
  const removals = () => shelf(state, 'removals', () => new Map<string, Removal>());
  const removalOf = (read: (name: string) => unknown): Removal & { person: Person } => {
    const removal = removals().get(String(read('uuid')));
    const person = state.people.find((one) => one.id === removal?.personId);
    const digits = (text: unknown) => String(text).replace(/\D/g, '');
    if (!removal || !person) {
      throw refuse({ en: 'Please start again', fa: 'لطفاً از نو شروع کنید' });
    }
    if (
      read('national_code') !== person.nationalCode ||
      digits(read('birth_date')) !== digits(person.birthday)
    ) {
      throw refuse({
        en: 'This does not match what we know about you',
        fa: 'این اطلاعات با مشخصات حساب یکسان نیست',
      });
    }
    return Object.assign(removal, { person });
  };
  app.post(`${KYC}/kyc/user-operations/otp/send`, async (request) => {
    checkCaptcha(state, fields(request.body).optionalText('arcaptcha_token'));
    return ok({ expire_time: sendCode(state, `removal:${knownPerson(request.body).id}`) });
  });
  app.post(`${KYC}/kyc/user-operations/otp/verify`, async (request) => {
    const person = knownPerson(request.body);
    checkCode(
      state,
      `removal:${person.id}`,
      fields(request.body).text('activation_code'),
      person.code,
    );
    const uuid = randomUUID();
    removals().set(uuid, { personId: person.id, isKnown: false });
    return ok({ verify: true, uuid });
  });
  app.post(`${KYC}/kyc/user-operations/basic-authentication`, async (request) => {
    removalOf(fields(request.body).raw).isKnown = true;
    return ok();
  });
  app.post(`${KYC}/kyc/user-operations/video-authentication`, async (request) => {
    const form = request.body instanceof FormData ? request.body : new FormData();
    const removal = removalOf((name) => form.get(name));
    if (!removal.isKnown || !form.get('video')) {
      throw refuse({ en: 'The video is missing', fa: 'ویدیو فرستاده نشده است' });
    }
    removal.person.authenticator = false;
    return ok();
  });
}
