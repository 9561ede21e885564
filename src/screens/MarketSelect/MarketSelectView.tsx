/*
 * Lets the user pick a market from a searchable list or from the recent ones, and then opens its
 * market or trade page. Both sources call the same handler, which records the market and passes
 * the navigation to `onClose`, so the owner of the sheet decides when it runs. The search text
 * lives in the view, shared by the header's field and the list.
 */
import { useCallback, useRef, useState } from 'react';
import {
  BackToTopButton,
  type MarketListHandle,
  type MarketListProps,
  MarketSearchField,
  MarketTabList,
  RecentMarkets,
} from '#/components';
import { useRecentMarkets } from '#/data/app/recents';
import { type TradeKind, useAppNavigation } from '#/data/ui/navigation';
import { useLatest } from '#/data/ui/timing';
import { useBackToTopButton } from '#/data/ui/useBackToTopButton';
import { useText } from '#/data/ui/useText';
import { useSafeArea } from '#/data/ui/window';
import { SvCard, SvIconButton, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export type MarketSelectParams = Pick<
  MarketListProps,
  'showFav' | 'pagingEnabled' | 'showLeveragePairs' | 'showMarginPairs'
> & {
  /** Whether selecting a market opens its market page ("navigate") or its trade page ("trade"). */
  action?: 'navigate' | 'trade';
  /**
   * Completes the name of the trade screen, so "SPOT" leads to `TRADE_SPOT`. It matters only if
   * `action` is "trade".
   */
  account?: TradeKind;
  /** The space above the sheet, in points. */
  marginTop?: number;
};

/**
 * Closes the sheet and then runs `andThen`. A true `keepRoute` tells the owner not to go back,
 * because `andThen` removes the picker's route.
 */
type OnClose = (andThen?: () => void, keepRoute?: boolean) => void;

type MarketSelectHeaderProps = {
  search: string;
  setSearch: (text: string) => void;
  onClose: OnClose;
  onSelect: (pairId: number) => void;
};

/**
 * The close button wraps `onClose` so that the press event isn't taken for `andThen`.
 * `RecentMarkets` gets the same `onSelect` as the list, so a recent market is recorded and opened
 * in the same way.
 */
const MarketSelectHeader = ({ search, setSearch, onClose, onSelect }: MarketSelectHeaderProps) => (
  <SvView style={[GlobalStyles.p4, GlobalStyles.gp4]}>
    <SvView style={GlobalStyles.flexRowBetween}>
      <SvText variant="subtitle1-bold" color="textTitle" role="heading">
        {useText()('selectMarket')}
      </SvText>
      <SvIconButton
        icon="close"
        size={24}
        edge="end"
        variant="simple"
        hitSlop={10}
        onPress={() => onClose()}
      />
    </SvView>
    <MarketSearchField value={search} onChange={setSearch} />
    <RecentMarkets onPress={onSelect} />
  </SvView>
);

export const MarketSelectView = ({
  action = 'navigate',
  account = 'SPOT',
  showFav,
  pagingEnabled,
  showLeveragePairs,
  showMarginPairs,
  onClose,
}: MarketSelectParams & { onClose: OnClose }) => {
  const { bottom } = useSafeArea();
  const { navigate, popTo } = useAppNavigation();
  const { addRecent } = useRecentMarkets();
  const [search, setSearch] = useState('');
  // The ref links the list to the back-to-top button: the hook scrolls through it, while
  // `handleScroll` on the list feeds the button's visibility.
  const list = useRef<MarketListHandle>(null);
  const { fadeAnim, handleScroll, scrollToTop } = useBackToTopButton(list);

  // The market is recorded before `onClose`, whichever page opens next.
  const select = (pairId: number) => {
    addRecent(pairId);
    if (action === 'trade') {
      // `popTo` also removes the picker's route, so `onClose` must not go back as well.
      const trade = { screen: `TRADE_${account}` as const, params: { pairId } };
      onClose(() => popTo('MAIN_TAB', { screen: 'TRADE', params: trade }), true);
    } else {
      // Here `onClose` goes back first, and the market page opens from the screen below. Going
      // back from the market therefore doesn't show the picker again.
      onClose(() => navigate('MARKET', { pairId }));
    }
  };
  // `select` is a new function on each render. Reading it through a ref gives the list one lasting
  // `onItemPress`, which doesn't change with each keystroke and still uses the current `action`,
  // `account` and `onClose`.
  const latestSelect = useLatest(select);
  const onItemPress = useCallback((pairId: number) => latestSelect.current(pairId), [latestSelect]);

  // The bottom inset goes into the list's content padding, so rows can scroll behind that area and
  // the last one still ends above it.
  return (
    <SvCard fullscreen disablePadding topRounded roundSize="lg">
      <MarketSelectHeader
        search={search}
        setSearch={setSearch}
        onClose={onClose}
        onSelect={onItemPress}
      />
      <MarketTabList
        ref={list}
        search={search}
        variant="list"
        showFav={showFav}
        pagingEnabled={pagingEnabled}
        showLeveragePairs={showLeveragePairs}
        showMarginPairs={showMarginPairs}
        enableAssets
        fixHeader
        backgroundSeparator
        contentContainerStyle={{ paddingBottom: bottom }}
        onScroll={handleScroll}
        onItemPress={onItemPress}
      />
      <BackToTopButton visible={fadeAnim} useSafeAreaBottom onPress={scrollToTop} />
    </SvCard>
  );
};
