/*
 * Shows a short list of markets on the home screen, with controls for tab, quote type and sort
 * order. `HomeMarketsView` keeps these choices in its own state and passes them to `MarketList`,
 * which therefore shows what the rows above it select. It also provides a markets context of its
 * own, so that `FavEmpty` works here and changes this card. The title and the footer both lead to
 * the full markets tab.
 */
import { useCallback, useMemo, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { MarketList, MarketsSortRow, MarketsTypeRow } from '#/components';
import { MarketsTabEnum } from '#/constants/enums';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvCard, SvTabController, SvText, SvTextButton, SvView } from '#/kit';
import { EmptyList } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { FavEmpty } from './FavEmpty';
import { MARKETS_DEFAULTS, MarketsContext } from './MarketsProvider';

/**
 * Passed to the list as its limit; the buttons for all markets lead to the rest.
 */
const SHOWN_MARKETS = 10;

/**
 * Returns the handler and doesn't navigate by itself. The title and the footer each call it while
 * rendering and hand the result to their button.
 */
const useOpenMarkets = () => {
  const { navigate } = useAppNavigation();
  return () => navigate('MAIN_TAB', { screen: 'MARKETS', params: undefined });
};

const MarketsTitle = () => {
  const text = useText();
  return (
    <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.px4]}>
      <SvText variant="subtitle1-bold" color="textTitle" role="heading">
        {text('sorvenaMarket')}
      </SvText>
      <SvTextButton label={text('allMarkets')} variant="textMain" onPress={useOpenMarkets()} />
    </SvView>
  );
};

type MarketsTypeProps = { value?: MarketsTabEnum; onChange: (tab: MarketsTabEnum) => void };

/**
 * Without a `value`, the tab "all" is selected, which exists for each user.
 */
const MarketsType = ({ value = MarketsTabEnum.ALL, onChange }: MarketsTypeProps) => {
  const text = useText();
  const isLoggedIn = useIsLoggedIn();
  // Assets and favourites belong to a user, so they are left out when nobody is signed in: seven
  // tabs become five. The spread of an empty array adds no item, which keeps the order of the
  // others. The items are built again only if the language function or the sign-in state changes.
  const items = useMemo(
    () => [
      ...(isLoggedIn ? [{ value: MarketsTabEnum.ASSETS, title: text('assets') }] : []),
      { value: MarketsTabEnum.ALL, title: text('all') },
      { value: MarketsTabEnum.NEW, title: text('new') },
      ...(isLoggedIn ? [{ value: MarketsTabEnum.FAVORITE, title: text('favorites') }] : []),
      { value: MarketsTabEnum.GAINERS, title: text('gainers') },
      { value: MarketsTabEnum.LOSERS, title: text('losers') },
      { value: MarketsTabEnum.VOLUME, title: text('volume24h') },
    ],
    [text, isLoggedIn],
  );
  return (
    <SvTabController items={items} selected={value} onChange={onChange} style={GlobalStyles.px4} />
  );
};

/**
 * It takes no props, so the list can receive the component itself and gets the same one on each
 * render. The border separates the button from the last market.
 */
const MarketsFooter = () => {
  const text = useText();
  const { colors } = useAppTheme();
  return (
    <SvView
      style={[
        GlobalStyles.flexColCenter,
        GlobalStyles.py4,
        { borderTopWidth: 1, borderTopColor: colors.border },
      ]}
    >
      <SvTextButton label={text('allMarkets')} variant="textMain" onPress={useOpenMarkets()} />
    </SvView>
  );
};

/** The first markets of the selected tab, for the home screen. */
export const HomeMarketsView = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { navigate } = useAppNavigation();
  // This is what the user chose, which can differ from the tab shown. Read `tab` below for
  // display.
  const [chosenTab, setTab] = useState(MarketsTabEnum.ALL);
  // The quote type and the sort order start from the shared defaults but are then kept here, so
  // changing them doesn't alter the context's values.
  const [quoteType, setQuoteType] = useState(MARKETS_DEFAULTS.type);
  const [sort, setSort] = useState(MARKETS_DEFAULTS.sort);
  const openMarket = useCallback((pairId: number) => navigate('MARKET', { pairId }), [navigate]);

  const isLoggedIn = useIsLoggedIn();
  const needsUser = [MarketsTabEnum.ASSETS, MarketsTabEnum.FAVORITE].includes(chosenTab);
  // Derived on each render and not written back. If the user signs out on favourites, the card
  // shows "all" at once, and after signing in again it returns to favourites. Without this step,
  // the list would ask for a tab that `MarketsType` no longer offers.
  const tab = needsUser && !isLoggedIn ? MarketsTabEnum.ALL : chosenTab;

  // `FavEmpty` has a button to add favourites. Here it selects the tab "all" of this card.
  const context = useMemo(
    () => ({ ...MARKETS_DEFAULTS, onZoneChange: () => setTab(MarketsTabEnum.ALL) }),
    [],
  );

  // The provider must enclose the list, because `FavEmpty` is rendered inside it. The controls and
  // the list get `tab` and not `chosenTab`, so that the selected tab, the sort row's asset mode,
  // the markets and the empty view agree.
  return (
    <MarketsContext value={context}>
      <SvCard
        disablePadding
        topRounded
        bottomRounded
        roundSize="lg"
        style={[GlobalStyles.pt4, GlobalStyles.gp3, style]}
      >
        <MarketsTitle />
        <MarketsType value={tab} onChange={setTab} />
        <MarketsTypeRow
          value={quoteType}
          onChange={setQuoteType}
          style={[GlobalStyles.alignSelfStart, GlobalStyles.mx4]}
        />
        <SvView>
          <MarketsSortRow isAsset={tab === MarketsTabEnum.ASSETS} value={sort} onChange={setSort} />
          <MarketList
            tab={tab}
            quoteType={quoteType}
            sort={sort}
            numberToShow={SHOWN_MARKETS}
            variant="minimal"
            noFlashList
            showFav
            dividerSeparator
            ListEmptyComponent={tab === MarketsTabEnum.FAVORITE ? FavEmpty : EmptyList}
            ListFooterComponent={MarketsFooter}
            onItemPress={openMarket}
          />
        </SvView>
      </SvCard>
    </MarketsContext>
  );
};
