/*
 * Renders a pressable label in a text color chosen by variant, with optional children after it in
 * the same row. Without a label, the children alone fill the pressable.
 */
import type { ColorToken } from '#/theme/tokens';
import { SvPressable, type SvPressableProps } from './SvPressable';
import { SvText, type SvTextProps } from './SvText';
import { SvView } from './SvView';

/**
 * `satisfies` checks the values against the color tokens, and `as const` keeps them literal; the
 * keys give the `variant` prop its type.
 */
export const TEXT_BUTTON_COLOR_MAP = {
  primary: 'primary900',
  textMain: 'textMain',
  error: 'error',
  secondary: 'textSecondary',
} as const satisfies Record<string, ColorToken>;

type SvTextButtonProps = Omit<SvPressableProps, 'touchable'> & {
  label?: string;
  variant?: keyof typeof TEXT_BUTTON_COLOR_MAP;
  textProps?: SvTextProps;
};

const TOUCH_MARGIN = { top: 14, bottom: 14, left: 4, right: 4 };

export const SvTextButton = ({
  label,
  variant,
  disabled = false,
  textProps,
  children,
  ...pressProps
}: SvTextButtonProps) => {
  const color = variant ? TEXT_BUTTON_COLOR_MAP[variant] : 'textPrimary';
  // A caller can replace `hitSlop`, which stands before the spread, but not `touchable` and
  // `disabled`, which follow it.
  return (
    <SvPressable hitSlop={TOUCH_MARGIN} {...pressProps} touchable disabled={disabled}>
      {label ? (
        <SvView style={{ flexDirection: 'row', alignItems: 'center' }}>
          <SvText
            variant="subtitle2-regular"
            {...textProps}
            color={disabled ? 'textDisabled' : color}
          >
            {label}
          </SvText>
          {children}
        </SvView>
      ) : (
        children
      )}
    </SvPressable>
  );
};
