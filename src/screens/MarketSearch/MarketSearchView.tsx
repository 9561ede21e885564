/*
 * Shows the markets that match the search, with the recently searched ones above them in the
 * list's header. Choosing a market from the list adds it to the recent searches and replaces this
 * screen with the market's page. A recent market opens on top instead, so going back from it
 * returns to the search.
 */
import { useCallback } from 'react';
import { MarketListItem, MarketTabList } from '#/components';
import { useRecentSearch } from '#/data/app/recents';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvCard, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

const RecentSearches = () => {
  const text = useText();
  const { colors } = useAppTheme();
  const { navigate } = useAppNavigation();
  const markets = useRecentSearch().readRecentSearchPair();
  // Without recent searches, the whole card goes, title included. The check must follow the hooks,
  // which have to run on each render.
  if (markets.length === 0) return null;
  return (
    <SvView style={[GlobalStyles.pt3, { backgroundColor: colors.background }]}>
      <SvCard topRounded bottomRounded roundSize="lg" style={GlobalStyles.gp2}>
        <SvView style={[GlobalStyles.alignSelfStart, GlobalStyles.gp1]}>
          <SvText variant="body1-medium" color="textTitle">{`${text('recentSearch')}:`}</SvText>
          <SvView style={{ height: 3, borderRadius: 2, backgroundColor: colors.primary }} />
        </SvView>
        <SvView>
          {markets.map(({ pairId }) => (
            <MarketListItem
              key={pairId}
              variant="recent"
              pairId={pairId}
              onItemPress={() => navigate('MARKET', { pairId })}
            />
          ))}
        </SvView>
      </SvCard>
    </SvView>
  );
};

/**
 * It is defined outside `MarketSearchView` so that the list gets the same component on each
 * render. An inline function would be a new component type on each keystroke, and React would
 * mount the header again. The thin card at the end has rounded top corners and so forms the upper
 * edge of the list below.
 */
const MarketSearchHeaderView = () => {
  const { colors } = useAppTheme();
  return (
    <SvView style={{ backgroundColor: colors.background }}>
      <RecentSearches />
      <SvCard topRounded roundSize="lg" disablePadding style={[GlobalStyles.mt3, { height: 4 }]} />
    </SvView>
  );
};

export const MarketSearchView = ({ search }: { search: string }) => {
  const { colors } = useAppTheme();
  const { replace } = useAppNavigation();
  const { addRecent } = useRecentSearch();

  // `replace` takes the search off the stack, so going back from the market skips it. The market
  // is recorded first, while this screen is still mounted. The callback stays the same while the
  // user types, as long as the two functions it depends on do.
  const choose = useCallback(
    (pairId: number) => {
      addRecent(pairId);
      replace('MARKET', { pairId });
    },
    [addRecent, replace],
  );

  return (
    <SvCard fullscreen disablePadding>
      <MarketTabList
        search={search}
        variant="list"
        showFav
        dividerSeparator
        contentContainerStyle={{ backgroundColor: colors.surface }}
        ListHeaderComponent={MarketSearchHeaderView}
        onItemPress={choose}
      />
    </SvCard>
  );
};
