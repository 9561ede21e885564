import type { AccountType } from '#/constants/enums';
import {
  ACCOUNT_TRANSACTIONS_QUERY_KEY,
  GET_BOTS_QUERY_KEY,
  GET_FUND_QUERY_KEY,
  GET_FUNDS_QUERY_KEY,
  GET_PASSWORD_STATUS,
  ISOLATED_MARGIN_POSITIONS_QUERY_KEY,
  MARGIN_MAX_ALLOWED_DEBT_QUERY_KEY,
  MY_ORDERS_QUERY_KEY,
  OPEN_ORDERS_QUERY_KEY,
  ORDERS_QUERY_KEY,
  WITHDRAW_RIAL_LIMIT_QUERY_KEY,
  WITHDRAWS_QUERY_KEY,
} from '#/constants/keys';
import { getState } from '#/state/access';
import { useAppSelector } from '#/state/hooks';
import { QueryFunctions } from '#/state/queryClient';
import { UserSelectors } from '#/state/user';

type AccountTypeName = AccountType | `${AccountType}`;

/** What amount fields fill in. The allowed debt depends on all balances of the margin wallet. */
const MAXIMUMS = [GET_FUND_QUERY_KEY, MARGIN_MAX_ALLOWED_DEBT_QUERY_KEY];

const LISTS_OF_MOVES = [
  OPEN_ORDERS_QUERY_KEY,
  MY_ORDERS_QUERY_KEY,
  ORDERS_QUERY_KEY,
  WITHDRAWS_QUERY_KEY,
  WITHDRAW_RIAL_LIMIT_QUERY_KEY,
  ACCOUNT_TRANSACTIONS_QUERY_KEY,
  GET_BOTS_QUERY_KEY,
];

type RefetchOptions = Parameters<typeof QueryFunctions.fetchQueries>[1];

/**
 * Refetches the displayed lists of balances, and what amount fields fill in: also on hidden screens,
 * where a user who returns on a slow line would otherwise fill in the amount from before.
 */
export const refetchBalances = async (options?: RefetchOptions) => {
  if (!UserSelectors.userIsLoggedInSelector(getState())) return;
  await Promise.all([
    QueryFunctions.fetchQueries([GET_FUNDS_QUERY_KEY], options),
    QueryFunctions.fetchMounted(MAXIMUMS, options?.fetchStatus),
  ]);
};

/**
 * For after every action that moves money: an order or its cancellation, a conversion, a transfer, a
 * withdrawal, a position or a bot. Refetches what the focused screen displays; other screens refetch
 * their data when they are shown.
 */
export const refetchMoney = async () => {
  await Promise.all([
    refetchBalances(),
    ...LISTS_OF_MOVES.map((name) => QueryFunctions.fetchQueries([name])),
  ]);
};

export const useInvalidateFunds = (accountType?: AccountTypeName) => {
  const isLoggedIn = useAppSelector(UserSelectors.userIsLoggedInSelector);
  return {
    invalidateKey: () => {
      if (isLoggedIn) QueryFunctions.fetchQuery([GET_FUNDS_QUERY_KEY, accountType]);
    },
  };
};

export const useInvalidateFund = () => {
  const isLoggedIn = useAppSelector(UserSelectors.userIsLoggedInSelector);
  return {
    invalidateKey: async (currencyId: number, accountType: AccountTypeName = 'MAIN') => {
      if (!isLoggedIn) return;
      await QueryFunctions.fetchQuery([GET_FUND_QUERY_KEY, currencyId, accountType]);
    },
  };
};

export const useInvalidateBots = (kind: 'spot-grid' | 'martingale', type: string) => ({
  invalidateKey: () => QueryFunctions.fetchQuery([GET_BOTS_QUERY_KEY, kind, type]),
});

export const useInvalidateOpenOrders = () => ({
  invalidateKey: (accountType: AccountTypeName = 'MAIN') =>
    QueryFunctions.fetchQuery([OPEN_ORDERS_QUERY_KEY, accountType]),
});

/**
 * Refetches all lists of positions, whatever their filter, including those that are not displayed.
 */
export const refetchIsolatedMarginPositions = () => {
  void QueryFunctions.fetchQueries([ISOLATED_MARGIN_POSITIONS_QUERY_KEY], { unused: true });
};

export const useInvalidateIsolatedMarginPositions = () => ({
  invalidateKey: refetchIsolatedMarginPositions,
});

export const useInvalidatePasswordStatus = () => ({
  invalidateKey: () => QueryFunctions.fetchQuery([GET_PASSWORD_STATUS]),
});
