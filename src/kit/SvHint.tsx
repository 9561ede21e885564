/*
 * Shows a bordered message box whose variant selects the background, border, icon and icon colour
 * from four lookup tables. The main part is the caller's `slot` or a row with the icon, texts and
 * optional close button. Visibility is local state that closing sets to false and nothing here
 * sets back, so a closed hint returns only when it is mounted anew.
 */
import { type ReactNode, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { BASE_RADIUS, GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { type IconName, SvIcon } from './SvIcon';
import { SvIconButton } from './SvIconButton';
import { SvText, type SvTextProps } from './SvText';
import { SvView } from './SvView';

/**
 * A new variant needs an entry in all four maps below; their `Record` types make the compiler
 * insist on it.
 */
export type HintVariant = 'info' | 'info_2' | 'error' | 'success' | 'warning';

/**
 * Holds token names, so the theme in use at render time decides the actual colour.
 */
export const HINT_BG_COLOR_MAP: Record<HintVariant, ColorToken> = {
  info: 'backgroundPaper',
  info_2: 'surface',
  error: 'error50',
  success: 'success50',
  warning: 'primary50',
};

export const HINT_BORDER_COLOR_MAP: Record<HintVariant, ColorToken> = {
  info: 'gray300',
  info_2: 'gray300',
  error: 'error800',
  success: 'success800',
  warning: 'primary800',
};

/**
 * `error` and `warning` share a glyph and differ only by their colours.
 */
export const HINT_ICON_MAP: Record<HintVariant, IconName> = {
  info: 'info',
  info_2: 'info',
  error: 'warning',
  success: 'check_circle',
  warning: 'warning',
};

export const HINT_ICON_COLOR_MAP: Record<HintVariant, ColorToken> = {
  info: 'iconPrimary',
  info_2: 'iconMain',
  error: 'iconError',
  success: 'iconSuccess',
  warning: 'iconMain',
};

export type SvHintProps = {
  variant?: HintVariant;
  children?: ReactNode;
  /**
   * Also switches the layout: with a title, the icon stands beside it and the text goes below;
   * without one, the icon stands beside the text.
   */
  title?: string;
  /**
   * Shown below the main row, and below a `slot` too, which does not replace it.
   */
  description?: string;
  /** Replaces the icon, title, text and close button. */
  slot?: ReactNode;
  iconSize?: number;
  /**
   * Applies to `children` only, not to the title or description.
   */
  textProps?: SvTextProps;
  /**
   * Styles the block that holds the icon and texts, so it has no effect when a `slot` is given.
   */
  contentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  dismissible?: boolean;
  /**
   * Called when the close button is pressed, not when the parent unmounts the hint.
   */
  onHide?: () => void;
};

export const SvHint = ({
  variant = 'info',
  children,
  title,
  description,
  slot,
  iconSize = 24,
  textProps,
  contentStyle,
  style,
  dismissible = false,
  onHide,
}: SvHintProps) => {
  const { colors } = useAppTheme();
  const [visible, setVisible] = useState(true);
  // Must stay below the hooks, which have to run in the same order on every render.
  if (!visible) return null;

  const hide = () => {
    setVisible(false);
    onHide?.();
  };

  const icon = (
    <SvIcon
      name={HINT_ICON_MAP[variant]}
      color={colors[HINT_ICON_COLOR_MAP[variant]]}
      size={iconSize}
    />
  );
  // Missing children create no element, so no gap is spent on them. The flex style is added only
  // without a title, where the text shares a row with the icon and has to take the remaining
  // width.
  const text =
    children === undefined || children === null ? null : (
      <SvText
        variant="body1-regular"
        color="textPrimary"
        {...textProps}
        style={[!title && GlobalStyles.flex1, textProps?.style]}
      >
        {children}
      </SvText>
    );

  return (
    <SvView
      style={[
        {
          borderWidth: 1,
          borderColor: colors[HINT_BORDER_COLOR_MAP[variant]],
          backgroundColor: colors[HINT_BG_COLOR_MAP[variant]],
          borderRadius: BASE_RADIUS,
        },
        GlobalStyles.p3,
        GlobalStyles.gp2,
        style,
      ]}
    >
      {slot ?? (
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp2]}>
          {title ? (
            <SvView style={[GlobalStyles.flex1, GlobalStyles.gp2, contentStyle]}>
              <SvView
                style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp2]}
              >
                {icon}
                <SvText variant="body1-bold" color="textTitle" style={GlobalStyles.flexShrink}>
                  {title}
                </SvText>
              </SvView>
              {text}
            </SvView>
          ) : (
            <SvView
              style={[
                GlobalStyles.flex1,
                GlobalStyles.flexRow,
                GlobalStyles.alignItemsCenter,
                GlobalStyles.gp2,
                contentStyle,
              ]}
            >
              {icon}
              {text}
            </SvView>
          )}
          {dismissible ? (
            <SvIconButton icon="close" size={20} iconColor="main" hitSlop={10} onPress={hide} />
          ) : null}
        </SvView>
      )}
      {description ? (
        <SvText variant="body2-regular" color="textTitle">
          {description}
        </SvText>
      ) : null}
    </SvView>
  );
};
