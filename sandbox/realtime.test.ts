/** @jest-environment node */
import Big from 'big.js';
import { Centrifuge, type PublicationContext } from 'centrifuge';
import { WebSocket } from 'ws';
import { PASSWORD } from './people';
import { createSandbox } from './server';

/**
 * Taken from the return type, so it follows whatever `createSandbox` returns.
 */
type Sandbox = Awaited<ReturnType<typeof createSandbox>>;

let sandbox: Sandbox;
const clients: Centrifuge[] = [];

/**
 * Changes the scheme of the sandbox's address from http to ws. Reconnect delays of 50 to 100 ms
 * bring a client back soon after a cut line.
 */
const connect = () => {
  const client = new Centrifuge(`${sandbox.url.replace('http', 'ws')}/websocket`, {
    websocket: WebSocket,
    minReconnectDelay: 50,
    maxReconnectDelay: 100,
  });
  clients.push(client);
  client.connect();
  return client;
};

/**
 * Adds the HTTP status as `httpStatus`, because the envelope has a `status` of its own and the two
 * can disagree.
 */
const post = async (path: string, body: object, token = '') => {
  const answer = await fetch(sandbox.url + path, {
    method: 'POST',
    headers: { 'content-type': 'application/json', authorization: `Bearer ${token}` },
    body: JSON.stringify(body),
  });
  return { httpStatus: answer.status, ...(await answer.json()) };
};

const API = '/exchange/api/v1.0/exchange';
const signIn = async (cell_number: string): Promise<string> =>
  (await post(`${API}/auth/v4/login`, { cell_number, password: PASSWORD })).data.token;

beforeEach(async () => {
  sandbox = await createSandbox({ quiet: true });
});
afterEach(async () => {
  // `splice(0)` empties the shared list while handing over its clients, so none is left for the
  // next test. They disconnect before the server closes, as they would otherwise try to reconnect.
  for (const client of clients.splice(0)) client.disconnect();
  await sandbox.close();
});

test('a subscriber recovers the latest book, gets new ones, and again after a cut line', async () => {
  // With `since` the client asks to recover. Stored offsets start at 1, so offset 0 is behind and
  // the reply brings the stored book. The second book comes from the timer, at the usual one per
  // second.
  const subscription = connect().newSubscription('orderbook:11', {
    since: { offset: 0, epoch: '' },
    delta: 'fossil',
  });
  const books: PublicationContext[] = [];
  // Call this after attaching the listener that fills `books`: listeners run in the order they
  // were added, so the count then includes the current publication.
  const next = (count: number) =>
    new Promise<void>((resolve) => {
      subscription.on('publication', () => books.length >= count && resolve());
    });
  subscription.on('publication', (book) => books.push(book));
  const second = next(2);
  subscription.subscribe();
  await second;
  expect(books[0].data.buys[0][0]).toBeLessThan(books[0].data.sells.at(-1)[0]);

  // Listens before the cut, because the event fires again on reconnection. A cut keeps the stored
  // publications, so the server can report a recovery and offsets continue to rise.
  const resubscribed = new Promise<{ recovered: boolean }>((resolve) => {
    subscription.once('subscribed', resolve);
  });
  await post('/sandbox/line', { seconds: 0.2 });
  expect((await resubscribed).recovered).toBe(true);
  await next(books.length + 1);
  expect(books.at(-1)?.offset).toBeGreaterThan(books[1].offset ?? 0);
});

test("a person's own channel opens to their token alone and tells of their orders", async () => {
  const token = await signIn('09120000002');
  const client = connect();
  const channel = `user:${sandbox.state.people[1].sId}`;
  const stranger = connect().newSubscription(channel, {
    token: await signIn('09120000005'),
  });
  const refused = new Promise((resolve) => stranger.on('unsubscribed', resolve));
  stranger.subscribe();
  // The code of the server's `PERMISSION_DENIED`: the token is valid but belongs to another
  // person.
  expect(await refused).toMatchObject({ code: 103 });

  const own = client.newSubscription(channel, { token });
  own.subscribe();
  // Without `since`, a signal sent before the subscription is ready would be missed.
  await own.ready();
  const signal = new Promise<PublicationContext>((resolve) => own.on('publication', resolve));
  const { market, state } = sandbox.app.sandbox;
  const person = state.people[1];
  const account = [...state.accounts.values()].find((one) => one.personId === person.id);
  if (!account) throw new Error('no account');
  const order = market.place(person, {
    account,
    pairId: 11,
    side: 'buy',
    type: 'market',
    amount: new Big(5_000_000),
  });
  expect((await signal).data).toMatchObject({ order_id: order.id });
});

test('a half signed-in session is good for its second factor only', async () => {
  const token = await signIn('09120000003');
  const favorite = () => post(`${API}/fav_markets/toggle`, { pair_id: 11 }, token);
  expect(await favorite()).toMatchObject({ httpStatus: 401, status: 1 });
  await post(`${API}/users/me/resend_sms2fa_token`, {}, token);
  const confirm = (code: string) =>
    post(`${API}/users/me/confirm_sms2fa_token`, { token: code }, token);
  // A wrong code is refused with HTTP 200 and status 1, and the session survives it, so the right
  // code can follow.
  expect(await confirm('999999')).toMatchObject({ httpStatus: 200, status: 1 });
  const person = sandbox.app.sandbox.state.people.find(({ key }) => key === 'sms');
  expect(await confirm(person?.code ?? '')).toMatchObject({ status: 0 });
  expect(await favorite()).toMatchObject({ status: 0 });
  await post('/sandbox/people/sms/end-sessions', {});
  expect(await favorite()).toMatchObject({ httpStatus: 401 });
});
