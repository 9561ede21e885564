/** @jest-environment ./src/testing/networkEnvironment.ts */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { onlineManager } from '@tanstack/react-query';
import { dispatch, getState } from '#/state/access';
import '#/state/store';
import { UserSlice } from '#/state/user';
import { AppUtils } from '#/utils/appUtils';
import { setToastHost } from '#/utils/toastHost';
import { CoreChapar } from '../core/coreChapar';
import type { FeedbackRow } from '../core/types';
import { BASE_URL } from './baseUrls';
import { chapar, setPaginationQueries } from './chapar';
import { silently, startedByUser } from './silently';
import { fetchFormData } from './upload';

/**
 * What the local server replies to the next requests. It is read anew for each request, so a test
 * sets it before it calls.
 */
let answer: { status: number; body?: unknown } = { status: 200 };
/**
 * Texts of the snackbars displayed during the current test, in order.
 */
let shown: string[] = [];
/**
 * Traces of the interceptor callbacks, in the order in which they ran.
 */
let events: string[] = [];
let server: Server;

// Uses a real HTTP server instead of a mocked client, so that status codes, empty bodies and
// broken JSON take the normal way through the network code.
beforeAll(async () => {
  server = createServer((_request, response) => {
    response.writeHead(answer.status, { 'content-type': 'application/json' });
    const { body } = answer;
    // Text is sent as it stands, which allows HTML pages and cut-off JSON although the header
    // promises JSON. Other bodies are serialized, and `undefined` leaves the body empty.
    response.end(typeof body === 'string' ? body : body && JSON.stringify(body));
  });
  // Port 0 lets the system choose a free port. It is known only once the server listens, so the
  // base URL is set after this wait.
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  BASE_URL.MAIN_API_URL = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  setToastHost({ show: ({ text1 }) => shown.push(text1) });
  chapar.setupInterceptors({
    on400Callback: () => events.push('400'),
    on401Callback: () => events.push('401'),
    on403Callback: () => events.push('403'),
    onResponseFulfilled: ({ status }) => events.push(`reply ${status}`),
    onResponseRejected: ({ status }) => {
      events.push(`error ${status}`);
      // Thrown on purpose: the results expected for HTTP errors below hold only if a failing
      // callback can't change them.
      throw new Error('a full log must not fail the call');
    },
  });
});

// The callbacks refer to the variables and not to the arrays, so new arrays are enough to separate
// the tests.
beforeEach(() => {
  shown = [];
  events = [];
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

afterAll(() => {
  setToastHost(null);
  server.close();
});

/**
 * A reason in two languages, of which the snackbar is expected to display the Persian one.
 */
const both = { en: 'No', fa: 'نه' };

// Columns are name, HTTP status, body, expected result and snackbars. A `status` of 1 or null is a
// refusal, while 0, other text or a missing `status` is a success. Only a non-empty reason in a
// refusal reaches the user: the list [4] and the empty text display nothing, nor does the text
// that comes with HTTP 202.
test.each([
  ['status 0', 200, { status: 0, data: 5 }, { success: true, data: 5 }, []],
  ['any text as status', 200, { status: 'x', data: 5 }, { success: true, data: 5 }, []],
  ['no status', 201, { data: 5, description: 'ok' }, { success: true, data: 5, message: 'ok' }, []],
  ['no envelope', 200, [1, 2], { success: true, data: [1, 2] }, []],
  ['status 1', 200, { status: 1, description: both }, { success: false, message: both }, ['نه']],
  ['status null', 200, { status: null, description: 'No' }, { success: false }, ['No']],
  ['202 with status 0', 202, { status: 0, data: 5, description: 'No' }, { success: false }, []],
  ['204 without a body', 204, undefined, { success: false }, []],
  ['HTTP error with a reason', 500, { status: 1, description: 'No' }, { success: false }, ['No']],
  ['HTTP error without one', 500, { status: 1 }, { success: false }, []],
  ['an odd reason', 200, { status: 1, description: [4] }, { success: false }, []],
  ['an empty reason', 200, { status: 1, description: '' }, { success: false }, []],
])('%s', async (_name, status, body, result, snackbars) => {
  answer = { status, body };
  const received = await chapar.sendChapar('x', { method: 'get' });
  expect(received).toMatchObject(result);
  // `toMatchObject` ignores extra fields, so the absence of data after a failure needs its own
  // check.
  if (!result.success) expect(received.data).toBeUndefined();
  expect(shown).toEqual(snackbars);
});

test('a call takes down only the overlay that it has put up', async () => {
  answer = { status: 200, body: { status: 0 } };
  const isOverlayUp = () => getState().App.appLoading;
  // The first pass starts without an overlay, and the call must remove its own. In the second the
  // overlay is already up for a longer task and must outlast the call.
  for (const isPartOfMore of [false, true]) {
    if (isPartOfMore) AppUtils.showLoading();
    const call = chapar.sendChapar('x', { method: 'post', callTimingFn: true });
    // Checked before the wait, because the overlay has to be up as soon as the call is made.
    expect(isOverlayUp()).toBe(true);
    await call;
    expect(isOverlayUp()).toBe(isPartOfMore);
  }
  // The store is shared by the tests, so the overlay of the second pass must not remain.
  AppUtils.hideLoading();
});

const PAGE = '<html>504 Gateway Time-out</html>';

// Replies that give no readable verdict from the service, whatever their HTTP status. For a change
// this means that it may have been carried out, so it must not be reported as refused.
test.each([
  ['a gateway answers', 504, PAGE],
  ['a gateway answers with a record', 504, { status: 504, error: 'Gateway Timeout' }],
  ['a gateway answers as if all were well', 200, PAGE],
  ['something on the way answers with plain text', 200, 'OK'],
  ['the answer is cut off', 200, '{"status": 0, "data": {"id": 1'],
  ['the answer is empty', 502, undefined],
  ['the payload cannot be read', 200, { status: 0, data: null }],
])('when %s, nobody knows whether a change was made', async (_name, status, body) => {
  answer = { status, body };
  // Throws on `data: null`, which makes an otherwise successful reply unreadable.
  const dto = (payload: { a: { b: number } }) => payload.a.b;
  const unknown = { success: false, noReply: 'unreadable' };
  // Reads change nothing, so `mayBeDone` must be absent. A POST with `readsOnly` counts as a read.
  for (const reading of [{ method: 'get' }, { method: 'post', readsOnly: true }] as const) {
    const read = await chapar.sendChapar('x', { ...reading, dto });
    expect(read).toMatchObject(unknown);
    expect(read.mayBeDone).toBeUndefined();
  }
  // Text bodies are tried without a `dto` as well, since they are unreadable by themselves. With
  // `data: null` it is the `dto` that fails, so such rows run only with it.
  for (const reader of [dto, ...(typeof body === 'string' ? [undefined] : [])]) {
    const change = await chapar.sendChapar('x', { method: 'post', dto: reader });
    expect(change).toMatchObject({ ...unknown, mayBeDone: true });
  }
  expect(shown).toEqual([]);
});

test('a change that is answered with HTTP 202 may be carried out later', async () => {
  answer = { status: 202, body: { status: 0, data: { id: 1 }, description: 'Sent' } };
  const change = { success: false, noReply: 'unreadable', mayBeDone: true };
  // HTTP 202 accepts the change without confirming it, so the result is unknown even though
  // `status` is 0.
  expect(await chapar.sendChapar('x', { method: 'post' })).toMatchObject(change);
  // Callers display a general text if there is no `message`.
  const read = await chapar.sendChapar('x', { method: 'get' });
  expect(read).toEqual({ success: false, message: undefined });
  // The HTTP status remains 202, but `status` 1 is a clear refusal: the reason is returned and
  // nothing is left open.
  answer.body = { status: 1, description: 'No' };
  expect(await chapar.sendChapar('x', { method: 'post' })).toEqual({
    success: false,
    message: 'No',
  });
});

// Here plain text such as 'ok' is a success, although `sendChapar` treats 'OK' as unreadable. An
// HTML page or an HTTP error still fails.
test.each([
  [200, 'ok', { success: true }],
  [201, { status: 201 }, { success: true }],
  [200, PAGE, { success: false, noReply: 'unreadable' }],
  [502, 'Bad Gateway', { success: false, noReply: 'unreadable' }],
])('a suggestion that is answered with HTTP %i and %j', async (status, body, result) => {
  answer = { status, body };
  // Directs the feedback to the local server, as it has a base URL of its own.
  BASE_URL.GOOGLE_SHEET_URL = BASE_URL.MAIN_API_URL;
  const received = await CoreChapar.sendFeedback({} as FeedbackRow);
  expect(received).toMatchObject(result);
  expect(received.mayBeDone).toBeUndefined();
});

test('a failure rejects only where asked to, and without a second snackbar for its catcher', async () => {
  answer = { status: 200, body: { status: 1, description: 'No' } };
  const call = chapar.sendChapar('x', { method: 'get', throwError: true });
  // The snackbar has already been displayed, so `message` is empty and a catcher that displays it
  // adds nothing. The reason remains in `description`.
  await expect(call).rejects.toMatchObject({ message: '', description: 'No' });
  expect(shown).toEqual(['No']);
});

test.each([200, 500])('a repeated call that fails with HTTP %i is silent', async (status) => {
  answer = { status, body: { status: 1, description: 'No' } };
  const send = () => chapar.sendChapar('x', { method: 'get', throwError: true });
  // Not awaited yet, so both calls are under way together. The handler is attached at once, or the
  // rejection could count as unhandled before it is awaited.
  const repeated = silently(send).catch((error) => error);
  const first = await send().catch((error) => error);
  expect(await repeated).toEqual(first);
  expect(await repeated).toMatchObject({ message: '', description: 'No' });
  // One text for two failures: the silent call must not add its own.
  expect(shown).toEqual(['No']);
});

test('the refusal of a read is unprompted, unless the user has started the read', async () => {
  answer = { status: 200, body: { status: 1, description: 'No' } };
  const priorities: unknown[] = [];
  const host = { show: ({ text1 }: { text1: string }) => shown.push(text1) };
  // Records the flag instead of the text. The usual host is put back before the check, so a failed
  // check can't affect later tests.
  setToastHost({ show: ({ isUnprompted }) => priorities.push(isUnprompted) });
  await chapar.sendChapar('x', { method: 'get' });
  await chapar.sendChapar('x', { method: 'post', readsOnly: true });
  // Same request as the line before, but started by the user, which alone turns the flag from true
  // to false.
  await startedByUser(() => chapar.sendChapar('x', { method: 'post', readsOnly: true }));
  await chapar.sendChapar('x', { method: 'post' });
  setToastHost(host);
  expect(priorities).toEqual([true, true, false, false]);
});

// Unreadable replies, HTTP 500 and HTTP 429 may pass with time. A refusal with HTTP 400 or 200 is
// final, and the field is then absent, not false.
test.each([
  [200, PAGE, true],
  [500, { status: 1, description: 'No' }, true],
  [429, { status: 1, description: 'No' }, true],
  [400, { status: 1, description: 'No' }, undefined],
  [200, { status: 1, description: 'No' }, undefined],
])('HTTP %i with %j is temporary: %s', async (status, body, isTemporary) => {
  answer = { status, body };
  expect((await chapar.sendChapar('x', { method: 'get' })).isTemporary).toBe(isTemporary);
});

test('a payload of another form than agreed is a failure', async () => {
  // Reports success without a payload, so the failure has to come from the `dto` that throws.
  answer = { status: 200, body: { status: 0, data: null } };
  const dto = (payload: { a: { b: number } }) => payload.a.b;
  expect(await chapar.sendChapar('x', { method: 'get', dto })).toMatchObject({ success: false });
});

test('only a refusal of the open session is told as such', async () => {
  answer = { status: 401, body: { status: 1 } };
  // No token is stored yet, so there is no session that this 401 could end.
  await chapar.sendChapar('x', { method: 'get', setToken: true });
  dispatch(UserSlice.setUserToken({ token: 'stored', refreshToken: '' }));
  // With a token stored, neither a call without `setToken` nor one with its own header may count
  // as a refusal of the session.
  await chapar.sendChapar('x', { method: 'post', body: {} });
  await chapar.sendChapar('x', { method: 'get', headers: { Authorization: 'Bearer fresh' } });
  expect(events).not.toContain('401');
  // The one case that counts: the stored token was sent and refused.
  await chapar.sendChapar('x', { method: 'get', setToken: true });
  expect(events).toContain('401');
});

test('no reply is told apart from a refusal', async () => {
  const { MAIN_API_URL } = BASE_URL;
  // Nothing is expected to listen on this port, so the connection fails without a reply. The real
  // address is restored before the checks.
  BASE_URL.MAIN_API_URL = 'http://127.0.0.1:9';
  const result = await chapar.sendChapar('x', { method: 'get' });
  BASE_URL.MAIN_API_URL = MAIN_API_URL;
  expect(result).toMatchObject({ success: false, noReply: 'nothing', isTemporary: true });
  expect(shown).toEqual([]);
});

test('an offline device sends a change only once the server has responded to something', async () => {
  const { MAIN_API_URL } = BASE_URL;
  const methods: unknown[] = [];
  // A second listener beside the one that answers; it notes the methods that really reach the
  // server.
  server.on('request', ({ method }) => methods.push(method));
  const unsent = { success: false, noReply: 'unsent' };
  const change = { method: 'post' } as const;
  // A refusal with HTTP 404 is enough, since any response proves that the server can be reached.
  answer = { status: 404, body: { status: 1, description: 'No' } };

  onlineManager.setOnline(false);
  BASE_URL.MAIN_API_URL = 'http://127.0.0.1:9';
  const result = await chapar.sendChapar('x', change);
  // 'unsent' differs from 'nothing': the change never left the device, so `mayBeDone` is absent
  // and it can be sent again.
  expect(result).toEqual({ ...unsent, isTemporary: true });
  const rejected = chapar.sendChapar('x', { ...change, throwError: true });
  await expect(rejected).rejects.toMatchObject({ message: '', result: unsent });
  const upload = { baseUrl: 'MAIN_API_URL', endpoint: 'x', method: 'POST' } as const;
  // Uploads bypass `sendChapar` but must hold back in the same way.
  expect(await fetchFormData({ ...upload, body: [] })).toMatchObject(unsent);

  BASE_URL.MAIN_API_URL = MAIN_API_URL;
  // The response to a public read may come from the browser's cache.
  await chapar.sendChapar('x', { method: 'get' });
  // The device still counts as offline here. A HEAD request goes out first, and its response
  // releases the change.
  expect(await chapar.sendChapar('x', change)).toEqual({ success: false, message: 'No' });
  await chapar.sendChapar('x', change);
  // One HEAD for two changes: after the first response, the second POST goes out directly.
  expect(methods).toEqual(['GET', 'HEAD', 'POST', 'POST']);
  // The manager is shared, so the offline state would otherwise carry over to later tests.
  onlineManager.setOnline(true);
});

// The page index is multiplied by the limit, which is 30 by default: page 2 begins at 2 × 30 = 60.
// An index given as text must come out as a number.
test.each([
  [undefined, { offset: 0, limit: 30 }],
  [{ offset: 2 }, { offset: 60, limit: 30 }],
  [
    { offset: 1, limit: 15 },
    { offset: 15, limit: 15 },
  ],
  [{ offset: '0' }, { offset: 0, limit: 30 }],
])('page %j', (page, queries) => {
  expect(setPaginationQueries(page)).toEqual(queries);
});
