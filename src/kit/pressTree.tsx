import type { PropsWithChildren } from 'react';
import type {
  AccessibilityRole,
  Insets,
  PressableProps,
  Role,
  TouchableOpacityProps,
  ViewProps,
  ViewStyle,
} from 'react-native';

/** Browsers need to know of a press target inside another one; phones don't. */
export const PressTree = ({ children }: PropsWithChildren) => children;

export const usePressRole = (role: Role = 'button'): Role => role;

/** Under `role` a touchable passes it on to nobody here. */
export const touchableRole = (role: Role): TouchableOpacityProps => ({
  accessibilityRole: role as AccessibilityRole,
});

/** Phones widen a press target by its `hitSlop`. */
export const HitArea = (_: { slop?: number | Insets | null }) => null;

/** For a press target that clips its content. */
export const hitAreaHolder: ViewStyle = {};

/** Keeps a press that a disabled button does not take from the card around it. */
export const holdPress: ViewProps = { onStartShouldSetResponder: () => true };

/** Keyboards press a focused target on their own here. */
export const pressKeys = (_role: Role): Omit<PressableProps, 'disabled'> => ({});
