/*
 * Runs the exchange as one HTTP server that shares its port with the app source. `makeSandbox`
 * ties state, market and realtime together: timers move the prices, and orders and beats are
 * published to subscribers. `createSandbox` wraps this in a Fastify app, and the first path
 * segment decides whether a request goes to that app or to the source. Hooks, parsers and the
 * `sandbox` decoration are set up before the routes that depend on them. Closing the app also
 * stops the timers and websockets.
 */
import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { gzipSync } from 'node:zlib';
import fastify, { type FastifyError, type FastifyInstance, type FastifyRequest } from 'fastify';
import { type AppSource, makeAppSource } from './appSource';
import { registerControl } from './control';
import { PAIRS } from './dictionary';
import { domains } from './domains';
import { type Envelope, Refusal, refuse } from './envelope';
import { type Interference, makeInterference } from './interference';
import { type Market, makeMarket } from './market';
import { registerPages } from './pages';
import { makeRealtime, type Realtime } from './realtime';
import { makeState, type State } from './state';
import { repayDebts } from './worth';

export type Sandbox = {
  /**
   * Stays the same object through a reset, which replaces only its contents, so references to it
   * remain valid. References to objects inside it, such as a person, do not.
   */
  state: State;
  market: Market;
  realtime: Realtime;
  interference: Interference;
  /** Restores the initial state; a new `seed` changes the generated prices. */
  reset: (seed?: number) => void;
  /** Sets how many order books per second are published for each market with subscribers. */
  setTempo: (perSecond: number) => void;
  /**
   * Stops the timers and websockets but not the HTTP server; the app calls it while closing.
   */
  close: () => void;
};

declare module 'fastify' {
  interface FastifyInstance {
    sandbox: Sandbox;
  }
}

export type SandboxOptions = { host?: string; port?: number; seed?: number; quiet?: boolean };

/** Order books per second. */
const USUAL_TEMPO = 1;

/** The app opens links to markets itself. All other pages below `/app` belong to the website. */
const MARKET_LINK = /^\/app\/markets\/\d+\/?(\?|$)/;

/**
 * Gives `sandbox` for `/sandbox/line?x=1` and an empty string for `/`.
 */
const firstWord = (url = '/') => url.split(/[/?]/)[1] ?? '';

/**
 * For kind `orderbook`, `orderbook:11` gives 11 if that pair exists; another kind or an unknown
 * pair gives undefined. Some callers test the result for truth, so a pair id of 0 would count as
 * none.
 */
const channelPair = (channel: string, kind: string): number | undefined => {
  const [name, id] = channel.split(':');
  return name === kind && PAIRS.has(Number(id)) ? Number(id) : undefined;
};

const makeSandbox = (seed: number): Sandbox => {
  const state = makeState(seed);
  const realtime = makeRealtime({
    // Market channels are open to everyone, even without a token. A `user:` channel needs a
    // session that has not ended and whose person has that `sId`.
    mayRead: (channel, token) => {
      const session = state.sessions.get(token);
      const reader = state.people.find((person) => person.id === session?.personId);
      const isOwn = !session?.endedAt && reader && channel === `user:${reader.sId}`;
      return Boolean(
        isOwn || channelPair(channel, 'orderbook') || channelPair(channel, 'last-trades'),
      );
    },
    latest: (channel) => {
      const [bookOf, tradesOf] = ['orderbook', 'last-trades'].map((kind) =>
        channelPair(channel, kind),
      );
      if (bookOf) return market.book(bookOf);
      return tradesOf ? market.trades(tradesOf) : undefined;
    },
  });

  // Skips channels without readers. Their stored data may grow old, but realtime asks `latest`
  // again when a first subscriber comes.
  const publishMarket = (pairId: number) => {
    const [book, trades] = [`orderbook:${pairId}`, `last-trades:${pairId}`];
    if (realtime.hasReaders(book)) realtime.publish(book, market.book(pairId));
    if (realtime.hasReaders(trades)) realtime.publish(trades, market.trades(pairId));
  };

  // Must not be called while `makeMarket` is still running, since `publishMarket` reads `market`.
  // The user's signal is published even without readers: realtime stores it, so a client that
  // recovers later still receives the last one.
  const market = makeMarket(state, (order) => {
    repayDebts(state, state.accounts.get(order.accountId));
    const owner = state.people.find((person) => person.id === order.personId);
    realtime.publish(`user:${owner?.sId}`, { order_id: order.id, status: order.status });
    publishMarket(order.pairId);
  });

  // Subscribers to both channels of a pair yield its id once; `user:` channels become empty lists,
  // which `flatMap` drops.
  const watched = () => [
    ...new Set(
      realtime
        .channels()
        .flatMap(
          (channel) =>
            channelPair(channel, 'orderbook') ?? channelPair(channel, 'last-trades') ?? [],
        ),
    ),
  ];
  const beatWatched = () => {
    for (const pairId of watched()) {
      market.beat(pairId, 0.6);
      publishMarket(pairId);
    }
  };
  // Moves the pairs nobody watches as well, so their prices do not stand still. It publishes no
  // books itself.
  const beatAll = () => {
    for (const pairId of PAIRS.keys()) market.beat(pairId, 0.25);
  };

  let fast: NodeJS.Timeout | undefined;
  // Replaces the running timer: 4 per second means a beat every 250 ms. `perSecond` must be above
  // 0. With `unref` the timer does not keep the process alive.
  const setTempo = (perSecond: number) => {
    clearInterval(fast);
    fast = setInterval(beatWatched, 1000 / perSecond).unref();
  };
  setTempo(USUAL_TEMPO);
  const slow = setInterval(beatAll, 3000).unref();

  const interference = makeInterference();

  return {
    state,
    market,
    realtime,
    interference,
    // Without an argument this returns to the seed of the start, not to that of the last reset.
    reset: (newSeed = seed) => {
      // Empties the array in place, so that other holders of it see the change too.
      interference.disturbances.length = 0;
      realtime.mend();
      setTempo(USUAL_TEMPO);
      // Copies the new state into the old object, which the market and the domains hold. Sessions
      // and domain states are replaced as well, so old tokens stop working and `prepareFor` runs
      // its callbacks again.
      Object.assign(state, makeState(newSeed));
      market.clear();
      // Connections survive a reset, so open clients are sent the new books and trades without
      // waiting for a beat.
      for (const pairId of watched()) publishMarket(pairId);
    },
    setTempo,
    close: () => {
      clearInterval(fast);
      clearInterval(slow);
      realtime.close();
    },
  };
};

const badRequest = (message: string): Envelope => ({
  status: 1,
  description: { en: `Bad request: ${message}`, fa: 'درخواست نادرست است' },
});

/** Responds to every error with an envelope that has a description in both languages. */
const handleErrors = (app: FastifyInstance, quiet: boolean) => {
  app.setErrorHandler<FastifyError | Refusal>((error, _request, reply) => {
    if (error instanceof Refusal) {
      return reply.code(error.httpStatus).send({ status: 1, description: error.description });
    }
    // Errors without a status code count as 500. Below 500 the message goes to the client; from
    // 500 on it goes only to the console, unless `quiet`.
    const code = error.statusCode ?? 500;
    if (code >= 500 && !quiet) console.error(error);
    if (code < 500) return reply.code(code).send(badRequest(error.message));
    return reply.code(code).send({
      status: 1,
      description: {
        en: 'The exchange could not do this',
        fa: 'صرافی نتوانست این کار را انجام دهد',
      },
    });
  });
  // Reached only for paths whose first segment belongs to the sandbox, since others go to the app
  // source.
  app.setNotFoundHandler((request, reply) =>
    reply.code(404).send({
      status: 1,
      description: { en: `Nothing at ${request.url}`, fa: 'چنین نشانی‌ای وجود ندارد' },
    }),
  );
};

/** Parses forms into a `FormData`; an empty JSON body becomes undefined. */
const parseBodies = (app: FastifyInstance) => {
  app.addContentTypeParser(
    'application/json',
    { parseAs: 'string' },
    (_request, text: string, done) => {
      try {
        done(null, text.trim() ? JSON.parse(text) : undefined);
      } catch {
        // The status code makes `handleErrors` answer with 400 instead of 500.
        done(Object.assign(new Error('the body is no JSON'), { statusCode: 400 }));
      }
    },
  );
  app.addContentTypeParser(
    'multipart/form-data',
    { parseAs: 'buffer', bodyLimit: 64 * 1024 * 1024 },
    async (request: { headers: IncomingMessage['headers'] }, bytes: Buffer) => {
      // The content type carries the boundary between the form's parts, without which `formData`
      // cannot split the bytes.
      const headers = { 'content-type': request.headers['content-type'] ?? '' };
      return new Response(new Uint8Array(bytes), { headers }).formData().catch(() => {
        throw Object.assign(new Error('the form cannot be read'), { statusCode: 400 });
      });
    },
  );
  // Lets requests with other content types reach their handler without a body, where Fastify would
  // otherwise answer 415.
  app.addContentTypeParser('*', (_request, _payload, done) => done(null, undefined));
};

/** Compresses long responses, such as the list of markets, as real servers do. */
const compressAnswers = (app: FastifyInstance) =>
  app.addHook('onSend', async (request, reply, answer) => {
    const isWorthIt = typeof answer === 'string' && answer.length > 1024;
    if (!isWorthIt || !request.headers['accept-encoding']?.includes('gzip')) return answer;
    reply.header('content-encoding', 'gzip').header('vary', 'accept-encoding');
    // A length set earlier would describe the uncompressed text.
    reply.removeHeader('content-length');
    return gzipSync(answer);
  });

/**
 * Other devices in the network may use the API, but the `/sandbox` endpoints, which change the
 * exchange and list its users, are for this computer only.
 */
const keepDoorsClosed = async ({ routeOptions, socket }: FastifyRequest) => {
  // Checks the pattern of the matched route, not the raw address, so `/sandbox//line` is covered
  // too. Unmatched requests have no pattern and go on to the 404 answer.
  const isDoor = routeOptions.url?.startsWith('/sandbox');
  // Accepts IPv4 loopback, also in its IPv6-mapped form, and `::1`. A missing address is refused.
  if (isDoor && !/^(::ffff:)?127\.|^::1$/.test(socket.remoteAddress ?? '')) {
    throw refuse(
      {
        en: 'Only for the computer that it runs on',
        fa: 'فقط برای همان رایانه‌ای که روی آن اجرا می‌شود',
      },
      403,
    );
  }
};

/**
 * Handles upgrades directly on the Node server, so Fastify's hooks do not run for them.
 */
const upgrade =
  (sandbox: Sandbox, source: AppSource) =>
  (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    // An `error` event without a listener would end the process.
    socket.on('error', () => socket.destroy());
    if (!request.url?.startsWith('/websocket')) return source.upgrade(request, socket, head);
    if (sandbox.realtime.isCut()) return socket.destroy();
    const { server } = sandbox.realtime;
    // With `noServer`, the websocket server does not announce connections itself; realtime starts
    // a client on this event.
    return server.handleUpgrade(request, socket, head, (client) =>
      server.emit('connection', client, request),
    );
  };

/** Starts the exchange, by default on the loopback address. Port 0 selects a free port. */
export const createSandbox = async ({
  host = '127.0.0.1',
  port = 0,
  seed = 1,
  quiet = false,
}: SandboxOptions = {}) => {
  const sandbox = makeSandbox(seed);
  const source = makeAppSource();
  /** First path segments of the sandbox's own routes; all other requests go to the app source. */
  const own = new Set<string>();
  const app = fastify({
    serverFactory: (handle): Server =>
      createServer((request, response) =>
        own.has(firstWord(request.url)) && !MARKET_LINK.test(request.url ?? '')
          ? handle(request, response)
          : source.handle(request, response),
      ),
    routerOptions: { ignoreTrailingSlash: true, ignoreDuplicateSlashes: true },
    forceCloseConnections: true,
    frameworkErrors: (error, _request, reply) => {
      reply.hijack();
      reply.raw.writeHead(400, { 'content-type': 'application/json' });
      reply.raw.end(JSON.stringify(badRequest(error.message)));
    },
    // Node could not parse the request, so there is no reply object and the response is written by
    // hand. The length is counted in bytes because Persian letters take more than one.
    clientErrorHandler: (error, socket) => {
      const body = JSON.stringify(badRequest(error.message));
      socket.end(
        `HTTP/1.1 400 Bad Request\r\nContent-Type: application/json\r\nContent-Length: ${Buffer.byteLength(body)}\r\nConnection: close\r\n\r\n${body}`,
      );
    },
  });
  // Has to precede the routes, because the hook sees only those added after it.
  app.addHook('onRoute', ({ url }) => void own.add(firstWord(url)));
  app.decorate('sandbox', sandbox);
  app.removeAllContentTypeParsers();
  parseBodies(app);
  handleErrors(app, quiet);
  // Runs before the interference hook, so a refused request never gets that far. Likewise,
  // `loseAnswer` is added before compression and sees the plain answer.
  app.addHook('onRequest', keepDoorsClosed);
  app.addHook('onRequest', sandbox.interference.hook);
  app.addHook('onSend', sandbox.interference.loseAnswer);
  compressAnswers(app);
  // Closes the websockets first: the server waits for open connections before it closes.
  app.addHook('preClose', async () => sandbox.close());
  registerControl(app);
  registerPages(app);
  for (const register of domains) register(app);
  app.server.on('upgrade', upgrade(sandbox, source));

  // Listening first runs the `onReady` hooks, so the ready-made users have their data when this
  // resolves.
  await app.listen({ port, host });
  // With port 0 the actual port is known only now.
  const { port: taken } = app.server.address() as AddressInfo;
  return {
    app,
    state: sandbox.state,
    url: `http://localhost:${taken}`,
    close: () => app.close(),
  };
};
