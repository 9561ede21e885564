/*
 * Signs people in by password or one-time code and confirms their second factors. Both ways in end
 * in `openSession`, which stores a session under its token with one flag for each factor. A factor
 * the person does not use counts as passed from the start. The endpoints at the end opt in to
 * pending sessions and set the missing flags, which is how a half-open session becomes complete.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { CELL, findPerson, readAddressee } from '../addressee';
import { checkCaptcha } from '../captcha';
import { checkAuthenticator, checkCode, sendCode } from '../codes';
import { auth, fields, ok, refuse, sessionOf } from '../envelope';
import { MAIN, MAIN_V2 } from '../paths';
import { makePerson, type Person } from '../people';
import { addPerson, domainState, nextId, type Session, type State } from '../state';

/**
 * The caller decides on `smsPassed`, because a sign-in by SMS has proved that factor already. The
 * authenticator flag depends on the person alone: without an authenticator there is nothing left
 * to confirm.
 */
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
  // Keyed by token, not by id, and a person can hold several sessions at once.
  state.sessions.set(session.token, session);
  return session;
};

const tokens = ({ token, refreshToken }: Session) => ({ token, refresh_token: refreshToken });

/**
 * The addressee is either a mobile number or an e-mail address. The computed property fills just
 * the matching field, while `key` keeps the addressee in both cases.
 */
const signUp = (state: State, addressee: string, isLegal: boolean): Person => {
  const isCell = CELL.test(addressee);
  const person = makePerson({
    id: nextId(state),
    key: addressee,
    [isCell ? 'cellNumber' : 'email']: addressee,
    isLegal,
  });
  addPerson(state, person);
  return person;
};

export default function register(app: FastifyInstance) {
  const { state } = app.sandbox;

  app.post(`${MAIN}/auth/v4/login`, async (request) => {
    const person = findPerson(state, readAddressee(request.body));
    // An account without a password cannot be entered here, even with an empty one. An unknown
    // addressee and a wrong password get the same answer.
    if (!person?.password || person.password !== fields(request.body).raw('password')) {
      throw refuse({
        en: 'The mobile number, e-mail or password is wrong',
        fa: 'شماره موبایل، ایمیل یا رمز عبور درست نیست',
      });
    }
    // A password proves no phone, so a person with the SMS factor starts with it pending.
    return ok(tokens(openSession(request, person, !person.smsFactor)));
  });

  app.post(`${MAIN_V2}/auth/otp/send`, async (request) => {
    const addressee = readAddressee(request.body);
    const body = fields(request.body);
    checkCaptcha(state, body.optionalText('captcha_token'));
    // Remembered on the server because the verify request does not carry this flag, and the
    // account is created only there.
    if (body.flag('is_legal'))
      domainState(state, 'legalSignUps', () => new Set<string>()).add(addressee);
    return ok({ expire_time: sendCode(state, `login:${addressee}`) });
  });

  app.post(`${MAIN_V2}/auth/otp/verify`, async (request) => {
    const addressee = readAddressee(request.body);
    const known = findPerson(state, addressee);
    const code = fields(request.body).text('activation_code');
    // Comes before `signUp`, so a wrong code creates no account. The purpose must equal the one
    // used when the code was sent.
    checkCode(state, `login:${addressee}`, code, known?.code);
    const isLegal = domainState(state, 'legalSignUps', () => new Set<string>()).has(addressee);
    // An unknown addressee becomes a new account here. `known` stays undefined in that case, and
    // the reply uses it to tell a registration from a login.
    const person = known ?? signUp(state, addressee, isLegal);
    // Signing in with an SMS code also confirms the SMS factor.
    const session = openSession(request, person, !person.smsFactor || CELL.test(addressee));
    return ok({ ...tokens(session), otpType: known ? 'login' : 'register' });
  });

  // Second factors: these endpoints also accept sessions whose second factor is not confirmed yet
  app.get(`${MAIN}/users/me/2fa_status`, async (request) => {
    // Without `pending` these endpoints would be closed to the very sessions that need them to
    // finish signing in.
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
    // Marks this session alone; the person's other sessions have to confirm the factor themselves.
    session.smsPassed = true;
    return ok();
  });
  app.post(`${MAIN}/users/me/confirm_ga2fa_token`, async (request) => {
    const session = sessionOf(request, { pending: true });
    checkAuthenticator(fields(request.body).text('token'));
    session.authenticatorPassed = true;
    return ok();
  });
}
