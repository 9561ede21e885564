/*
 * Gathers the Persian tables into one object with a property for each namespace. The index of the
 * locales assigns it to TextTable, so type checking fails if a namespace of the English tables has
 * no property here.
 */
import accountManagement from './accountManagement';
import addresses from './addresses';
import auth from './auth';
import bot from './bot';
import cards from './cards';
import codePush from './codePush';
import commissions from './commissions';
import common from './common';
import convert from './convert';
import deposit from './deposit';
import errors from './errors';
import home from './home';
import isolatedMargin from './isolatedMargin';
import kyc from './kyc';
import margin from './margin';
import market from './market';
import notifications from './notifications';
import orders from './orders';
import portfolio from './portfolio';
import quiz from './quiz';
import referrals from './referrals';
import security from './security';
import settings from './settings';
import trade from './trade';
import transaction from './transaction';
import tutorial from './tutorial';
import wallet from './wallet';
import withdraw from './withdraw';

/**
 * The property names are the namespace names that callers pass, as in t(key, { ns: 'trade' }), so
 * they have to match the English ones exactly. Their order has no effect, because tables are found
 * by name.
 */
export default {
  common,
  home,
  market,
  auth,
  trade,
  wallet,
  orders,
  cards,
  transaction,
  withdraw,
  deposit,
  portfolio,
  notifications,
  settings,
  security,
  commissions,
  referrals,
  kyc,
  accountManagement,
  margin,
  bot,
  errors,
  convert,
  isolatedMargin,
  tutorial,
  codePush,
  addresses,
  quiz,
};
