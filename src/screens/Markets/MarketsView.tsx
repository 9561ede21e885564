/*
 * Shows the markets that match the filters of the markets context, below the header that changes
 * them. Header and list are not wired to each other: a choice goes into the context, this
 * component renders again and the list gets new props.
 */
import { useCallback, useRef } from 'react';
import { RefreshControl } from 'react-native';
import { BackToTopButton, MarketList, type MarketListHandle } from '#/components';
import { MarketsTabEnum } from '#/constants/enums';
import { ALL_ZONE_ID, ASSETS_ZONE_ID, FAV_ZONE_ID } from '#/constants/identifiers';
import { useAppNavigation } from '#/data/ui/navigation';
import { useFocusScrollTop } from '#/data/ui/screenEvents';
import { useBackToTopButton } from '#/data/ui/useBackToTopButton';
import { SvView } from '#/kit';
import { useRefreshLook } from '#/kit/SvScrollView';
import { EmptyList } from '#/layouts';
import { DictionaryActions } from '#/state/dictionaryActions';
import { useAppDispatch } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';
import { FavEmpty } from './FavEmpty';
import { MarketsHeader } from './MarketsHeader';
import { useMarketsContext } from './MarketsProvider';

const { getCurrenciesAction, getPairsAction, getPairsOHLCAction, getLastTradesAction } =
  DictionaryActions;

export const MarketsView = () => {
  const dispatch = useAppDispatch();
  const { navigate } = useAppNavigation();
  const { zone: chosenZone, innerZone, type, sort } = useMarketsContext();
  // The context may hold the id as a string, and the strict comparisons below need a number.
  const zone = Number(chosenZone);

  // One ref serves both the back-to-top button and the scrolling on focus, so it has to reach the
  // list.
  const list = useRef<MarketListHandle>(null);
  const { fadeAnim, handleScroll, scrollToTop } = useBackToTopButton(list);
  useFocusScrollTop(list);

  const refreshLook = useRefreshLook();
  // None of the four actions is awaited, so a slow one does not hold up the others.
  const refresh = () => {
    void dispatch(getCurrenciesAction());
    void dispatch(getPairsAction());
    void dispatch(getPairsOHLCAction());
    void dispatch(getLastTradesAction());
  };
  const openMarket = useCallback((pairId: number) => navigate('MARKET', { pairId }), [navigate]);

  // The inner zone counts only within "all": with `innerZone` 5 the list gets 5 there, but in the
  // favourites zone it gets the favourites id and the 5 is ignored. `refreshing` follows the
  // spread so that `refreshLook` cannot override it.
  return (
    <SvView bgColor="surface" style={GlobalStyles.flex1}>
      <MarketsHeader />
      <SvView style={GlobalStyles.flex1}>
        <MarketList
          ref={list}
          zone={zone === ALL_ZONE_ID ? innerZone : zone}
          tab={zone === ASSETS_ZONE_ID ? MarketsTabEnum.ASSETS : undefined}
          quoteType={type}
          sort={sort}
          variant="minimal"
          favsOnTop
          showFav
          dividerSeparator
          ListEmptyComponent={zone === FAV_ZONE_ID ? FavEmpty : EmptyList}
          refreshControl={
            // `refreshing` stays false: the new prices simply replace the displayed ones.
            <RefreshControl {...refreshLook} refreshing={false} onRefresh={refresh} />
          }
          onScroll={handleScroll}
          onItemPress={openMarket}
        />
        <BackToTopButton visible={fadeAnim} onPress={scrollToTop} />
      </SvView>
    </SvView>
  );
};
