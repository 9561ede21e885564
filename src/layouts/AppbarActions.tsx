/*
 * Builds the row of icon buttons at the end of an app bar. Each entry of `actions` becomes a
 * pressable icon, followed by the children and then the help button.
 */
import type { ComponentProps, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvIcon, SvPressable, SvView } from '#/kit';
import { useIconLabel } from '#/kit/iconLabels';
import type { IconName } from '#/kit/SvIcon';
import { GlobalStyles, HIT_SLOP_SIZE } from '#/theme/globalStyles';
import { useHelpButton } from './helpButton';

const ICON_SIZE = 24;

export type AppbarActionProps = Omit<ComponentProps<typeof SvPressable>, 'children' | 'hitSlop'> & {
  icon: IconName;
  /** A colour value, not a theme token. */
  color?: string;
  /**
   * Narrowed to a number; it is applied after the other press props and defaults to
   * `HIT_SLOP_SIZE`.
   */
  hitSlop?: number;
};

export const AppbarAction = ({
  icon,
  color,
  hitSlop = HIT_SLOP_SIZE,
  ...pressProps
}: AppbarActionProps) => {
  const { colors } = useAppTheme();
  // The label derived from the icon comes before the caller's props, so an `aria-label` passed in
  // replaces it.
  const label = useIconLabel(icon);
  return (
    <SvPressable touchable aria-label={label} {...pressProps} hitSlop={hitSlop}>
      <SvIcon name={icon} color={color ?? colors.iconPrimary} size={ICON_SIZE} />
    </SvPressable>
  );
};

type AppbarActionsProps = {
  /**
   * The icon name serves as the React key, so the actions of one row need different icons.
   */
  actions?: AppbarActionProps[];
  /**
   * Shared by the whole row, but an action with its own `color` keeps that one.
   */
  color?: string;
  /**
   * Even when true, no button appears if `useHelpButton` returns nothing.
   */
  withHelp?: boolean;
  startSpace?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export const AppbarActions = ({
  actions = [],
  color,
  withHelp = true,
  startSpace = false,
  children,
  style,
}: AppbarActionsProps) => {
  const HelpButton = useHelpButton();
  return (
    <SvView
      style={[GlobalStyles.flexRowEnd, GlobalStyles.gp2, startSpace && { marginStart: 8 }, style]}
    >
      {actions.map((action) => (
        <SvView key={action.icon} style={GlobalStyles.p1}>
          <AppbarAction color={color} {...action} />
        </SvView>
      ))}
      {children}
      {withHelp && HelpButton ? <HelpButton color={color} hitSlop={HIT_SLOP_SIZE} /> : null}
    </SvView>
  );
};
