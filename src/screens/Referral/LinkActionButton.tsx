/*
 * Renders a small icon button with a tooltip for the actions on an invite link. A press is left to
 * the caller's onPress, while a long press opens the popover with the title.
 */
import { useRef } from 'react';
import type { View } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { SvIconButton, SvText } from '#/kit';
import { Popover } from '#/kit/Popover';
import type { SvIconButtonProps } from '#/kit/SvIconButton';
import { GlobalStyles } from '#/theme/globalStyles';

/** An icon button that shows its title on a long press. */
export const LinkActionButton = ({ title, ...props }: SvIconButtonProps & { title: string }) => {
  const { colors } = useAppTheme();
  const { open, onOpen, onClose } = useOpenClose();
  // Gives the popover the button to anchor itself to.
  const button = useRef<View>(null);
  return (
    <>
      <SvIconButton
        {...props}
        ref={button}
        size={20}
        hitSlop={10}
        aria-label={title}
        onLongPress={onOpen}
      />
      <Popover
        open={open}
        onClose={onClose}
        anchor={button}
        role="tooltip"
        style={[GlobalStyles.p2, { marginTop: 8, backgroundColor: colors.backgroundSecondary }]}
      >
        <SvText>{title}</SvText>
      </Popover>
    </>
  );
};
