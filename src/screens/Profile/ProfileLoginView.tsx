/*
 * Shows the profile of a logged-in user: name and identifier on top, then a scrolling menu. Most
 * rows come from the MENU table; the dashboard, settings and logout rows are written out because
 * they need more than a key, an icon and a route.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { useUserLoad } from '#/data/person/session/useUserLoad';
import { useKYC } from '#/data/person/useKYC';
import { useUser } from '#/data/person/user';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvDivider, SvListItem, SvScrollView, SvStatus, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { SettingsItem } from './SettingsItem';

/**
 * The key serves as the React key and as the last part of the translation key, so 'club' is
 * labelled by profileTitle.club. The const assertion keeps keys and routes as literal types, which
 * lets the compiler check them where they are used. A new row needs a matching translation.
 */
const MENU = [
  { key: 'accountManagement', icon: 'person', route: 'ACCOUNT_MANAGEMENT' },
  { key: 'authentication', icon: 'face', route: 'AUTHENTICATION' },
  { key: 'creditCards', icon: 'credit_card', route: 'CREDIT_CARDS' },
  { key: 'security', icon: 'lock', route: 'SECURITY' },
  { key: 'referral', icon: 'group_add', route: 'REFERRAL' },
  { key: 'apiManagement', icon: 'code_blocks', route: 'API_MANAGEMENT' },
  { key: 'club', icon: 'emoji_events', route: 'CLUB' },
  { key: 'networkLog', icon: 'logo_dev', route: 'NETWORK_LOGS' },
] as const;

/**
 * Both texts fall back to an empty string while there is no user, so the block keeps its lines. In
 * that case forceEn is true as well, because hasPhone is then undefined.
 */
const UserInfo = () => {
  const { user } = useUser();
  return (
    <SvView style={[GlobalStyles.flexColCenter, GlobalStyles.gp1, GlobalStyles.py4]}>
      <SvText variant="subtitle1-medium" color="textTitle" textAlign="center">
        {user?.name ?? ''}
      </SvText>
      <SvText ltr forceEn={!user?.hasPhone()} color="textSecondary" textAlign="center">
        {user?.userSecureId() ?? ''}
      </SvText>
    </SvView>
  );
};

/**
 * Renders nothing until a KYC status is there, so a missing status isn't shown as an error. Once
 * there, the text names the level, and the variant only tells unauthenticated from the rest.
 */
const AuthTextBox = () => {
  const text = useText();
  const { kycStatus } = useKYC();
  if (!kycStatus) return null;
  return (
    <SvStatus
      size="sm"
      variant={kycStatus.isNotAuthenticated() ? 'error' : 'success'}
      message={text(`kyc.${kycStatus.authLevelText()}`)}
    />
  );
};

/**
 * The row just starts removeUser. ProfileScreen picks the view by login state, so nothing is
 * navigated here.
 */
const LogoutItem = () => {
  const text = useText();
  const { removeUser } = useUserLoad();
  return (
    <SvListItem
      title={text('profileTitle.logout')}
      leftIcon="logout"
      onPress={() => void removeUser()}
    />
  );
};

/**
 * The dashboard is a tab inside MAIN_TAB, so its row has to name the nested screen. The KYC badge
 * is added by key, to the 'authentication' row alone; renaming that key would drop it.
 */
const MenuList = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const text = useText();
  const { navigate } = useAppNavigation();
  return (
    <SvScrollView bounces={false} style={style}>
      <SvListItem
        title={text('profileTitle.dashboard')}
        leftIcon="grid_view"
        onPress={() => navigate('MAIN_TAB', { screen: 'HOME', params: undefined })}
      />
      {MENU.map(({ key, icon, route }) => (
        <SvListItem
          key={key}
          title={text(`profileTitle.${key}`)}
          leftIcon={icon}
          right={key === 'authentication' ? <AuthTextBox /> : undefined}
          onPress={() => navigate(route)}
        />
      ))}
      <SettingsItem />
      <LogoutItem />
    </SvScrollView>
  );
};

export const ProfileLoginView = () => (
  <>
    <UserInfo />
    <SvDivider />
    <MenuList style={GlobalStyles.py2} />
  </>
);
