/*
 * Builds the top bar of the home tab from a search box and actions that depend on the session. The
 * box is read-only and works as a button to the market search screen, so nothing is typed here.
 * Logged-in users get a notifications icon, and others get a login button beside the default
 * actions.
 */
import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { AppbarActions } from '#/components';
import type { MainTabParamList } from '#/constants/routes';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvTextInput, SvView } from '#/kit';
import { SvAppbar } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

export type HomeScreenProps = BottomTabScreenProps<MainTabParamList, 'HOME'>;

const HomeAppbarActions = () => {
  const text = useText({ namespace: 'auth' });
  const { colors } = useAppTheme();
  const { navigate, replace } = useAppNavigation();
  // Being called in the condition, the hook still runs on every render. A hook added below this
  // branch would not, as the early return would skip it, and React requires the same hooks each
  // time.
  if (useIsLoggedIn()) {
    return (
      <AppbarActions
        color={colors.iconPrimary}
        actions={[{ icon: 'notifications', onPress: () => navigate('NOTIFICATIONS') }]}
      />
    );
  }
  // Login replaces the current screen instead of opening on top of it, so going back from there
  // doesn't lead to the home tab.
  return (
    <SvView style={[GlobalStyles.flexRowEnd, GlobalStyles.gp2]}>
      <SvButton2 withPaddingX size="sm" onPress={() => replace('LOGIN_SIGNUP')}>
        {text('login-signup')}
      </SvButton2>
      <AppbarActions color={colors.iconPrimary} />
    </SvView>
  );
};

export const HomeAppbar = ({ navigation, route }: HomeScreenProps) => {
  const text = useText();
  const { navigate } = useAppNavigation();
  return (
    <SvAppbar navigation={navigation} route={route} noContent noBack noAction>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.px2, GlobalStyles.gp3]}>
        <SvView style={GlobalStyles.flex1}>
          <SvTextInput
            size="sm"
            readOnly
            startIcon="search"
            placeholder={text('marketSearch')}
            onPress={() => navigate('MARKET_SEARCH')}
          />
        </SvView>
        <HomeAppbarActions />
      </SvView>
    </SvAppbar>
  );
};
