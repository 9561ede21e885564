/*
 * Offers the buy and sell buttons, which open the trade screen for this pair with the matching
 * side.
 */
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export const MarketScreenFooter = ({ pairId }: { pairId: number }) => {
  const text = useText();
  const { navigateTradeScreen } = useAppNavigation();
  // Returns the press handler instead of navigating, so trade('BUY') can be called during render
  // and navigates only on a press.
  const trade = (side: 'BUY' | 'SELL') => () =>
    navigateTradeScreen({ pairId, side, backToMarketScreen: true });
  return (
    <SvView style={[GlobalStyles.flex1, GlobalStyles.flexRow, GlobalStyles.gp4]}>
      <SvButton2 isBuy style={GlobalStyles.flex1} onPress={trade('BUY')}>
        {text('buy')}
      </SvButton2>
      <SvButton2 isSell style={GlobalStyles.flex1} onPress={trade('SELL')}>
        {text('sell')}
      </SvButton2>
    </SvView>
  );
};
