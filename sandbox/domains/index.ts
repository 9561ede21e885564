import type { FastifyInstance } from 'fastify';
import app from './app';
import auth from './auth';
import convert from './convert';
import core from './core';
import funds from './funds';
import margin from './margin';
import orders from './orders';
import security from './security';
import wallet from './wallet';

/** Each domain adds its own paths; one line here for each. */
export const domains: ((app: FastifyInstance) => void)[] = [
  app,
  auth,
  convert,
  core,
  funds,
  margin,
  orders,
  security,
  wallet,
];
