/*
 * Joins the bot cards, the leaderboard and the compact bar into one page. The cards and the tab
 * selector form the header of the list, so they scroll along with the rows. Layout and scroll
 * events call `check`, which measures the cards and updates `isInView`; once that is false, the
 * compact bar shows. One `refresh` serves the effect, the pull gesture and the retry button.
 */
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { FlatList, View } from 'react-native';
import { type LeaderboardType, useBotsLeaderboard } from '#/data/money/botLeaderboards';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useTransitionEnd } from '#/data/ui/screenEvents';
import { useSafeArea } from '#/data/ui/window';
import { SvView } from '#/kit';
import { useWindowSize } from '#/platform/windowSize';
import { APPBAR_HEIGHT, GlobalStyles } from '#/theme/globalStyles';
import { BotsList } from './BotsList';
import { LeaderboardList } from './LeaderboardList';
import { LeaderboardTab } from './LeaderboardTab';
import { MinimalBotsListView } from './MinimalBotsListView';

/** In points. The compact bar replaces the bot cards when no more than this height is visible. */
const LEAST_IN_VIEW = 12;

/** Whether `view` is visible on the screen. It is measured each time `check` is called. */
const useInView = () => {
  const view = useRef<View>(null);
  const { top } = useSafeArea();
  const { height: windowHeight } = useWindowSize();
  const isFocused = useIsFocused();
  const [isInView, setIsInView] = useState(true);
  const check = useCallback(() => {
    // A scroll frame that arrives after the page has lost focus is ignored, so the bar keeps its
    // last state.
    if (!isFocused) return;
    view.current?.measureInWindow((_x, y, _width, height) => {
      // The first test looks at the bottom edge of the cards, the second at their top edge. With a
      // top inset of 40 and an app bar of, say, 56, the limit is 108: cards that end at 109 are in
      // view, cards that end at 108 are not.
      setIsInView(y + height > top + APPBAR_HEIGHT + LEAST_IN_VIEW && y < windowHeight);
    });
  }, [isFocused, top, windowHeight]);
  return { view, isInView, check };
};

export const BotsView = ({ tab = 'spot-grid' }: { tab?: LeaderboardType }) => {
  const isLoggedIn = useIsLoggedIn();
  const { leaderBoardBots, isLoading, isUnknown, refreshLeaderBoard } = useBotsLeaderboard({
    type: tab,
  });
  const { view, isInView, check } = useInView();
  const list = useRef<FlatList>(null);

  // Does nothing for guests, whose list has no rows. A login changes the identity of this
  // callback, which runs the effect below again, so the rows load without leaving the page.
  const refresh = useCallback(() => {
    if (isLoggedIn) void refreshLeaderBoard();
  }, [isLoggedIn, refreshLeaderBoard]);
  // Fetches after the opening transition, on each focus, and when the tab changes.
  const hasMovedIn = useTransitionEnd();
  const isFocused = useIsFocused();
  // biome-ignore lint/correctness/useExhaustiveDependencies: refetches when the tab changes
  useEffect(() => {
    if (hasMovedIn && isFocused) refresh();
  }, [hasMovedIn, isFocused, tab, refresh]);

  // Kept in a memo so that a change of `isInView` alone doesn't hand the memoized list a new
  // header. `collapsable={false}` keeps the wrapper as a native view on Android, where it could
  // otherwise be flattened away and leave nothing to measure.
  const header = useMemo(
    () => (
      <SvView style={GlobalStyles.gp6}>
        <SvView ref={view} collapsable={false} onLayout={check}>
          <BotsList />
        </SvView>
        <LeaderboardTab bot={tab} />
      </SvView>
    ),
    [tab, view, check],
  );
  return (
    <SvView style={GlobalStyles.flex1}>
      <MinimalBotsListView
        isShown={!isInView}
        onScrollToTop={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
      />
      <LeaderboardList
        ref={list}
        data={leaderBoardBots}
        isLoading={isLoading}
        isUnknown={isUnknown}
        tab={tab}
        onRefresh={refresh}
        checkHeaderVisibility={check}
        header={header}
      />
    </SvView>
  );
};
