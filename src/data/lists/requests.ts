import { type QueryKey, useInfiniteQuery, useMutation } from '@tanstack/react-query';
import { useMemo } from 'react';
import type { AccountType } from '#/constants/enums';
import {
  GET_BOTS_QUERY_KEY,
  GET_FUND_QUERY_KEY,
  GET_FUNDS_QUERY_KEY,
  GET_PASSWORD_STATUS,
  ISOLATED_MARGIN_POSITIONS_QUERY_KEY,
  OPEN_ORDERS_QUERY_KEY,
} from '#/constants/keys';
import { readRows } from '#/services/chapar/readRows';
import type { ChaparResult, CursorPagedList } from '#/services/chapar/types';
import { useAppSelector } from '#/state/hooks';
import { QueryFunctions, queryClient } from '#/state/queryClient';
import { UserSelectors } from '#/state/user';
import { AppUtils } from '#/utils/appUtils';
import { Logger } from '#/utils/logger';
import { useLatest } from '../device/timing';
import { answered } from './answered';
import { settle } from './outcome';

interface PostRequestOptions<TBody, TData> {
  service: (body: TBody) => Promise<ChaparResult<TData>>;
  /** Sent instead of what `onSendPostRequest` is given. */
  body?: TBody;
  /** Runs after an accepted request only. */
  onAccepted?: (data: TData | undefined, variables: TBody) => unknown;
  /** Runs after every request, refused and unanswered ones too: look at `data.success`. */
  onSuccess?: (answer: { data: ChaparResult<TData>; variables: TBody }) => unknown;
  /** The query to fetch again after an answer. */
  invalidateKey?: string | QueryKey;
  /** Text key for when the server says nothing itself. */
  successMessage?: string;
  disableLoading?: boolean;
  disableSuccessMessage?: boolean;
  /** Leaves the overlay on: the next screen takes it away. */
  continuousLoading?: boolean;
}

/** Sends what the user has asked for, with the overlay, the snackbar and the refresh around it. */
export const usePostRequest = <TBody, TData>(options: PostRequestOptions<TBody, TData>) => {
  const latest = useLatest(options);

  const announce = async (result: ChaparResult<TData>, variables: TBody) => {
    try {
      const { onSuccess, onAccepted } = latest.current;
      await onSuccess?.({ data: result, variables });
      if (result.success) await onAccepted?.(result.data, variables);
    } catch (error) {
      // The server has answered: what fails afterwards must not make it look as if it had not.
      Logger.log({ fileName: 'usePostRequest', description: 'onSuccess', log: error });
    }
  };

  /** Resolves after failures too: look at `success`. */
  const send = async (argument: TBody | undefined): Promise<ChaparResult<TData>> => {
    if (!latest.current.disableLoading) AppUtils.showLoading();
    try {
      const variables = latest.current.body ?? argument ?? ({} as TBody);
      const result = await settle(() => latest.current.service(variables));
      void announce(result, variables);

      const { invalidateKey, successMessage, disableSuccessMessage } = latest.current;
      if (invalidateKey && !result.mayBeDone) QueryFunctions.fetchQuery([invalidateKey].flat());
      if (result.success && !disableSuccessMessage && (result.message || successMessage)) {
        AppUtils.showSnackbar({
          variant: 'success',
          ...(result.message ? { message: result.message } : { messageKey: successMessage }),
        });
      }
      return result;
    } finally {
      const { continuousLoading, disableLoading } = latest.current;
      if (!continuousLoading && !disableLoading) AppUtils.hideLoading();
    }
  };

  const { data, isPending, mutateAsync, reset } = useMutation({ mutationFn: send });
  return {
    onSendPostRequest: (body?: TBody) => mutateAsync(body),
    data,
    isLoading: isPending,
    reset,
  };
};

/** The cursor in the address of a next page, as it is written there: the service decodes it. */
export const extractCursorFromURL = (url?: string | null): string | undefined =>
  [...(url?.split('#')[0] ?? '').matchAll(/[?&]cursor=([^&]*)/g)].at(-1)?.[1] || undefined;

interface CursorPaginationOptions<TRow, TItem> {
  queryKey: QueryKey;
  queryFn: (context: { pageParam?: string }) => Promise<ChaparResult<CursorPagedList<TRow>>>;
  /** Turns each row into what the list shows, often its model. */
  select?: (row: TRow) => TItem;
  enabled?: boolean;
  /** Milliseconds. */
  refetchInterval?: number;
}

/** A growing list whose pages each name the next one. */
export const useChaparCursorPagination = <TRow, TItem = TRow>({
  queryKey,
  queryFn,
  select,
  enabled = true,
  refetchInterval,
}: CursorPaginationOptions<TRow, TItem>) => {
  const query = useInfiniteQuery({
    queryKey,
    // A failed page must not be held as the last one: the next try asks for the same page again.
    queryFn: ({ pageParam }) => answered(queryFn({ pageParam })),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: (page) => extractCursorFromURL(page.data?.pagination.next),
    enabled,
    refetchInterval,
  });
  const { data, hasNextPage, isFetching, isFetchingNextPage, fetchNextPage } = query;

  // biome-ignore lint/correctness/useExhaustiveDependencies: callers write `select` in place, so it is new at each drawing
  const list = useMemo(() => {
    const rows = data?.pages.flatMap((page) => page.data?.dataList ?? []) ?? [];
    return select ? readRows(rows, (row) => select(row)) : (rows as unknown as TItem[]);
  }, [data]);

  return {
    data,
    list,
    hasNextPage,
    isLoading: query.isLoading && !isFetchingNextPage,
    isPending: query.isPending,
    isRefetching: query.isRefetching && !isFetchingNextPage,
    isError: query.isError && !isFetching,
    fetchNextPage,
    refetch: query.refetch,
    /** For the end of a scroll: loads one more page when there is one and nothing is under way. */
    onFetchMore: async () => {
      if (list.length > 0 && hasNextPage && !isFetching) {
        await fetchNextPage({ cancelRefetch: false });
      }
    },
  };
};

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
    invalidateKey: (currencyId: number, accountType: AccountTypeName = 'MAIN') => {
      if (isLoggedIn) QueryFunctions.fetchQuery([GET_FUND_QUERY_KEY, currencyId, accountType]);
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

/** All lists of positions, whatever they are filtered by, also those that nobody looks at now. */
export const useInvalidateIsolatedMarginPositions = () => ({
  invalidateKey: () => {
    void queryClient.invalidateQueries({
      queryKey: [ISOLATED_MARGIN_POSITIONS_QUERY_KEY],
      refetchType: 'all',
    });
  },
});

export const useInvalidatePasswordStatus = () => ({
  invalidateKey: () => QueryFunctions.fetchQuery([GET_PASSWORD_STATUS]),
});
