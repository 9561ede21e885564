/** @jest-environment ./src/testing/exchangeEnvironment.ts */

import { type Page, testPages } from '#/testing/pages';

/**
 * The name serves twice, in the title of the row and as its single step, so it has to match what
 * the step looks for on TRANSACTIONS_MARGIN. 'Credit' gives the title "margin history: Credit" and
 * the step 'Credit'.
 */
const marginHistory = (name: string): Page => [
  `margin history: ${name}`,
  'margin',
  'TRANSACTIONS_MARGIN',
  {},
  name,
];

// A row holds a title, the person, the route and its params, then steps in the order they are
// taken. Position gives each value its meaning, so a row with steps needs `{}` even when the route
// takes no params. In a pattern such as /7.00/ the dot matches any character.
testPages([
  ['open orders', 'margin', 'ORDERS_SPOT', {}],
  ['orders', 'margin', 'ORDERS_SPOT', {}, 'Orders history', /7.00/],
  ['trades', 'margin', 'ORDERS_SPOT', {}, 'Trades history'],
  ...[
    'Order History',
    'Trade History',
    'Credit',
    'Repayment',
    'Transfers',
    'Interest',
    'Liquidation Orders',
    'Liquidation History',
  ].map(marginHistory),
  ['deposits', 'authenticator', 'TRANSACTIONS_SPOT', {}],
  ['deposit', 'authenticator', 'TRANSACTIONS_SPOT', {}, /850,000,000/],
  ['withdrawals', 'authenticator', 'TRANSACTIONS_SPOT', {}, 'Withdraw', 'Cryptocurrency', /20.00/],

  ['security', 'authenticator', 'SECURITY', {}],
  ['new pin', 'authenticator', 'SECURITY', {}, 'Pin Code', '1', '2'],
  ['verification of a new user', 'new', 'AUTHENTICATION', {}],
  ['verification', 'verified', 'AUTHENTICATION', {}],
  ['verification of a company', 'company', 'AUTHENTICATION', {}],
  ['sessions', 'verified', 'DEVICES', {}],
  ['login history', 'verified', 'LOGIN_HISTORY', {}],
  ['invitations', 'authenticator', 'REFERRAL', {}],
  ['new invitation', 'authenticator', 'REFERRAL', {}, 'Create Invite Link'],
  ['QR code of an invitation', 'authenticator', 'REFERRAL', {}, 'Scan QR Code'],
  ['notification', 'margin', 'NOTIFICATIONS', {}, /11 - 15:03/, /11 - 15:03/],
  ['accounts', 'margin', 'ACCOUNT_MANAGEMENT', {}],
  ['basic verification', 'new', 'AUTHENTICATION_BASE', {}],
  ['pro verification', 'verified', 'AUTHENTICATION_PRO', {}],
  ['new password', 'margin', 'CHANGE_PASSWORD', {}],
  ['new authenticator', 'verified', 'ENABLE_GA_SECOND', {}],
  ['settings', 'margin', 'SETTINGS', {}],
]);
