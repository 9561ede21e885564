/*
 * Shows the details of one position in a scrollable full screen, with a footer button that goes
 * back. The position arrives as a plain record in the route parameters, and
 * TradeIsolatedMarginPositionView turns it into a model and keeps it up to date.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { RootStackParamList } from '#/constants/routes';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvScrollView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import type { IsolatedMarginPosition as PositionRecord } from '#/services/isolatedMargin/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { TradeIsolatedMarginPositionView } from './TradeIsolatedMarginPositionView';

const TradeIsolatedMarginPositionFooter = () => {
  const text = useText();
  const { goBack } = useAppNavigation();
  return (
    <SvButton2 fullWidth variant="outlined" color="secondary" onPress={() => goBack()}>
      {text('buttons.gotIt')}
    </SvButton2>
  );
};

/**
 * Ties the route's name to its parameters. If the route is renamed in RootStackParamList, the name
 * here must follow, or route.params loses its type.
 */
type PositionScreenProps = NativeStackScreenProps<
  RootStackParamList,
  'TRADE_ISOLATED_MARGIN_POSITION'
>;

/** All details of a position. */
export const TradeIsolatedMarginPositionScreen = ({ route }: PositionScreenProps) => (
  <ScreenWrapper
    fullScreen
    bgColor="surface"
    footerComponent={<TradeIsolatedMarginPositionFooter />}
  >
    <SvScrollView fullscreen contentContainerStyle={GlobalStyles.p4}>
      <TradeIsolatedMarginPositionView position={route.params.position as PositionRecord} />
    </SvScrollView>
  </ScreenWrapper>
);
