/*
 * Produces the pair of handlers that an HTTP server needs to deliver the web app, chosen once from
 * the environment. With a dev server, requests and websocket handshakes are piped through in both
 * directions. With a build folder, each file is looked up on disk, kept in memory until its
 * modification time changes, and compressed at most once per encoding for each kept version.
 * Without either, pages get a short notice and websockets are closed.
 */
import { createHash } from 'node:crypto';
import { readFile, stat } from 'node:fs/promises';
import { request as httpRequest, type IncomingMessage, type ServerResponse } from 'node:http';
import path from 'node:path';
import type { Duplex } from 'node:stream';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

/** Serves the app itself: from a running dev server, from a build folder, or not at all. */
export type AppSource = {
  handle: (request: IncomingMessage, response: ServerResponse) => void;
  upgrade: (request: IncomingMessage, socket: Duplex, head: Buffer) => void;
};

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.mp4': 'video/mp4',
  '.wasm': 'application/wasm',
  '.txt': 'text/plain; charset=utf-8',
};

/**
 * Sends a small HTML page that is never stored by the browser. With `refresh`, the page reloads
 * itself after one second, so it gives way to the app as soon as that answers.
 */
const say = (response: ServerResponse, status: number, text: string, refresh = false) => {
  response.writeHead(status, { 'content-type': TYPES['.html'], 'cache-control': 'no-store' });
  const again = refresh ? '<meta http-equiv="refresh" content="1">' : '';
  response.end(
    `<!doctype html>${again}<meta name="viewport" content="width=device-width"><title>Sorvena</title><body style="font:16px system-ui;display:grid;place-content:center;height:90vh">${text}</body>`,
  );
};

const nowhere: AppSource = {
  handle: (_request, response) =>
    say(response, 404, 'The sandbox runs without the app. See <a href="/sandbox">/sandbox</a>.'),
  upgrade: (_request, socket) => socket.destroy(),
};

/** Forwards all requests to the dev server, including its websockets for hot reload. */
const devServer = (root: URL): AppSource => {
  // Only prepares the request. The caller has to end it or pipe a body into it, or the dev server
  // never receives it in full.
  const forward = (request: IncomingMessage) =>
    httpRequest({
      host: root.hostname,
      port: root.port || 80,
      method: request.method,
      path: request.url,
      headers: request.headers,
    });
  return {
    handle: (request, response) => {
      const outgoing = forward(request);
      outgoing.on('response', (incoming) => {
        response.writeHead(incoming.statusCode ?? 502, incoming.headers);
        incoming.pipe(response);
      });
      // Once headers are out, the status can no longer change, so the connection is cut and the
      // browser sees a broken answer rather than a short but complete one.
      outgoing.on('error', () =>
        response.headersSent
          ? response.destroy()
          : say(response, 502, 'The app is starting…', true),
      );
      // A browser that leaves early also ends the request behind it.
      response.on('close', () => outgoing.destroy());
      request.pipe(outgoing);
    },
    upgrade: (request, socket, head) => {
      const outgoing = forward(request);
      outgoing.on('error', () => socket.destroy());
      // An ordinary response means that the dev server declined the upgrade, so there is nothing
      // to connect the socket to.
      outgoing.on('response', () => socket.destroy());
      outgoing.on('upgrade', (incoming, peer, first) => {
        // `rawHeaders` alternates names and values, so even positions are names: `['Upgrade',
        // 'websocket']` becomes the single line `Upgrade: websocket`.
        const headers = incoming.rawHeaders.flatMap((value, i, all) =>
          i % 2 ? [] : [`${value}: ${all[i + 1]}`],
        );
        // Node leaves the raw socket to this handler, so the handshake is written by hand. The two
        // empty strings at the end produce the blank line that closes the headers.
        socket.write(['HTTP/1.1 101 Switching Protocols', ...headers, '', ''].join('\r\n'));
        // `first` and `head` are bytes that arrived together with the headers. They must go out
        // before the pipes start, or the first frames would be lost or out of order.
        socket.write(first);
        peer.write(head);
        peer.on('error', () => socket.destroy());
        socket.on('close', () => peer.destroy());
        peer.pipe(socket).pipe(peer);
      });
      // A handshake has no body, so the request is finished at once. The listeners above are
      // already in place.
      outgoing.end();
    },
  };
};

const compressors = {
  br: (bytes: Buffer) =>
    promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }),
  gzip: (bytes: Buffer) => promisify(gzip)(bytes),
};

type Asset = {
  type: string;
  bytes: Buffer;
  tag: string;
  /**
   * Holds promises rather than buffers, so requests that arrive during a compression wait for the
   * same result.
   */
  packed: Partial<Record<'br' | 'gzip', Promise<Buffer>>>;
};

/** Serves a built single-page app. Files with a content hash in their name are cached forever. */
const builtApp = (root: string): AppSource => {
  const assets = new Map<string, Asset & { changedAt: number }>();

  const load = async (name: string): Promise<Asset | null> => {
    // Normalizing behind a leading slash drops steps above the root: `/../secret.txt` becomes
    // `/secret.txt` and is then looked up inside the folder.
    const file = path.join(root, path.normalize(`/${name}`));
    const found = await stat(file).catch(() => null);
    if (!found?.isFile()) return null;
    const known = assets.get(file);
    // An unchanged modification time reuses the bytes, the tag and the packed copies. After a
    // rebuild, the new entry starts with an empty `packed`, so old compressed bytes are not sent
    // with new content.
    if (known?.changedAt === found.mtimeMs) return known;
    const bytes = await readFile(file);
    // The quotes belong to the value, as HTTP requires them in an ETag.
    const tag = `"${createHash('sha1').update(bytes).digest('base64url').slice(0, 16)}"`;
    const type = TYPES[path.extname(file)] ?? 'application/octet-stream';
    const asset = { type, bytes, tag, packed: {}, changedAt: found.mtimeMs };
    assets.set(file, asset);
    return asset;
  };

  const pack = async (asset: Asset, accepted: string) => {
    const isText = /text|json|svg|wasm|ttf|otf/.test(asset.type);
    // The order of the list decides: with `gzip, br` accepted, brotli is used.
    const encoding = (['br', 'gzip'] as const).find((one) => accepted.includes(one));
    // Images and other formats outside the pattern, and files under 1024 bytes, go out as they
    // are.
    if (!isText || !encoding || asset.bytes.length < 1024) return { body: asset.bytes };
    asset.packed[encoding] ??= compressors[encoding](asset.bytes);
    return { body: await asset.packed[encoding], encoding };
  };

  const serve = async (request: IncomingMessage, response: ServerResponse) => {
    const name = decodeURIComponent((request.url ?? '/').split('?')[0]);
    // Names without an extension are taken for screens of the app, so `/markets/11` falls back to
    // the index page, while `/missing.js` stays a 404.
    const page = path.extname(name) ? null : 'index.html';
    const asset = (await load(name)) ?? (page && (await load(page)));
    if (!asset) return say(response, 404, 'Not found');
    // Looks for a dot or dash, at least 16 hex digits and another dot. It tests the requested
    // name, so an index page served for a screen is judged by the screen's path.
    const isForEver = /[.-][0-9a-f]{16,}\./.test(name);
    const headers = {
      'content-type': asset.type,
      'cache-control': isForEver ? 'public, max-age=31536000, immutable' : 'no-cache',
      etag: asset.tag,
      vary: 'accept-encoding',
    };
    // Answered before `pack`, so a browser with a current copy costs no compression.
    if (request.headers['if-none-match'] === asset.tag) {
      response.writeHead(304, headers);
      return response.end();
    }
    const { body, encoding } = await pack(asset, String(request.headers['accept-encoding'] ?? ''));
    response.writeHead(200, {
      ...headers,
      'content-length': body.length,
      ...(encoding && { 'content-encoding': encoding }),
    });
    // HEAD gets the same headers, including the length, but no body.
    return response.end(request.method === 'HEAD' ? undefined : body);
  };

  return {
    handle: (request, response) => {
      // A malformed escape such as `/%` makes `decodeURIComponent` throw, which ends here as a
      // 400.
      serve(request, response).catch(() => say(response, 400, 'Bad request'));
    },
    upgrade: (_request, socket) => socket.destroy(),
  };
};

/** `APP_URL` is a dev server, `APP_DIR` a build folder. */
export const makeAppSource = (
  { APP_URL, APP_DIR }: NodeJS.Dict<string> = process.env,
): AppSource => {
  // The dev server wins if both variables are set.
  if (APP_URL) return devServer(new URL(APP_URL));
  return APP_DIR ? builtApp(path.resolve(APP_DIR)) : nowhere;
};
