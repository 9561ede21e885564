/*
 * Runs `fetchFormData` against a replaced `fetch` and checks the result, the snackbars shown and
 * the picked files deleted. The toast host and the file mock write into two shared arrays, which
 * are emptied before each test. The tables cover kinds of replies, forms of a refusal's reason,
 * and uploads without a response.
 */
import { setToastHost } from '#/utils/toastHost';
import '#/state/store';
import { type FormField, fetchFormData } from './upload';

const mockDeleted: object[] = [];
// Jest moves this call above the imports. Its factory may use `mockDeleted` because of the `mock`
// prefix, and reads it only when a file is deleted.
jest.mock('#/platform/pickedFiles', () => ({
  deletePickedFile: (file: object) => mockDeleted.push(file),
}));
jest.mock('#/platform/formFile', () => ({ toFormFile: async () => new Blob() }));

const description = { en: 'No', fa: 'نه' };
const envelope = (status: unknown) => JSON.stringify({ status, data: 1, description });

const shown: string[] = [];
const originalFetch = globalThis.fetch;

beforeEach(() => {
  shown.length = 0;
  mockDeleted.length = 0;
  setToastHost({ show: ({ text1 }) => shown.push(text1) });
});
afterAll(() => {
  setToastHost(null);
  globalThis.fetch = originalFetch;
});

// Columns: name, HTTP status, body, expected part of the result, number of snackbars. The status
// in the body counts too: 200 with 'ok' fails, 206 with 0 succeeds.
test.each([
  ['206 with status 0', 206, envelope(0), { success: true, statusCode: 206, data: 1 }, 0],
  ['200 without a status', 200, '{"data":1}', { success: true, statusCode: 200 }, 0],
  ['200 with a text as status', 200, envelope('ok'), { success: false, statusCode: 200 }, 1],
  ['200 with status null', 200, envelope(null), { success: false, message: undefined }, 0],
  ['400 with a reason', 400, envelope(0), { success: false, statusCode: 400 }, 1],
  ['an empty reply', 204, '', { success: false, statusCode: 0 }, 0],
  ['a text instead of a reply', 200, '"OK"', { success: false, mayBeDone: true }, 0],
  ['a page instead of a reply', 502, '<html>', { success: false, statusCode: 0 }, 0],
])('an upload answered by %s', async (_name, status, text, result, snackbars) => {
  // Parsing happens inside `json`, so an empty body or a page rejects there, as with a real
  // response; `"OK"` parses, but to a string.
  const send = jest.fn(async () => ({ status, json: async () => JSON.parse(text) }));
  globalThis.fetch = send as unknown as typeof fetch;

  const picture = { name: '1.jpg', type: 'image/jpeg', uri: 'file:///1.jpg' };
  const body: FormField[] = [
    ['a', 'b'],
    ['image', picture],
  ];
  const answer = await fetchFormData({ baseUrl: 'KYC_URL', endpoint: 'x', method: 'POST', body });

  expect(answer).toMatchObject(result);
  expect(shown).toHaveLength(snackbars);
  // After a failure, the user sends the same picture again.
  expect(mockDeleted).toEqual(answer.success ? [picture] : []);
  // No user is signed in.
  const headers = { Authorization: '' };
  // `headers` must match exactly, so an added Content-Type would fail: for form data `fetch` sets
  // it itself, with the boundary.
  expect(send).toHaveBeenCalledWith(
    expect.stringMatching(/\/exchange\/api\/v1\.0\/x$/),
    expect.objectContaining({ method: 'POST', headers }),
  );
});

// Persian wins if both languages have a text, an empty one gives way to English, and a list is
// shown with a full stop.
test.each([
  ['a plain text', 'Blurred', 'Blurred'],
  ['English alone', { en: 'Blurred' }, 'Blurred'],
  ['English and an empty Persian text', { en: ['Blurred'], fa: '' }, 'Blurred.'],
  ['both languages', description, 'نه'],
])('the reason of a refusal in %s is shown', async (_name, reason, text) => {
  const refusal = { status: 1, description: reason };
  globalThis.fetch = (async () => ({ status: 200, json: async () => refusal })) as never;
  const send = () => fetchFormData({ baseUrl: 'KYC_URL', endpoint: 'x', method: 'POST', body: [] });
  // Callers show a general text if there is no `message`.
  expect((await send()).message).toBeTruthy();
  expect(shown).toEqual([text]);
});

test.each<[string, number, FormField[]]>([
  ['of texts', 50, []],
  ['of a video', 300, [['video', { name: '1.mp4', type: 'video/mp4', uri: 'file:///1.mp4' }]]],
])('an upload %s without a response ends after %d s', async (_name, seconds, body) => {
  jest.useFakeTimers();
  const ended = jest.fn();
  // Like the real `fetch`, this rejects once the signal aborts; without a signal the upload would
  // never end.
  globalThis.fetch = ((_url: string, { signal }: RequestInit) =>
    new Promise((_resolve, reject) => {
      signal?.addEventListener('abort', () => reject(new Error('aborted')));
    })) as typeof fetch;
  const answer = fetchFormData({ baseUrl: 'KYC_URL', endpoint: 'x', method: 'POST', body });
  answer.then(ended);
  // One millisecond before the limit, at 49,999 ms for texts, the upload must still be waiting.
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  jest.useRealTimers();
  await expect(answer).resolves.toMatchObject({ success: false, mayBeDone: true });
});
