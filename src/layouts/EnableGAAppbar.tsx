import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { useText } from '#/data/ui/useText';
import { SvAppbar } from './SvAppbar';

/** Header for the steps of the authenticator setup. The close button returns to the main tabs. */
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
