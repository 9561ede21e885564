/** @jest-environment node */
import { mkdir, mkdtemp, writeFile } from 'node:fs/promises';
import { createServer, request as httpRequest, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { WebSocket, WebSocketServer } from 'ws';
import { type AppSource, makeAppSource } from './appSource';

/**
 * Every server started through `listen` is recorded here, so that the cleanup after each test can
 * find it.
 */
const servers: Server[] = [];
const listen = async (server: Server): Promise<number> => {
  servers.push(server);
  // Port 0 lets the system pick a free port. The number can be read only once the server is
  // listening, hence the wait.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return (server.address() as AddressInfo).port;
};
/**
 * Connects both halves of a source, since Node reports websocket handshakes through a separate
 * event.
 */
const serve = (source: AppSource) =>
  listen(createServer(source.handle).on('upgrade', source.upgrade));

afterEach(() => {
  // `splice(0)` empties the list while handing over its servers, so the next test does not close
  // them again.
  for (const server of servers.splice(0)) {
    // Connections kept alive by a client would otherwise delay the end of `close`.
    server.closeAllConnections();
    server.close();
  }
});

test('a built app: packed, kept for ever where the name says so, and nothing outside it', async () => {
  const folder = await mkdtemp(path.join(tmpdir(), 'app-'));
  const root = path.join(folder, 'dist');
  await mkdir(root);
  // Lies next to the served folder, one level above its root, as the target for the paths with
  // dots below.
  await writeFile(path.join(folder, 'secret.txt'), 'secret');
  await writeFile(path.join(root, 'index.html'), '<p>app</p>');
  // Gives 32 hex digits between a dash and a dot, which the source takes for a content hash.
  const script = `index-${'0123456789abcdef'.repeat(2)}.js`;
  // Eleven bytes repeated 500 times make 5500 bytes: above the 1024 byte limit for packing, and
  // repetitive enough to shrink below 200.
  await writeFile(path.join(root, script), 'let a = 1;\n'.repeat(500));
  const port = await serve(makeAppSource({ APP_DIR: root }));

  /** Sends the path unchanged; `fetch` would normalize it. */
  const get = (url: string, encoding = 'gzip, br') =>
    new Promise<{ status?: number; headers: Record<string, unknown>; size: number; text: string }>(
      (resolve, reject) => {
        const headers = { 'accept-encoding': encoding };
        httpRequest({ port, host: '127.0.0.1', path: url, headers }, async (answer) => {
          const parts: Buffer[] = [];
          for await (const part of answer) parts.push(part);
          const body = Buffer.concat(parts);
          const { statusCode: status, headers: received } = answer;
          resolve({ status, headers: received, size: body.length, text: String(body) });
        })
          .on('error', reject)
          .end();
      },
    );

  // Both encodings are offered by default, and brotli is expected to win over gzip.
  const packed = await get(`/${script}`);
  expect(packed.headers).toMatchObject({
    'content-encoding': 'br',
    'cache-control': expect.stringContaining('immutable'),
  });
  expect(packed.size).toBeLessThan(200);
  expect((await get(`/${script}`, 'identity')).size).toBe(5500);
  // The path has no extension, so it gets the index page, which must be checked again on each use
  // because its name carries no hash.
  expect(await get('/markets/11')).toMatchObject({
    text: '<p>app</p>',
    headers: { 'cache-control': 'no-cache' },
  });
  expect((await get('/missing.js')).status).toBe(404);
  // Covers plain dots, an encoded slash, encoded dots and a malformed escape that cannot be
  // decoded at all.
  for (const url of ['/../secret.txt', '/..%2fsecret.txt', '/%2e%2e/secret.txt', '/%']) {
    expect((await get(url)).text).not.toContain('secret');
  }
});

test('a dev server: answers and hot reload pass through, and it may still be starting', async () => {
  // Repeats the URL it received, which shows whether the query string survived the forwarding.
  const behind = createServer((request, response) => response.end(`dev ${request.url}`));
  new WebSocketServer({ server: behind }).on('connection', (socket) =>
    socket.on('message', (text) => socket.send(`reload ${text}`)),
  );
  const port = await serve(makeAppSource({ APP_URL: `http://127.0.0.1:${await listen(behind)}` }));
  const answer = await fetch(`http://127.0.0.1:${port}/index.bundle?platform=web`);
  expect(await answer.text()).toBe('dev /index.bundle?platform=web');

  const socket = new WebSocket(`ws://127.0.0.1:${port}/hot`);
  // The listener is attached before the socket opens, so the reply cannot arrive unnoticed.
  const reply = new Promise((resolve) => socket.on('message', (text) => resolve(String(text))));
  socket.on('open', () => socket.send('now'));
  expect(await reply).toBe('reload now');
  socket.close();

  // Nothing is expected to listen on port 1, so the connection fails as it does while a dev server
  // is still starting.
  const early = await serve(makeAppSource({ APP_URL: 'http://127.0.0.1:1' }));
  expect((await fetch(`http://127.0.0.1:${early}/`)).status).toBe(502);
});
