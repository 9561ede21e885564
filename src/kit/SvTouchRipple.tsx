/*
 * Adds a press role and rounded corners to the ripple. The caller's `style` comes last and can
 * override the radius; `borderless` can be replaced too.
 */
import type { ComponentProps } from 'react';
import { GlobalStyles } from '#/theme/globalStyles';
import { TouchableRipple } from '#/theme/paper';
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
