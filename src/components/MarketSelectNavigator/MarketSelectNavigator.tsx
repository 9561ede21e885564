/*
 * Draws the same trigger as the sheet picker, but a press navigates to the `MARKET_SELECT` route
 * instead of opening a sheet. The named props go to the trigger, and the rest travels with the
 * navigation call.
 */
import type { PairAvatarProps } from '#/components/CoinAvatar/PairAvatar';
import {
  MarketSelectPress,
  type MarketSelectPressProps,
} from '#/components/MarketSelect/MarketSelectPress';
import type { RootStackParamList } from '#/constants/routes';
import { useAppNavigation } from '#/data/ui/navigation';

type MarketSelectNavigatorProps = NonNullable<RootStackParamList['MARKET_SELECT']> & {
  variant?: MarketSelectPressProps['variant'];
  pairId?: number | null;
  avatarProps?: Partial<PairAvatarProps>;
  withLeverage?: boolean;
  withTrendingChanges?: boolean;
  touchable?: boolean;
};

/** Opens the market picker's screen. Props that are not for the trigger become route parameters. */
export const MarketSelectNavigator = ({
  variant = 'text',
  pairId,
  avatarProps,
  withLeverage,
  withTrendingChanges,
  touchable,
  ...params
}: MarketSelectNavigatorProps) => {
  const { navigate } = useAppNavigation();
  // The cast is needed because `variant` is still a union here. The compiler therefore does not
  // check that the other props suit the chosen variant.
  const triggerProps = {
    variant,
    pairId,
    avatarProps,
    withLeverage,
    withTrendingChanges,
    touchable,
  } as MarketSelectPressProps;
  return <MarketSelectPress {...triggerProps} onPress={() => navigate('MARKET_SELECT', params)} />;
};
