import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Bilingual } from './dictionary';
import { refuse } from './envelope';

export type Disturbance = {
  /** Part of the address of the answers it is about. */
  path: string;
  action: 'refuse' | 'delay' | 'drop';
  /** How many answers are left to disturb. */
  times: number;
  seconds: number;
  httpStatus: number;
  description: Bilingual;
};

export type Interference = ReturnType<typeof makeInterference>;

/** Spoils answers on demand, so that the app's ways through a failure can be seen. */
export const makeInterference = () => {
  const disturbances: Disturbance[] = [];

  const take = (url: string): Disturbance | undefined => {
    const found = disturbances.find((one) => one.times > 0 && url.includes(one.path));
    if (found) found.times -= 1;
    return found;
  };

  return {
    disturbances,
    hook: async (request: FastifyRequest, reply: FastifyReply) => {
      if (request.url.startsWith('/sandbox')) return;
      const found = take(request.url);
      if (!found) return;
      if (found.action === 'delay') await wait(found.seconds * 1000);
      if (found.action === 'refuse') throw refuse(found.description, found.httpStatus);
      if (found.action === 'drop') {
        reply.hijack();
        request.raw.socket.destroy();
      }
    },
  };
};
