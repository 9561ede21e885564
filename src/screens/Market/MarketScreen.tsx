/*
 * Shows one market in a scroll view, with the trade buttons passed as the wrapper's footer,
 * outside the scrolled content. Both get the pair id that marketPairId derives from the route's
 * params.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { RootStackParamList } from '#/constants/routes';
import { SvScrollView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { MarketScreenFooter } from './MarketScreenFooter';
import { MarketView } from './MarketView';
import { marketPairId } from './marketPair';

export { generateMarketHeader } from './MarketScreenAppbar';

export const MarketScreen = ({ route }: NativeStackScreenProps<RootStackParamList, 'MARKET'>) => {
  const pairId = marketPairId(route.params);
  return (
    <ScreenWrapper
      fullScreen
      bgColor="surface"
      footerComponent={<MarketScreenFooter pairId={pairId} />}
    >
      <SvScrollView fullscreen>
        <MarketView pairId={pairId} />
      </SvScrollView>
    </ScreenWrapper>
  );
};
