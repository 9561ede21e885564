import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { useText } from '#/data/ui/useText';
import { SvAppbar } from './SvAppbar';

/** The bar of the authenticator's set-up, which is left as a whole. */
export const EnableGAAppbar = (props: NativeStackHeaderProps) => {
  const text = useText({ namespace: 'security' });
  return (
    <SvAppbar
      {...props}
      transparent
      title={text('gaSection.enableTitle')}
      withHelp={false}
      actions={[{ icon: 'close', onPress: () => props.navigation.popToTop() }]}
    />
  );
};

export const generateEnableGAHeader = (props: NativeStackHeaderProps) => (
  <EnableGAAppbar {...props} />
);
