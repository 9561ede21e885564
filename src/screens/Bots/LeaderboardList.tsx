/*
 * Draws the leaderboard rows below a header that the parent supplies, and decides what stands in
 * for missing rows. Guests get an empty array whatever `data` holds, and so see the guest button.
 * Users who are logged in see placeholders while loading, then the rows, or else a retry or empty
 * notice. Each scroll event asks the parent, one animation frame later, to measure the header
 * again.
 */
import { memo, type ReactElement, type Ref } from 'react';
import { FlatList, RefreshControl } from 'react-native';
import { BotLeaderboardCard, GuestButton, PaginatedListFailed } from '#/components';
import type { LeaderboardType } from '#/data/money/botLeaderboards';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useSafeArea } from '#/data/ui/window';
import { SvItemSeparator } from '#/kit';
import { rowWithErrorBoundary } from '#/kit/RowBoundary';
import { useRefreshLook } from '#/kit/SvScrollView';
import { EmptyList } from '#/layouts';
import type { BotLeaderboard } from '#/models/bots/leaderboards';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Each undefined row becomes a card without a bot in its loading state. Its key falls back to the
 * index, as in `spot-grid 0`.
 */
const PLACEHOLDERS = [undefined, undefined, undefined];
/**
 * Added to the safe area below the last row: an inset of 34 gives a bottom padding of 74.
 */
const END_SPACE = 40;

type LeaderboardListProps = {
  ref?: Ref<FlatList>;
  data?: BotLeaderboard[];
  isLoading: boolean;
  isUnknown: boolean;
  tab: LeaderboardType;
  onRefresh: () => void;
  /**
   * Runs up to once per frame during a scroll, so it has to stay cheap. A new function on each
   * render would also defeat the memo.
   */
  checkHeaderVisibility: () => void;
  header: ReactElement;
};

export const LeaderboardList = memo(
  ({
    ref,
    data,
    isLoading,
    isUnknown,
    tab,
    onRefresh,
    checkHeaderVisibility,
    header,
  }: LeaderboardListProps) => {
    const refreshLook = useRefreshLook();
    const isLoggedIn = useIsLoggedIn();
    const { footerSafeView } = useSafeArea();
    // Appears only when a logged-in user has no rows. While `data` still holds rows, they stay on
    // the page even if `isUnknown` is true.
    const failed = isUnknown ? <PaginatedListFailed onRetry={onRefresh} /> : <EmptyList />;
    // The row key includes the tab, so a card isn't reused for a row of another tab that happens
    // to have the same id.
    return (
      <FlatList<BotLeaderboard | undefined>
        ref={ref}
        data={isLoggedIn ? (isLoading ? PLACEHOLDERS : data) : []}
        renderItem={rowWithErrorBoundary(({ item }) => (
          <BotLeaderboardCard external bot={item} type={tab} loading={isLoading} />
        ))}
        keyExtractor={(row, index) => `${tab} ${row?.id ?? index}`}
        ListHeaderComponent={header}
        ListHeaderComponentStyle={GlobalStyles.mb4}
        ListEmptyComponent={isLoggedIn ? failed : <GuestButton />}
        ItemSeparatorComponent={SvItemSeparator}
        contentContainerStyle={[
          GlobalStyles.px4,
          GlobalStyles.pt4,
          { paddingBottom: footerSafeView + END_SPACE },
        ]}
        showsVerticalScrollIndicator={false}
        refreshControl={
          // `refreshing` stays false: the new rows simply replace the displayed ones.
          <RefreshControl {...refreshLook} refreshing={false} onRefresh={onRefresh} />
        }
        scrollEventThrottle={16}
        onScroll={() => requestAnimationFrame(checkHeaderVisibility)}
      />
    );
  },
);
