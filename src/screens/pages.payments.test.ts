/** @jest-environment ./src/testing/exchangeEnvironment.ts */

import { testPages } from '#/testing/pages';
import { RIPPLE } from '../../sandbox/coins';

/**
 * Repeats one name under `screen` and `tab`, so the two cannot differ. Without a currency
 * `currencyId` is undefined: `tab('RIAL_DEPOSIT')` gives both keys the value 'RIAL_DEPOSIT' and no
 * coin.
 */
const tab = (screen: string, currencyId?: number) => ({ screen, tab: screen, currencyId });

// Steps depend on the ones before them, so their order matters: a pair names a field and the text
// for it, while a lone string or pattern names what to act on. In 'payment' the amount goes in as
// 5000000 and the next step looks for it grouped, as '5,000,000 Rial'. Where a field occurs twice
// in a row, the later amount follows the earlier one.
testPages([
  ['gateway deposit', 'cards', 'DEPOSIT', tab('RIAL_DEPOSIT')],
  [
    'payment',
    'cards',
    'DEPOSIT',
    tab('RIAL_DEPOSIT'),
    'Select Card',
    /6037/,
    ['Deposit Amount', '5000000'],
    '5,000,000 Rial',
    'Pay',
  ],
  ['card deposit', 'cards', 'DEPOSIT', tab('RIAL_DEPOSIT'), 'Card-to-Card'],
  ['account deposit', 'cards', 'DEPOSIT', tab('RIAL_DEPOSIT'), 'Account-to-Account'],
  [
    'coin deposit',
    'cards',
    'DEPOSIT',
    tab('CRYPTO_DEPOSIT', RIPPLE),
    /^Select Network/,
    'Ripple',
    'Create Address',
  ],
  ['rial withdrawal', 'authenticator', 'WITHDRAW', tab('RIAL_WITHDRAW')],
  [
    'confirmation of a rial withdrawal',
    'authenticator',
    'WITHDRAW',
    tab('RIAL_WITHDRAW'),
    ['Withdraw Amount', '600000000'],
    ['Withdraw Amount', '50000000'],
    'Request Withdrawal',
  ],
  [
    'coin withdrawal',
    'authenticator',
    'WITHDRAW',
    tab('CRYPTO_WITHDRAW', RIPPLE),
    /^Select Network/,
    'Ripple',
    ['Withdraw Amount', '0.1'],
    'Request Withdrawal',
    'Select Address',
    /20417/,
    ['Withdraw Amount', '30'],
    'Request Withdrawal',
  ],
  [
    'internal withdrawal',
    'authenticator',
    'WITHDRAW',
    tab('INTERNAL_WITHDRAW'),
    /^Select Crypto/,
    /USDT/,
    'Email',
    ['Withdraw Amount', '3'],
    'Request Withdrawal',
  ],
  ['bank cards', 'cards', 'CREDIT_CARDS', {}],
  ['new bank card', 'cards', 'CREDIT_CARDS', {}, 'Add New Card', ['Card Number', '621986101234']],
  ['address book', 'authenticator', 'ADDRESS_MANAGEMENT', {}],
  ['new safe address', 'authenticator', 'ADDRESS_MANAGEMENT', {}, 'Whitelist', 'Add Address'],
  ['new address', 'authenticator', 'CREATE_ADDRESS', { currencyId: RIPPLE }],
]);
