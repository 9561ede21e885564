/*
 * Wraps its children in a pressable that opens a popover with the title as text. The popover is
 * anchored to that pressable and takes its width and minimum height from an estimate of the text
 * block, so no layout pass is needed to size it.
 */
import { type ReactNode, useRef, useState } from 'react';
import type { View } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useWindowSize } from '#/platform/windowSize';
import { StylesUtils } from '#/utils/styleUtils';
import { measureTextBlock } from './measureTextBlock';
import { Popover } from './Popover';
import { SvPressable } from './SvPressable';
import { SvText } from './SvText';

/**
 * Limits the estimated width to a part of the window: 340 in a window 400 wide.
 */
const WINDOW_SHARE = 0.85;
const FONT_SIZE = 14;
const LINE_HEIGHT = 28.75;
const OPACITY = 0.92;

type SvTooltipProps = {
  title: string;
  /** Set if `children` contain a button: keyboards and screen readers then reach only this one. */
  holdsButton?: boolean;
  children?: ReactNode;
};

/** The size of the tooltip is estimated once, on mount. */
export const SvTooltip = ({ title, holdsButton, children }: SvTooltipProps) => {
  const { colors } = useAppTheme();
  const { width: windowWidth } = useWindowSize();
  const { open, onOpen, onClose } = useOpenClose();
  // Connects the two elements: the pressable fills the ref, and the popover reads it as its
  // anchor.
  const trigger = useRef<View>(null);
  // The width is fixed by this estimate, but the height is applied as a minimum, so the box can
  // still grow with its text.
  const [{ width, height }] = useState(() =>
    measureTextBlock({
      text: title,
      fontSize: FONT_SIZE,
      lineHeight: LINE_HEIGHT,
      maxWidth: windowWidth * WINDOW_SHARE,
    }),
  );
  // Must stay below the hooks, because returning before them would change their number between
  // renders.
  if (!children) return null;
  return (
    <>
      <SvPressable
        ref={trigger}
        hitSlop={12}
        onPress={onOpen}
        {...(holdsButton
          ? { role: 'none', accessible: false, focusable: false, tabIndex: -1 }
          : { 'aria-expanded': open })}
      >
        {children}
      </SvPressable>
      <Popover
        open={open}
        onClose={onClose}
        anchor={trigger}
        role="tooltip"
        style={{
          width,
          minHeight: height,
          paddingHorizontal: 8,
          justifyContent: 'center',
          backgroundColor: StylesUtils.convertHexToRgba(colors.backgroundSecondary, OPACITY),
        }}
      >
        <SvText>{title}</SvText>
      </Popover>
    </>
  );
};
