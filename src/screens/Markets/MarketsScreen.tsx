/*
 * Puts the markets tab together: an app bar with a market selector and action icons, and below it
 * the list with its filters. The filters last as long as this screen stays mounted and start from
 * the defaults when it mounts again.
 */
import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { AppbarActions, MarketSelectNavigator } from '#/components';
import type { MainTabParamList } from '#/constants/routes';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvView } from '#/kit';
import { ScreenWrapper, SvAppbar } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { MarketsProvider } from './MarketsProvider';
import { MarketsView } from './MarketsView';

type MarketsScreenProps = BottomTabScreenProps<MainTabParamList, 'MARKETS'>;

const MarketsAppbar = ({ navigation, route }: MarketsScreenProps) => {
  const { colors } = useAppTheme();
  return (
    <SvAppbar navigation={navigation} route={route} noContent noBack noAction>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.px2]}>
        <SvView style={GlobalStyles.flex1}>
          <MarketSelectNavigator variant="textInput" action="navigate" showFav />
        </SvView>
        <AppbarActions color={colors.iconPrimary} startSpace />
      </SvView>
    </SvAppbar>
  );
};

/**
 * `MarketsView` has to stay inside the provider. Outside it, it would get the default filters and
 * setters that do nothing.
 */
export const MarketsScreen = (props: MarketsScreenProps) => (
  <ScreenWrapper fullScreen>
    <MarketsProvider>
      <MarketsAppbar {...props} />
      <MarketsView />
    </MarketsProvider>
  </ScreenWrapper>
);
