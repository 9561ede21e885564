import { randomUUID } from 'node:crypto';
import { WebSocket, WebSocketServer } from 'ws';

type Reply = Record<string, unknown>;
type Command = {
  id?: number;
  connect?: object;
  subscribe?: {
    channel?: string;
    token?: string;
    recover?: boolean;
    offset?: number;
    epoch?: string;
  };
  unsubscribe?: { channel?: string };
  publish?: { channel?: string; data?: unknown };
  ping?: object;
};
type Client = { socket: WebSocket; channels: Set<string>; isConnected: boolean; isAlive: boolean };
type Publication = { data: unknown; offset: number };

export type ChannelRules = {
  mayRead: (channel: string, token: string) => boolean;
  /** Data for a channel's first subscriber; undefined for channels that only send signals. */
  latest: (channel: string) => unknown;
};

const PING_SECONDS = 25;
const UNKNOWN_CHANNEL = { code: 102, message: 'unknown channel' };
const PERMISSION_DENIED = { code: 103, message: 'permission denied' };
const BAD_REQUEST = { code: 107, message: 'bad request' };

export type Realtime = ReturnType<typeof makeRealtime>;

/**
 * The server side of the realtime protocol in its JSON form, with one command or reply per line.
 * Each channel stores its latest publication and sends it to subscribers that ask to recover.
 */
export const makeRealtime = (rules: ChannelRules) => {
  const server = new WebSocketServer({ noServer: true, maxPayload: 64 * 1024 });
  const clients = new Set<Client>();
  const latest = new Map<string, Publication>();
  /** Channels whose latest publication can't be recovered until there is a new one. */
  const forgotten = new Set<string>();
  // Changes with each start, so that clients of an earlier run are sent the latest publication.
  const epoch = randomUUID().slice(0, 8);
  let cutUntil = 0;

  const send = (client: Client, reply: Reply) => {
    if (client.socket.readyState === WebSocket.OPEN) client.socket.send(JSON.stringify(reply));
  };

  const subscribersOf = (channel: string) =>
    [...clients].filter((client) => client.channels.has(channel));

  const remember = (channel: string, data: unknown): Publication => {
    const publication = { data, offset: (latest.get(channel)?.offset ?? 0) + 1 };
    latest.set(channel, publication);
    return publication;
  };

  const publish = (channel: string, data: unknown) => {
    const publication = remember(channel, data);
    forgotten.delete(channel);
    for (const client of subscribersOf(channel)) {
      send(client, { push: { channel, pub: publication } });
    }
  };

  const subscribe = (client: Client, request: NonNullable<Command['subscribe']>): Reply => {
    const channel = String(request.channel ?? '');
    if (!rules.mayRead(channel, String(request.token ?? ''))) return { error: PERMISSION_DENIED };
    const isForgotten = forgotten.has(channel);
    if (!isForgotten && !subscribersOf(channel).length) {
      // Order books and trades are published only to subscribers: the stored ones may be outdated.
      const data = rules.latest(channel);
      if (data !== undefined) remember(channel, data);
    }
    client.channels.add(channel);
    const known = latest.get(channel);
    const isBehind = known && (request.epoch !== epoch || (request.offset ?? 0) < known.offset);
    return {
      subscribe: {
        recoverable: true,
        positioned: true,
        epoch,
        offset: known?.offset ?? 0,
        ...(request.recover && {
          was_recovering: true,
          recovered: !isForgotten,
          publications: isBehind && !isForgotten ? [known] : [],
        }),
      },
    };
  };

  const answer = (client: Client, command: Command): Reply => {
    if (command.connect) {
      client.isConnected = true;
      return {
        connect: { client: randomUUID(), version: 'sandbox', ping: PING_SECONDS, pong: true },
      };
    }
    if (!client.isConnected) return { error: BAD_REQUEST };
    if (command.subscribe) return subscribe(client, command.subscribe);
    if (command.unsubscribe) {
      client.channels.delete(String(command.unsubscribe.channel));
      return { unsubscribe: {} };
    }
    if (command.publish) {
      const channel = String(command.publish.channel);
      // Clients may publish only on their own `user:` channel, not on those of the markets.
      if (!channel.startsWith('user:')) return { error: PERMISSION_DENIED };
      if (!client.channels.has(channel)) return { error: UNKNOWN_CHANNEL };
      publish(channel, command.publish.data);
      return { publish: {} };
    }
    return command.ping ? { ping: {} } : { error: BAD_REQUEST };
  };

  const receive = (client: Client, text: string) => {
    client.isAlive = true;
    for (const line of text.split('\n').filter((one) => one.trim())) {
      let command: Command | null;
      try {
        command = JSON.parse(line);
      } catch {
        client.socket.close(3501, 'bad request');
        return;
      }
      // A command without an id is the client's response to a ping.
      if (command?.id) send(client, { id: command.id, ...answer(client, command) });
    }
  };

  server.on('connection', (socket) => {
    const client: Client = { socket, channels: new Set(), isConnected: false, isAlive: true };
    clients.add(client);
    socket.on('message', (data) => receive(client, String(data)));
    socket.on('close', () => clients.delete(client));
    socket.on('error', () => socket.terminate());
  });

  const pings = setInterval(() => {
    for (const client of clients) {
      if (!client.isAlive) client.socket.terminate();
      client.isAlive = false;
      if (client.isConnected) send(client, {});
    }
  }, PING_SECONDS * 1000);
  pings.unref();

  const hangUp = () => {
    for (const client of clients) client.socket.terminate();
  };

  return {
    server,
    publish,
    hasReaders: (channel: string) => subscribersOf(channel).length > 0,
    channels: () => [...new Set([...clients].flatMap((client) => [...client.channels]))],
    isCut: () => Date.now() < cutUntil,
    /** Closes all connections and refuses new ones for `seconds`. */
    cut: (seconds: number) => {
      cutUntil = Date.now() + seconds * 1000;
      hangUp();
    },
    /** Makes the stored publications unrecoverable, as if the server had been restarted. */
    forget: () => {
      for (const channel of latest.keys()) forgotten.add(channel);
    },
    mend: () => {
      cutUntil = 0;
      forgotten.clear();
    },
    close: () => {
      clearInterval(pings);
      hangUp();
      server.close();
    },
  };
};
