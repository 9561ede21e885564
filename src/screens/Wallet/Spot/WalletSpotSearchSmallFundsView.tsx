/*
 * Draws a card with a single pressable row that opens the `SMALL_FUNDS` page. It takes no props
 * and reads nothing from the wallet context, so it looks the same whatever the user owns.
 */
import { NextIcon } from '#/components';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvCard, SvPressable, SvText } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/** Link to the page that converts balances too small to trade. */
export const WalletSpotSearchSmallFundsView = () => {
  const text = useText({ namespace: 'wallet' });
  const { colors } = useAppTheme();
  const { navigate } = useAppNavigation();
  // `disablePadding` drops the card's own padding, and the style then sets it for the sides and
  // the top only.
  return (
    <SvCard disablePadding style={[GlobalStyles.px4, GlobalStyles.pt4]}>
      <SvPressable
        touchable
        onPress={() => navigate('SMALL_FUNDS')}
        style={[
          GlobalStyles.flexRowBetween,
          GlobalStyles.px3,
          { height: 40, borderRadius: 4, backgroundColor: colors.background },
        ]}
      >
        <SvText variant="caption-regular">{text('convertSmallAssets')}</SvText>
        <NextIcon active={false} iconColor="title" />
      </SvPressable>
    </SvCard>
  );
};
