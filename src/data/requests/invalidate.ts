import type { AccountType } from '#/constants/enums';
import {
  GET_BOTS_QUERY_KEY,
  GET_FUND_QUERY_KEY,
  GET_FUNDS_QUERY_KEY,
  GET_PASSWORD_STATUS,
  ISOLATED_MARGIN_POSITIONS_QUERY_KEY,
  MARGIN_MAX_ALLOWED_DEBT_QUERY_KEY,
  OPEN_ORDERS_QUERY_KEY,
} from '#/constants/keys';
import { useAppSelector } from '#/state/hooks';
import { QueryFunctions } from '#/state/queryClient';
import { UserSelectors } from '#/state/user';

type AccountTypeName = AccountType | `${AccountType}`;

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

/** The allowed debt depends on all balances of the margin wallet. */
export const refetchAllowedDebt = () =>
  QueryFunctions.fetchQueries([MARGIN_MAX_ALLOWED_DEBT_QUERY_KEY]);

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
