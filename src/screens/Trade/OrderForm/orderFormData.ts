import { useQuery } from '@tanstack/react-query';
import { MARGIN_MAX_ALLOWED_DEBT_QUERY_KEY } from '#/constants/keys';
import { usePairQuoteCurrencyId } from '#/data/markets/pairs';
import { answered } from '#/data/requests/answered';
import { useService } from '#/data/requests/useServiceRunner';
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
  /** As typed: of a purchase, what is to be spent. */
  amount: string;
  orderSide?: OrderSide;
  orderType: OrderType;
};

/** What an order of that amount would be filled at now; 0 while nobody knows. */
export const useMarketPrice = ({
  pairId,
  amount,
  orderSide = 'BUY',
  orderType,
}: MarketPriceOptions) => {
  const wanted = Number(amount);
  const { data, isError, refetch } = useQuery({
    queryKey: [MARKET_PRICE_QUERY_KEY, wanted, orderSide, pairId],
    queryFn: () => answered(CoreChapar.getMarketPrice({ pairId, amount: wanted, orderSide })),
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
  const { data, isError, isLoading, refetch } = useQuery({
    queryKey: [MARGIN_MAX_ALLOWED_DEBT_QUERY_KEY, currencyId, accountId],
    queryFn: () => answered(MarginChapar.getMaxAllowedDebtService({ accountId, currencyId })),
    enabled,
  });
  const refetchMaxAllowedDebt = () => {
    if (enabled) void refetch();
  };
  // It moves with the prices, so it is asked for as often as the balance beside it.
  useFocusCacheInterval(refetchMaxAllowedDebt);
  return {
    /** Undefined while nobody knows. */
    maxAllowedDebt: data && !isError ? Number(data.data?.amount ?? 0) : undefined,
    maxAllowedDebtLoading: isLoading,
    refetchMaxAllowedDebt,
  };
};

export const useSubmitOrder = (onSuccessCb: () => void) => {
  const { request } = useService({
    serviceFn: UserChapar.submitOrder,
    successMessageKey: 'messages.orderSubmitted',
    onSuccessCb,
  });
  return { submitOrder: async (order: OrderRequest) => void (await request(order)) };
};

/** The user's commission on a market, as shares; 0 for guests and, with `isKnown` false, until it is known. */
export const useCommissionFee = (pairId: number, side: OrderSide, tag: CommissionTag) => {
  const fees = useAppSelector(UserSelectors.userCommissionFeesSelector);
  const quoteCurrencyId = usePairQuoteCurrencyId(pairId);
  const isLoggedIn = useAppSelector(UserSelectors.userIsLoggedInSelector);
  return {
    ...commissionRates(fees, { pairId, quoteCurrencyId }, side, tag),
    isKnown: Boolean(fees) || !isLoggedIn,
  };
};
