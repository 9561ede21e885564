/*
 * Loads isolated-margin positions, as a paged list or one by one, and wraps the two requests that
 * change them. Positions and account balances come from different services, so both loaders ask
 * for them in parallel and join them by account. A failed position request is a failure, while
 * failed balances only leave a position with less detail. The query hooks add caching and polling
 * on top, and the list hook also reports each known list to its caller.
 */
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useMemo } from 'react';
import { AccountType } from '#/constants/enums';
import { ISOLATED_MARGIN_OPEN_POSITIONS_INTERVAL, TRADES_INTERVAL } from '#/constants/env';
import {
  ISOLATED_MARGIN_POSITION_QUERY_KEY,
  ISOLATED_MARGIN_POSITIONS_QUERY_KEY,
} from '#/constants/keys';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { useChaparPagination } from '#/data/requests/useChaparPagination';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useLatest } from '#/data/ui/timing';
import { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import type { ChaparResult, PagedList } from '#/services/chapar/types';
import { IsolatedMarginChapar } from '#/services/isolatedMargin/isolatedMarginChapar';
import type {
  PositionFilter,
  IsolatedMarginPosition as PositionRecord,
} from '#/services/isolatedMargin/types';
import { WalletChapar } from '#/services/wallet/walletChapar';

/**
 * A page of positions, each with the balances of its account. If these can't be loaded, the
 * positions are returned without them.
 */
export const getPositionsList = async (
  filter: PositionFilter,
): Promise<ChaparResult<PagedList<PositionRecord>>> => {
  // Neither request needs the other's result, so they run together. The accounts are matched
  // afterwards by id.
  const [page, wallet] = await Promise.all([
    IsolatedMarginChapar.getOpenPositions(filter),
    WalletChapar.getUserFundsDetails({ accountType: AccountType.ISOLATED_MARGIN }),
  ]);
  // Everything except the data is kept, so details of the failure such as isTemporary reach the
  // caller.
  const { data, ...failure } = page;
  if (!data) return { ...failure, success: false };

  // If the wallet request failed, this is new Map(undefined), an empty map. Each lookup then
  // misses and the position keeps the balances it came with.
  const balances = new Map(wallet.data?.funds.map((account) => [account.id, account.balances]));
  const dataList = data.positions.map((position) => ({
    ...position,
    balances: balances.get(position.accountId) ?? position.balances,
  }));
  return { success: true, data: { dataList, pagination: { count: data.count } } };
};

/**
 * One shared array, because a new [] on each render would count as a change for effects that
 * depend on the list.
 */
const NO_POSITIONS: PositionRecord[] = [];

/** Open positions are refetched regularly while the screen is focused; closed ones don't change. */
export const useGetPositions = (
  open: boolean,
  onList: (positions: PositionRecord[]) => void,
  pairId?: number,
) => {
  const isFocused = useIsFocused();
  const isLoggedIn = useIsLoggedIn();
  // The key separates markets and open from closed, so their pages don't mix in the cache: open
  // positions of pair 11 are under [key, 11, 'open']. Without a pair the key holds 0, while the
  // request gets undefined.
  const { data, list, hasNextPage, isPending, isRefetching, isError, refetch, onFetchMore } =
    useChaparPagination<PositionRecord>({
      queryKey: [ISOLATED_MARGIN_POSITIONS_QUERY_KEY, pairId ?? 0, open ? 'open' : 'close'],
      queryFn: ({ pageParam }) => getPositionsList({ open, pairId, page: pageParam }),
      uniqueBy: 'botId',
      enabled: isFocused && isLoggedIn,
      refetchInterval: isFocused && open ? ISOLATED_MARGIN_OPEN_POSITIONS_INTERVAL : undefined,
    });

  // Tells "no answer yet" from "no positions": data stays undefined until a request has succeeded.
  const isKnown = data !== undefined;
  const positions = isKnown ? list : NO_POSITIONS;
  // Callers may pass a new function on each render. Reading it through the ref keeps it from
  // running the effect again.
  const latestOnList = useLatest(onList);
  useEffect(() => {
    // An empty list is reported too, once it is known.
    if (isKnown) latestOnList.current(positions);
  }, [isKnown, positions, latestOnList]);

  return {
    data: positions,
    /** Also true before the first response, so that the empty list isn't taken for a result. */
    isLoading: isPending,
    isRefetching,
    isError,
    hasNextPage,
    refetch,
    onFetchMore,
    onRefresh: refetch,
  };
};

/** Resolves to null if the position doesn't exist. */
export const getPosition = async (
  botId: number,
  accountId: number,
): Promise<PositionRecord | null> => {
  // Only the position's failure rejects, which lets the query treat it as an error. The wallet
  // result is used as it is.
  const [position, wallet] = await Promise.all([
    rejectIfFailed(IsolatedMarginChapar.getPosition({ botId })),
    WalletChapar.getUserAccountFundsDetails({ accountId }),
  ]);
  // Unlike in the list, missing wallet data gives an empty array here, not the record's own
  // balances.
  return position.data ? { ...position.data, balances: wallet.data ?? [] } : null;
};

/**
 * While enabled is false it neither fetches nor polls, and data stays undefined unless the query
 * is already in the cache.
 */
export const useGetPosition = (botId: number, accountId: number, enabled: boolean) => {
  const { data: record } = useQuery({
    queryKey: [ISOLATED_MARGIN_POSITION_QUERY_KEY, { botId, accountId }],
    queryFn: () => getPosition(botId, accountId),
    enabled,
    // A cached record could show a position as open that has been closed since the last visit.
    gcTime: 0,
    refetchInterval: TRADES_INTERVAL * 1000,
  });
  // The model is built again only when the record changes, so other renders return the same
  // object. Null and undefined pass through unwrapped.
  const data = useMemo(() => record && new IsolatedMarginPosition(record), [record]);
  return { data };
};

/**
 * Adds no refetch of its own; a caller that needs the new state can ask for it in onAccepted.
 */
export const useClosePosition = (onAccepted?: () => unknown) =>
  usePostRequest({ service: IsolatedMarginChapar.closePosition, onAccepted });

export const useSetOptionalParameters = (onAccepted?: () => unknown) =>
  usePostRequest({ service: IsolatedMarginChapar.setPositionOptionalParameters, onAccepted });
