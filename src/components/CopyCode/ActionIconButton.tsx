/*
 * A filled grey icon button, at least 24 by 24, whose look the caller's props can override.
 */
import { SvIconButton } from '#/kit';
import type { SvIconButtonProps } from '#/kit/SvIconButton';

export const ActionIconButton = (props: SvIconButtonProps) => (
  <SvIconButton
    variant="contained"
    background="gray200"
    {...props}
    style={[{ minWidth: 24, minHeight: 24 }, props.style]}
  />
);
