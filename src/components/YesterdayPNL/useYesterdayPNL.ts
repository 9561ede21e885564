/*
 * Fetches the daily profit or loss from yesterday on and hands out the first entry. The date is
 * part of the query key, so a new day gets its own cache entry. The screen effect covers screens
 * that stay mounted: it either renders again to pick up a new date or refetches when the cached
 * answer is too old.
 */
import { useQuery } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { useReducer } from 'react';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { useFocusBlurEffect } from '#/data/ui/screenEvents';
import { PortfolioChapar } from '#/services/portfolio/portfolioChapar';
import type { PortfolioSeries } from '#/services/portfolio/types';
import { AccountSelectors } from '#/state/account';
import { useAppSelector } from '#/state/hooks';
import { QueryFunctions } from '#/state/queryClient';

export type YesterdayPNLType = 'overview' | 'spot';
type DailyPNL = Partial<PortfolioSeries['dailyPnl'][number]>;

const FRESH_FOR = 30_000;

/**
 * Uses the device's local day; on the first of a month, one day ago is the last day of the month
 * before.
 */
const dayText = (daysAgo: number) => dayjs().subtract(daysAgo, 'day').format('YYYY-MM-DD');

/** Yesterday's profit or loss of all accounts, or of the main account only. */
export const useYesterdayPNL = (type: YesterdayPNLType) => {
  // Turns null into undefined, the one value that the check for a missing account looks for.
  const mainAccountId = useAppSelector(AccountSelectors.mainAccountIdSelector) ?? undefined;
  const accountId = type === 'overview' ? undefined : mainAccountId;
  // A spot request waits until the main account is known; an overview needs no account id.
  const enabled = type === 'overview' || accountId !== undefined;
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  // Wallet pages can stay open for days, so the date is determined at each render.
  const yesterday = dayText(1);
  const queryKey = ['yesterday-pnl', type, yesterday, accountId];
  const { data, isFetching, refetch } = useQuery({
    queryKey,
    queryFn: () =>
      rejectIfFailed(
        PortfolioChapar.getChartsGeneral({ type, accountId, duration: { from: yesterday } }),
      ),
    // An empty list becomes an object with only today's date. Data is then defined but has no
    // amounts, which callers can tell from a failed request.
    select: (answer): DailyPNL => answer.data?.data.dailyPnl[0] ?? { date: dayText(0) },
    enabled,
    staleTime: FRESH_FOR,
  });

  useFocusBlurEffect(() => {
    if (!enabled) return;
    // The date of the last render is compared with the current one. After midnight they differ,
    // and the new render changes the key, which makes the query fetch by itself; a refetch here
    // would still ask for the old day.
    if (yesterday !== dayText(1)) {
      redraw();
      return;
    }
    const updatedAt = QueryFunctions.getQueryState(queryKey)?.dataUpdatedAt;
    // An answer 31 seconds old is fetched again, one 20 seconds old is kept. A request that is
    // already running is joined, not restarted.
    if (!updatedAt || Date.now() - updatedAt > FRESH_FOR) void refetch({ cancelRefetch: false });
  });

  return { data, isLoading: isFetching };
};
