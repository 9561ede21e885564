import type { ComponentProps } from 'react';
import { TouchableRipple } from 'react-native-paper';
import { GlobalStyles } from '#/theme/globalStyles';
import { usePressRole } from './pressTree';

type SvTouchRippleProps = ComponentProps<typeof TouchableRipple> & { rounded?: boolean };

export const SvTouchRipple = ({ rounded = true, style, role, ...rest }: SvTouchRippleProps) => (
  <TouchableRipple
    borderless
    {...rest}
    role={usePressRole(role)}
    style={[rounded && GlobalStyles.radius2, style]}
  />
);
