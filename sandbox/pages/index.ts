import type { FastifyInstance } from 'fastify';
import { registerArt } from './art';

/** What a browser shows of the exchange beside the app itself. */
export const registerPages = (app: FastifyInstance) => {
  registerArt(app);
};
