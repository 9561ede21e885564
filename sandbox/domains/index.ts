import type { FastifyInstance } from 'fastify';
import app from './app';
import auth from './auth';
import core from './core';

/** Each domain adds its own paths; one line here for each. */
export const domains: ((app: FastifyInstance) => void)[] = [app, core, auth];
