import { useQuery } from '@tanstack/react-query';
import { MARGIN_MAX_ALLOWED_DEBT_QUERY_KEY } from '#/constants/keys';
import { usePairQuoteCurrencyId } from '#/data/markets/pairs';
import { refetchMoney } from '#/data/requests/invalidate';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { useService } from '#/data/requests/useService';
import { useFocusCacheInterval } from '#/jobs/cacheInterval';
import { CoreChapar } from '#/services/core/coreChapar';
import { MarginChapar } from '#/services/margin/marginChapar';
import type { OrderRequest } from '#/services/user/types';
import { UserChapar } from '#/services/user/userChapar';
import { useAppSelector } from '#/state/hooks';
import { UserSelectors } from '#/state/user';
import { type CommissionTag, commissionRates, type OrderSide, type OrderType } from './orderSums';

export const MARKET_PRICE_QUERY_KEY = 'market-price';

type MarketPriceOptions = {
  pairId: number;
  /** The amount field's text. For a market buy it is the amount to spend. */
  amount: string;
  orderSide?: OrderSide;
  orderType: OrderType;
};

/** The expected price of a market order of this amount; 0 while unknown. */
export const useMarketPrice = ({
  pairId,
  amount,
  orderSide = 'BUY',
  orderType,
}: MarketPriceOptions) => {
  const wanted = Number(amount);
  const { data, isError, refetch } = useQuery({
    queryKey: [MARKET_PRICE_QUERY_KEY, wanted, orderSide, pairId],
    queryFn: () => rejectIfFailed(CoreChapar.getMarketPrice({ pairId, amount: wanted, orderSide })),
    enabled: orderType === 'MARKET',
  });
  return { marketPrice: (!isError && data?.data) || 0, refetchMarketPrice: refetch };
};

type MaxAllowedDebtOptions = { accountId: number; currencyId: number; enabled?: boolean };

export const useMaxAllowedDebt = ({
  accountId,
  currencyId,
  enabled = false,
}: MaxAllowedDebtOptions) => {
  const queryKey = [MARGIN_MAX_ALLOWED_DEBT_QUERY_KEY, currencyId, accountId];
  const { data, isError, isLoading, refetch } = useQuery({
    queryKey,
    queryFn: () => rejectIfFailed(MarginChapar.getMaxAllowedDebtService({ accountId, currencyId })),
    enabled,
    // `refetchBalances` requests it for all subscribed components, even if not `enabled`.
    subscribed: enabled,
  });
  const refetchMaxAllowedDebt = () => {
    if (enabled) void refetch({ cancelRefetch: false });
  };
  // The allowed debt depends on prices, so it is refetched as often as the balance next to it.
  useFocusCacheInterval(refetchMaxAllowedDebt, { queryKey, isFocused: enabled });
  return {
    /** Undefined while unknown. */
    maxAllowedDebt: data && !isError ? Number(data.data?.amount ?? 0) : undefined,
    maxAllowedDebtLoading: isLoading,
    refetchMaxAllowedDebt,
  };
};

export const useSubmitOrder = () => {
  const { request } = useService({
    serviceFn: UserChapar.submitOrder,
    successMessageKey: 'messages.orderSubmitted',
    onSuccessCb: refetchMoney,
  });
  return { submitOrder: async (order: OrderRequest) => void (await request(order)) };
};

/** The user's commission rates as fractions; 0 if unauthenticated, and while `isKnown` is false. */
export const useCommissionFee = (pairId: number, side: OrderSide, tag: CommissionTag) => {
  const fees = useAppSelector(UserSelectors.userCommissionFeesSelector);
  const quoteCurrencyId = usePairQuoteCurrencyId(pairId);
  const isLoggedIn = useAppSelector(UserSelectors.userIsLoggedInSelector);
  return {
    ...commissionRates(fees, { pairId, quoteCurrencyId }, side, tag),
    isKnown: Boolean(fees) || !isLoggedIn,
  };
};
