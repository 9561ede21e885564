/*
 * Serves the security and preference pages of an account: logins and open sessions, the two second
 * factors, consents and settings, and favorite actions. Sessions are shared state keyed by token;
 * ending one sets `endedAt` and leaves it in place, so it drops out of the open list but stays in
 * the login history. Turning on the authenticator takes two requests in order, with a note in
 * domain state between them. Settings and favorites are kept per person in maps of their own.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { PREFERENCE_FLAGS_KEY_MAP } from '../../src/services/user/constants';
import { checkAuthenticator, checkCode, sendCode } from '../codes';
import { auth, fields, ok, page, refuse, sessionOf } from '../envelope';
import { MAIN, MAIN_V2 } from '../paths';
import type { Person } from '../people';
import { prepareFor } from '../readyMade';
import { domainState, nextId, type Session } from '../state';

const SIGNED_IN = { en: 'Successful', fa: 'موفق' };
const ACTIVE = { en: 'Active', fa: 'فعال' };

const loginToWire = (session: Session) => ({
  id: session.id,
  // In seconds here, but in milliseconds in the list of sessions.
  created_at_ms: Math.floor(session.createdAt / 1000),
  agent: session.agent,
  ip: session.ip,
  status_name: SIGNED_IN,
});

/**
 * Has exactly 32 characters, which the key generator below relies on when it picks an index from 0
 * to 31.
 */
const BASE32 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';

const onOff = (isOn: boolean) =>
  isOn
    ? { en: 'Two-factor authentication is on', fa: 'ورود دو مرحله‌ای فعال شد' }
    : { en: 'Two-factor authentication is off', fa: 'ورود دو مرحله‌ای غیرفعال شد' };

const AGENTS = [
  'Mozilla/5.0 (Linux; Android 14; SM-S911B) AppleWebKit/537.36 Chrome/126.0 Mobile Safari/537.36',
  'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 Version/17.5 Mobile Safari/604.1',
  'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 Chrome/126.0 Safari/537.36 Edg/126.0',
];
const DAY = 24 * 60 * 60 * 1000;
/** Enough past logins for a second page. */
const PAST_LOGINS = 37;

export default function register(app: FastifyInstance) {
  const { state } = app.sandbox;

  /** The ready-made user "verified" starts with past logins and two other active sessions. */
  prepareFor(app, 'verified', (person) => {
    // Goes from the oldest login to the newest, because `sessionsOf` takes the order of insertion
    // as the order of time.
    for (let days = PAST_LOGINS; days > 0; days--) {
      const createdAt = Date.now() - days * DAY;
      // Logins older than two days ended one day after they began. Those of 2 and 1 days ago get
      // no end, which makes the two sessions that are still open.
      const session: Session = {
        id: nextId(state),
        token: randomUUID(),
        refreshToken: randomUUID(),
        personId: person.id,
        smsPassed: true,
        authenticatorPassed: true,
        agent: AGENTS[days % AGENTS.length],
        ip: `192.0.2.${days}`,
        createdAt,
        endedAt: days > 2 ? createdAt + DAY : undefined,
      };
      state.sessions.set(session.token, session);
    }
  });

  // A Map keeps the order of insertion, so reversing puts the newest first. The spread makes a new
  // array, and the shared map stays as it is.
  const sessionsOf = (person: Person): Session[] =>
    [...state.sessions.values()].filter((session) => session.personId === person.id).reverse();

  app.get(`${MAIN}/users/me/login_history`, async (request) =>
    page(sessionsOf(auth(request)), request.query, loginToWire),
  );

  app.get(`${MAIN}/users/me/listSession`, async (request) => {
    const current = sessionOf(request);
    const open = sessionsOf(auth(request)).filter((session) => !session.endedAt);
    // The fields after the spread replace those of `loginToWire`, so they must come after it: the
    // time goes out in milliseconds and the status reads as active.
    return ok(
      open.map((session) => ({
        ...loginToWire(session),
        created_at_ms: session.createdAt,
        status_name: ACTIVE,
        status: 1,
        current: session === current,
      })),
    );
  });

  /** Ends all the user's sessions except the one that sends this request. */
  app.post(`${MAIN}/users/me/deleteSession`, async (request) => {
    const current = sessionOf(request);
    for (const session of sessionsOf(auth(request))) {
      // `??=` keeps the end time of sessions that are already over, so the history stays true.
      if (session !== current) session.endedAt ??= Date.now();
    }
    return ok();
  });

  app.post(`${MAIN}/users/me/deleteSessionById`, async (request) => {
    const id = fields(request.body).number('id');
    // Sessions that have ended and sessions of other people are both treated as missing. The
    // user's current session isn't excluded here, unlike in the route above.
    const session = sessionsOf(auth(request)).find((one) => one.id === id && !one.endedAt);
    if (!session) throw refuse({ en: 'There is no such session', fa: 'این نشست وجود ندارد' });
    session.endedAt = Date.now();
    return ok();
  });

  // Authenticator setup: the user gets a key, then sends a code generated from it
  const keys = () => domainState(state, 'authenticatorKeys', () => new Set<number>());
  app.post(`${MAIN}/users/me/get_new_ga_private_key2`, async (request) => {
    // Records that this person was given a key; the key itself isn't kept. Asking again gives a
    // new key and leaves the set unchanged.
    keys().add(auth(request).id);
    // Draws from the sandbox's own `state.random` and not from `Math.random`. A draw of 0.5 gives
    // the index 16, the letter Q.
    const letters = Array.from({ length: 16 }, () => BASE32[Math.floor(state.random() * 32)]);
    return ok({ private_key: letters.join('') });
  });
  app.post(`${MAIN}/users/me/confirm_ga2fa_token2`, async (request) => {
    const person = auth(request);
    if (!keys().has(person.id)) {
      throw refuse({ en: 'Ask for a key first', fa: 'ابتدا کلید را دریافت کنید' });
    }
    // Runs before the id is removed, so after a refused code the user can try again without asking
    // for a new key.
    checkAuthenticator(fields(request.body).text('secret'));
    keys().delete(person.id);
    person.authenticator = true;
    return ok({}, { description: onOff(true) });
  });
  // One route serves both directions: the flag is flipped and the reply describes the new value.
  app.post(`${MAIN}/users/me/toggle_ga2fa_conf2`, async (request) => {
    const person = auth(request);
    checkAuthenticator(fields(request.body).text('secret'));
    person.authenticator = !person.authenticator;
    return ok({}, { description: onOff(person.authenticator) });
  });

  app.post(`${MAIN}/users/me/send_toggle_sms2fa`, async (request) => {
    const person = auth(request);
    // Without a mobile number the text message factor can't be switched, since the code for it is
    // requested here.
    if (!person.cellNumber) {
      throw refuse({ en: 'Add a mobile number first', fa: 'ابتدا شماره موبایل خود را ثبت کنید' });
    }
    return ok({
      remained: sendCode(state, `smsFactor:${person.id}`),
      cell_number: person.cellNumber,
    });
  });
  app.post(`${MAIN}/users/me/toggle_sms2fa_conf`, async (request) => {
    const person = auth(request);
    // Must use the same `smsFactor:` key as the route that sends the code. The flag is flipped
    // only after this check has returned.
    checkCode(state, `smsFactor:${person.id}`, fields(request.body).text('token'), person.code);
    person.smsFactor = !person.smsFactor;
    return ok({}, { description: onOff(person.smsFactor) });
  });

  // Consents and notification settings, by their names in the API
  const settingNames = Object.values(PREFERENCE_FLAGS_KEY_MAP).filter(Boolean);
  // Creates a person's settings on first use, all of them off, and returns the stored object
  // itself. The route that saves a setting relies on this, as it writes straight into the result.
  const settingsOf = (person: Person): Record<string, boolean> => {
    const all = domainState(state, 'settings', () => new Map<number, Record<string, boolean>>());
    const own = all.get(person.id) ?? Object.fromEntries(settingNames.map((name) => [name, false]));
    all.set(person.id, own);
    return own;
  };
  app.get(`${MAIN_V2}/user/settings`, async (request) => ok(settingsOf(auth(request))));
  app.post(`${MAIN_V2}/user/settings`, async (request) => {
    const settings = settingsOf(auth(request));
    const body = fields(request.body);
    // Changes one setting per request: the first known name found in the body, in the order of
    // `settingNames`. Unknown names can't add entries.
    const name = settingNames.find((one) => body.has(one));
    if (!name) throw refuse({ en: 'There is no such setting', fa: 'این تنظیم وجود ندارد' });
    settings[name] = body.flag(name);
    return ok();
  });

  app.post(`${MAIN}/users/me/wallet/enable`, async (request) => {
    // Sets a flag on the person, so calling it again changes nothing more.
    auth(request).services.subaccount = true;
    return ok();
  });

  const favorites = () => domainState(state, 'favoriteActions', () => new Map<number, number[]>());
  app.get(`${MAIN}/users/favorite-actions`, async (request) =>
    ok({ items: favorites().get(auth(request).id) ?? [] }),
  );
  app.post(`${MAIN}/users/favorite-actions`, async (request) => {
    // Replaces the whole list, so the client has to send the items it wants to keep as well.
    // Someone who has saved nothing gets an empty list from the route above.
    favorites().set(auth(request).id, fields(request.body).numbers('items'));
    return ok();
  });
}
