/*
 * Shows an address on a single line, cut off at the end if it is too long, next to a button that
 * copies it in full.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { CopyIconButton } from '#/components/CopyIconButton/CopyIconButton';
import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

type AddressProps = {
  address: string;
  /** Copied instead of `address`, if that contains separators for readability. */
  plainAddress?: string;
  forceEn?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * Without `plainAddress` the displayed text is copied. With "1234-5678" shown and "12345678" given
 * as the plain one, the button copies the latter.
 */
export const Address = ({ address, plainAddress = address, forceEn, style }: AddressProps) => (
  <SvView style={[GlobalStyles.flex1, GlobalStyles.flexRowStart, GlobalStyles.gp2, style]}>
    <CopyIconButton text={plainAddress} />
    <SvText
      ltr
      forceEn={forceEn}
      variant="subtitle2-regular"
      numberOfLines={1}
      ellipsizeMode="tail"
      style={GlobalStyles.flexShrink}
    >
      {address}
    </SvText>
  </SvView>
);
