/*
 * Shows the profile tab to a guest: a login button, then rows for account management, support,
 * help and settings. Help opens a link through DeviceFunction, whereas the other rows navigate
 * inside the app.
 */
import { HELP_URL } from '#/constants/env';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvListItem, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';
import { SettingsItem } from './SettingsItem';

export const ProfileLogoutView = () => {
  const text = useText({ namespace: 'auth' });
  // Login uses replace so that its route takes the place of the current one instead of being
  // stacked on top; the rows use navigate, which leaves this screen to come back to.
  const { navigate, replace } = useAppNavigation();
  return (
    <SvView style={GlobalStyles.pb2}>
      <SvButton2 size="md" onPress={() => replace('LOGIN_SIGNUP')} style={GlobalStyles.m4}>
        {text('login-signup')}
      </SvButton2>
      <SvListItem
        title={text('profileTitle.accountManagement')}
        leftIcon="person"
        onPress={() => navigate('ACCOUNT_MANAGEMENT')}
      />
      <SvListItem
        title={text('profileTitle.support')}
        leftIcon="headset_mic"
        onPress={() => navigate('SUPPORT')}
      />
      <SvListItem
        title={text('profileTitle.help')}
        leftIcon="help"
        onPress={() => void DeviceFunction.openLink(HELP_URL)}
      />
      <SettingsItem />
    </SvView>
  );
};
