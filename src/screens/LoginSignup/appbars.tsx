import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { SvAppbar } from '#/layouts';

/** The bar of the sign-in pages: nothing but the way back. */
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

/** The bar of the two password pages, which are left as a whole. */
export const generateChangePasswordHeader = (props: NativeStackHeaderProps) => (
  <SvAppbar
    {...props}
    noBack
    withHelp={false}
    actions={[{ icon: 'close', onPress: () => props.navigation.popToTop() }]}
  />
);
