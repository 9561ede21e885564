import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { SvAppbar } from '#/layouts';

/** The app bar of the sign-in pages, with only a back button. */
export const generateLoginHeader = (props: NativeStackHeaderProps) => {
  const { navigation, route } = props;
  return (
    <SvAppbar
      {...props}
      noContent
      noAction
      transparent={!route.name.includes('GA_DEACTIVATION')}
      onBack={() => (navigation.canGoBack() ? navigation.goBack() : navigation.replace('MAIN_TAB'))}
    />
  );
};

/** The app bar of the two pages that change the password. Its close button leaves both. */
export const generateChangePasswordHeader = (props: NativeStackHeaderProps) => (
  <SvAppbar
    {...props}
    noBack
    withHelp={false}
    actions={[{ icon: 'close', onPress: () => props.navigation.popToTop() }]}
  />
);
