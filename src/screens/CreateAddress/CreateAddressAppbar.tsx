/*
 * Shows the app bar for adding an address, with a title that depends on the route's `addressType`.
 */
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import type { CreateAddressParams } from '#/constants/routes';
import { useText } from '#/data/ui/useText';
import { SvAppbar } from '#/layouts';

const CreateAddressAppbar = (props: NativeStackHeaderProps) => {
  const text = useText();
  // Without route params, `addressType` is undefined and the favorite title is used.
  const { addressType } = (props.route.params ?? {}) as CreateAddressParams;
  const isSafe = addressType === 'whitelist';
  return (
    <SvAppbar
      {...props}
      title={text(isSafe ? 'title.addWhiteAddress' : 'title.addFavoriteAddress')}
    />
  );
};

export const generateCreateAddressHeader = (props: NativeStackHeaderProps) => (
  <CreateAddressAppbar {...props} />
);
