/*
 * Puts together the profile tab: a header, a hint about a native update, and a card for either a
 * logged-in user or a guest. The header sits outside the scroll view and so stays in place while
 * the rest scrolls. The hint stands above the card and doesn't depend on the login state.
 */
import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import type { MainTabParamList } from '#/constants/routes';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useText } from '#/data/ui/useText';
import { SvCard, SvScrollView } from '#/kit';
import { ScreenWrapper, SvAppbar } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { NativeUpdateView } from './NativeUpdateView';
import { ProfileLoginView } from './ProfileLoginView';
import { ProfileLogoutView } from './ProfileLogoutView';

type ProfileScreenProps = BottomTabScreenProps<MainTabParamList, 'PROFILE'>;

const ProfileAppbar = ({ navigation, route }: ProfileScreenProps) => {
  const text = useText();
  return <SvAppbar noBack navigation={navigation} route={route} title={text('profile')} />;
};

/**
 * The login state is read through a hook, so logging in or out swaps the card's content without
 * leaving the tab.
 */
const ProfileView = () => {
  const isLoggedIn = useIsLoggedIn();
  return (
    <SvCard
      fullscreen
      topRounded
      disablePadding
      withBottomSafe
      roundSize="lg"
      style={GlobalStyles.mt2}
    >
      {isLoggedIn ? <ProfileLoginView /> : <ProfileLogoutView />}
    </SvCard>
  );
};

export const ProfileScreen = (props: ProfileScreenProps) => (
  <ScreenWrapper fullScreen>
    <ProfileAppbar {...props} />
    <SvScrollView fullscreen>
      <NativeUpdateView />
      <ProfileView />
    </SvScrollView>
  </ScreenWrapper>
);
