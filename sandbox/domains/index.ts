import type { FastifyInstance } from 'fastify';
import addressBook from './addressBook';
import app from './app';
import auth from './auth';
import bots from './bots';
import cards from './cards';
import cellNumber from './cellNumber';
import convert from './convert';
import core from './core';
import deposits from './deposits';
import funds from './funds';
import isolatedMargin from './isolatedMargin';
import kyc from './kyc';
import lostAuthenticator from './lostAuthenticator';
import margin from './margin';
import martingale from './martingale';
import messages from './messages';
import networks from './networks';
import orders from './orders';
import passwords from './passwords';
import portfolio from './portfolio';
import referral from './referral';
import security from './security';
import spotGrid from './spotGrid';
import transfers from './transfers';
import updates from './updates';
import wallet from './wallet';

/** Each domain registers its own routes. */
export const domains: ((app: FastifyInstance) => void)[] = [
  addressBook,
  app,
  auth,
  bots,
  cards,
  cellNumber,
  convert,
  core,
  deposits,
  funds,
  isolatedMargin,
  kyc,
  lostAuthenticator,
  margin,
  martingale,
  messages,
  networks,
  orders,
  passwords,
  portfolio,
  referral,
  security,
  spotGrid,
  transfers,
  updates,
  wallet,
];
