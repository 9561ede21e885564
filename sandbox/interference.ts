import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Bilingual } from './dictionary';
import { refuse } from './envelope';

/** `gateway` responds with a gateway's error page; `lose` does so after handling the request. */
export const ACTIONS = ['refuse', 'delay', 'drop', 'gateway', 'lose'] as const;
export type Action = (typeof ACTIONS)[number];

const GATEWAY_PAGE =
  '<html><head><title>504 Gateway Time-out</title></head><body><h1>504 Gateway Time-out</h1></body></html>';

export type Disturbance = {
  /** Applies to requests whose URL contains this text. */
  path: string;
  /** HTTP method in capital letters; any method if undefined. */
  method?: string;
  action: Action;
  /** Number of requests that it still applies to. */
  times: number;
  seconds: number;
  httpStatus: number;
  description: Bilingual;
};

export type Interference = ReturnType<typeof makeInterference>;

/** Makes requests fail or wait on demand, to test the app's error handling. */
export const makeInterference = () => {
  const disturbances: Disturbance[] = [];

  const lost = new WeakSet<FastifyRequest>();

  const take = ({ url, method }: FastifyRequest): Disturbance | undefined => {
    const found = disturbances.find(
      (one) => one.times > 0 && url.includes(one.path) && (one.method ?? method) === method,
    );
    if (found) found.times -= 1;
    return found;
  };

  return {
    disturbances,
    hook: async (request: FastifyRequest, reply: FastifyReply) => {
      if (request.url.startsWith('/sandbox')) return;
      const found = take(request);
      if (!found) return;
      if (found.action === 'delay') await wait(found.seconds * 1000);
      if (found.action === 'refuse') throw refuse(found.description, found.httpStatus);
      if (found.action === 'drop') {
        reply.hijack();
        request.raw.socket.destroy();
      }
      if (found.action === 'gateway') return reply.code(504).type('text/html').send(GATEWAY_PAGE);
      if (found.action === 'lose') lost.add(request);
    },
    loseAnswer: async (request: FastifyRequest, reply: FastifyReply, answer: unknown) => {
      if (!lost.has(request)) return answer;
      reply.code(504).type('text/html').removeHeader('content-length');
      return GATEWAY_PAGE;
    },
  };
};
