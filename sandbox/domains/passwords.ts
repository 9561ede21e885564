/*
 * Serves three ways to give a person a password: choosing a first one, changing a known one and
 * resetting a forgotten one. Each is a short series of requests: a code is sent, the code is
 * checked, and then the password is written. What one request must leave for the next is kept in
 * domain state, as a confirmation, a wished password or a reset token, and it is removed once the
 * password is set.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { findPerson, knownPerson, readAddressee } from '../addressee';
import { checkAuthenticator, checkCode, sendCode } from '../codes';
import { auth, fields, ok, refuse } from '../envelope';
import { MAIN } from '../paths';
import { domainState } from '../state';

const CHANGED = { en: 'Your password has been changed', fa: 'رمز عبور شما تغییر کرد' };

/**
 * Seven characters are refused and eight pass. Each route calls this before it stores anything or
 * uses up a confirmation, so a refused password can be corrected and sent again.
 */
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

  // Setting a first password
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
  // Ids of the people who have confirmed their code and not yet chosen a password.
  const mayChoose = () => domainState(state, 'mayChoosePassword', () => new Set<number>());
  app.post(`${MAIN}/auth/v4/send_code/confirm_otp`, async (request) => {
    const person = auth(request);
    // The key `setPassword:` plus the id must be the same as in the sending route, or the code
    // would be looked up under another purpose.
    checkCode(state, `setPassword:${person.id}`, fields(request.body).text('token'), person.code);
    mayChoose().add(person.id);
    return ok();
  });
  app.post(`${MAIN}/auth/v4/set_password`, async (request) => {
    const person = auth(request);
    const password = fields(request.body).text('password');
    refuseWeak(password);
    // `delete` returns true if the id was in the set, so this one call both checks the
    // confirmation and uses it up.
    if (!mayChoose().delete(person.id)) {
      throw refuse({ en: 'Please confirm the code first', fa: 'ابتدا کد را تأیید کنید' });
    }
    person.password = password;
    return ok({}, { description: CHANGED });
  });

  // Changing the password; the new one applies once the codes are confirmed
  const wishes = () => domainState(state, 'newPasswords', () => new Map<number, string>());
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
    // Asking again replaces an earlier wish, so the last password asked for is the one that gets
    // confirmed.
    wishes().set(person.id, wish);
    sendCode(state, `changePassword:${person.id}`, 300);
    return ok({}, { description: { en: 'The code has been sent', fa: 'کد تأیید فرستاده شد' } });
  });
  app.post(`${MAIN}/users/me/confirm_change_password`, async (request) => {
    const person = auth(request);
    const body = fields(request.body);
    const wish = wishes().get(person.id);
    if (!wish) throw refuse({ en: 'Please start again', fa: 'لطفاً از نو شروع کنید' });
    // The results of both checks are ignored, so they can stop the change only by throwing. They
    // must stay above the assignment.
    if (person.authenticator) checkAuthenticator(body.optionalText('ga2fa'));
    checkCode(state, `changePassword:${person.id}`, body.optionalText('sms2fa'), person.code);
    person.password = wish;
    wishes().delete(person.id);
    return ok({}, { description: CHANGED });
  });

  // Resetting a forgotten password
  const resets = () => domainState(state, 'passwordResets', () => new Map<string, number>());
  app.post(`${MAIN}/auth/v4/send_code/forget_password`, async (request) =>
    ok({ expire_time: sendCode(state, `forgotten:${knownPerson(state, request.body).id}`) }),
  );
  app.post(`${MAIN}/auth/v4/check_code/forget_password`, async (request) => {
    const person = knownPerson(state, request.body);
    checkCode(
      state,
      `forgotten:${person.id}`,
      fields(request.body).text('activation_code'),
      person.code,
    );
    // The token stands for the checked code in the last step and is tied to the person's id.
    const token = randomUUID();
    resets().set(token, person.id);
    return ok({ token });
  });
  app.post(`${MAIN}/auth/v4/reset_password`, async (request) => {
    const person = knownPerson(state, request.body);
    const body = fields(request.body);
    const [token, password] = [body.text('token'), body.text('password')];
    refuseWeak(password);
    // An unknown token gives undefined, which equals no id, so this refuses both made-up tokens
    // and those of another person.
    if (resets().get(token) !== person.id) {
      throw refuse({ en: 'Please start again', fa: 'لطفاً از نو شروع کنید' });
    }
    resets().delete(token);
    person.password = password;
    return ok({}, { description: CHANGED });
  });
}
