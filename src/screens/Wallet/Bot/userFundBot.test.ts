/*
 * Checks how accounts and running bots become the rows of one bot type: the filter, the order, the
 * match by id and the rounded profit.
 */
import '#/state/store';
import { AccountType } from '#/constants/enums';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { UserFundDetail } from '#/models/userFundDetail';
import { botFundsOf } from './userFundBot';

/**
 * A negative total is stored as debt, so -5 becomes a total of 0 with a debt of 5. The bot's id is
 * ten times the account's, and without a type there is no metadata.
 */
const account = (id: number, total: number, type?: 'spot-grid' | 'martingale') =>
  new UserFundDetail({
    accountType: AccountType.BOT,
    id,
    name: 'bot',
    balances: [
      { currencyId: RIAL_CURRENCY_ID, total: Math.max(total, 0), debt: Math.max(-total, 0) },
    ],
    metadata: type && { id: id * 10, type },
  });

test('bots of a kind are listed by what they hold, with the profit of those that run', () => {
  const accounts = [
    account(1, -5, 'spot-grid'),
    account(2, 0, 'spot-grid'),
    account(3, 70, 'spot-grid'),
    account(4, 80, 'martingale'),
    account(5, 90),
    account(6, 100, 'spot-grid'),
  ];
  // The numeric id 30 must match account 3, and the profit comes as a string.
  const shown = botFundsOf(accounts, 'spot-grid', [
    { id: 30, profit: '-2', profitPercent: -1.006 },
  ]);
  // Account 2 is dropped for its total of 0, 4 and 5 for their type. A negative total stays and
  // sorts last.
  expect(shown.map((bot) => [bot.botId, bot.total, bot.profitColor()])).toEqual([
    ['60', 100, undefined],
    ['30', 70, 'error'],
    ['10', -5, undefined],
  ]);
  expect(shown[1]?.profitPercentStr()).toBe('-1.01%');
});
