/*
 * Adds routes through which tests and people at a keyboard steer the running sandbox. Each handler
 * reads its input with `fields`, changes the shared state, market, realtime line or list of
 * disturbances, and answers at once; the effect shows in later calls to the exchange. Push
 * messages take another path: browsers hold an event stream open, and a posted message is written
 * to every open stream.
 */
import type { FastifyInstance, FastifyReply } from 'fastify';
import { type CaptchaMode, setCaptchaMode } from './captcha';
import { setCodeLifetime } from './codes';
import { endReview } from './domains/kyc';
import { fields, ok, refuse } from './envelope';
import { ACTIONS } from './interference';
import { pairById } from './market';
import { type Person, peopleTable, type Services } from './people';

/**
 * Plain text for the listing at `/sandbox`. It is not derived from the routes, so a changed route
 * needs a changed line here.
 */
const DOORS = [
  'GET /sandbox/people: everybody, with balances',
  'POST /sandbox/reset {seed?}: everything as at the start',
  'POST /sandbox/people/:person {kycLevel?, smsFactor?, authenticator?, ownsNumber?, isLegal?, legalStatus?, services?}',
  'POST /sandbox/people/:person/review {refusal?}: ends the look at what somebody has sent in; the refusal is the reason',
  'POST /sandbox/people/:person/end-sessions: the next call gets 401',
  'POST /sandbox/answers {path, action: refuse | delay | drop | gateway | lose, method?, times?, seconds?, httpStatus?, description?}',
  'POST /sandbox/line {seconds, forget?}: cuts the realtime line; with forget, missed publications are lost',
  'POST /sandbox/tempo {perSecond}: order books a second',
  'POST /sandbox/price {pairId, price | percent}: moves a market',
  'POST /sandbox/codes {seconds}: how long codes are good',
  'POST /sandbox/captcha {mode: invisible | challenge | error}',
  'POST /sandbox/push {title, body?, person?, variant?}: a push message; GET is the stream of them',
  'POST /sandbox/update {type, js_force?, native_force?, bundle_url?, ...}: offers a new version, without a body none',
  'GET /sandbox/feedback: what the help screen has sent',
];

const REFUSED = { en: 'Refused by the sandbox', fa: 'صرافی آزمایشی این درخواست را رد کرد' };
/**
 * Fields of a person that a request may overwrite. Other names in the body are ignored, apart from
 * `services`, which is merged separately.
 */
const CHANGEABLE = [
  'kycLevel',
  'smsFactor',
  'authenticator',
  'ownsNumber',
  'isLegal',
  'legalStatus',
] as const;

/** Endpoints below `/sandbox` that change the exchange's state, for tests and manual checks. */
export const registerControl = (app: FastifyInstance) => {
  // Taken once at registration, so the handlers go on using these same objects after a reset. A
  // reset therefore has to change them in place.
  const { state, market, realtime, interference, reset, setTempo } = app.sandbox;
  // Push streams that are open now; each one is removed when its connection closes.
  const listeners = new Set<FastifyReply>();

  /** Finds a user by key, mobile number, e-mail or sId. */
  const personOf = (params: unknown): Person => {
    // Works on route parameters as well as on any object with a `person` field, which the push
    // route relies on.
    const name = fields(params).text('person');
    const person = state.people.find((one) =>
      [one.key, one.cellNumber, one.email, one.sId].includes(name),
    );
    if (!person) throw refuse({ en: `Nobody is called ${name}`, fa: 'چنین کسی نیست' }, 404);
    return person;
  };

  app.get('/sandbox', async (_request, reply) =>
    reply
      .type('application/json; charset=utf-8')
      .send(JSON.stringify({ people: peopleTable(), doors: DOORS }, null, 2)),
  );

  app.get('/sandbox/people', async () =>
    ok(
      state.people.map((person) => ({
        ...person,
        accounts: [...state.accounts.values()]
          .filter((account) => account.personId === person.id)
          .map(({ balances, ...account }) => ({
            ...account,
            balances: Object.fromEntries(balances),
          })),
      })),
    ),
  );

  app.post('/sandbox/reset', async (request) => {
    reset(fields(request.body).optionalNumber('seed'));
    return ok();
  });

  app.post('/sandbox/people/:person', async (request) => {
    const person = personOf(request.params);
    const body = fields(request.body);
    // Goes by presence and not by truth, so `false` and 0 can be set, while absent fields keep
    // their value.
    const changes = CHANGEABLE.filter((name) => body.has(name));
    Object.assign(person, Object.fromEntries(changes.map((name) => [name, body.raw(name)])));
    // Merges key by key: services that the body leaves out stay as they are, and a body without
    // any changes nothing.
    Object.assign(person.services, body.raw('services') as Partial<Services>);
    return ok(person);
  });

  app.post('/sandbox/people/:person/review', async (request) => {
    const refusal = fields(request.body).optionalText('refusal');
    // The one text given stands for both languages. Without it, `undefined` is passed, meaning
    // that there is no refusal.
    endReview(state, personOf(request.params), refusal ? { en: refusal, fa: refusal } : undefined);
    return ok();
  });

  app.post('/sandbox/people/:person/end-sessions', async (request) => {
    const { id } = personOf(request.params);
    for (const session of state.sessions.values()) {
      // Sessions are marked and not removed, and one that has already ended keeps its first end
      // time.
      if (session.personId === id) session.endedAt ??= Date.now();
    }
    return ok();
  });

  app.post('/sandbox/answers', async (request) => {
    const body = fields(request.body);
    // Comparing with the known list narrows the text to a valid action; anything else is refused
    // with 400 before it reaches the list of disturbances.
    const action = ACTIONS.find((one) => one === body.text('action'));
    if (!action) {
      throw refuse({ en: `action is one of ${ACTIONS.join()}`, fa: 'نوع کار معتبر نیست' }, 400);
    }
    const text = body.optionalText('description');
    // Adds to the disturbances already waiting and replaces none. With only a path and an action,
    // it applies once, with 3 seconds and status 200.
    interference.disturbances.push({
      path: body.text('path'),
      method: body.optionalText('method')?.toUpperCase(),
      action,
      times: body.optionalNumber('times') ?? 1,
      seconds: body.optionalNumber('seconds') ?? 3,
      httpStatus: body.optionalNumber('httpStatus') ?? 200,
      description: text ? { en: text, fa: text } : REFUSED,
    });
    return ok();
  });

  app.post('/sandbox/line', async (request) => {
    const body = fields(request.body);
    if (body.flag('forget')) realtime.forget();
    realtime.cut(body.number('seconds'));
    return ok();
  });

  app.post('/sandbox/tempo', async (request) => {
    // Keeps the tempo between 0.01 and 100 a second: 0 becomes 0.01, and 500 becomes 100.
    setTempo(Math.min(Math.max(fields(request.body).number('perSecond'), 0.01), 100));
    return ok();
  });

  app.post('/sandbox/price', async (request) => {
    const body = fields(request.body);
    const { id } = pairById(body.number('pairId'));
    const percent = body.optionalNumber('percent');
    // A percentage is relative to the present price and wins over `price` if both are sent: -5 on
    // a price of 200 gives 190.
    const price =
      percent === undefined ? body.number('price') : market.price(id) * (1 + percent / 100);
    // Also catches a fall of 100 percent or more, which would bring the price to zero or below.
    if (price <= 0) throw refuse({ en: 'A price is above zero', fa: 'قیمت معتبر نیست' }, 400);
    market.setPrice(id, price);
    // Reads the price back from the market, so the answer shows what is in force and not just what
    // was asked for.
    return ok({ price: market.price(id) });
  });

  app.post('/sandbox/codes', async (request) => {
    setCodeLifetime(state, fields(request.body).number('seconds'));
    return ok();
  });

  app.post('/sandbox/captcha', async (request) => {
    setCaptchaMode(state, fields(request.body).text('mode') as CaptchaMode);
    return ok();
  });

  // The sandbox has no push service, so browsers receive push messages from this event stream.
  app.get('/sandbox/push', (request, reply) => {
    // Tells Fastify to leave the response to this handler; otherwise it would expect a reply and
    // could not keep the stream open.
    reply.hijack();
    reply.raw.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-store' });
    // A line that starts with a colon is a comment in an event stream. It gets the headers on
    // their way without triggering a message in the browser.
    reply.raw.write(': open\n\n');
    listeners.add(reply);
    request.raw.on('close', () => listeners.delete(reply));
  });
  app.post('/sandbox/push', async (request) => {
    const { person, ...message } = (request.body ?? {}) as Record<string, unknown>;
    // `person` is replaced by that user's `sId`, so the message names its addressee. It still goes
    // to all listeners, which have to compare `userId` themselves.
    const data = person ? { ...message, userId: personOf({ person }).sId } : message;
    // The blank line ends the event. `JSON.stringify` escapes line breaks inside the text, so the
    // message stays on a single data line.
    for (const { raw } of listeners) raw.write(`data: ${JSON.stringify({ data })}\n\n`);
    // The count tells the caller whether anybody was listening; messages are not stored for
    // streams opened later.
    return ok({ listeners: listeners.size });
  });
};
