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

/** Only browsers have to know whether a press target is inside another one. */
export const PressTree = ({ children }: PropsWithChildren) => children;

export const usePressRole = (role: Role = 'button'): Role => role;

/** On phones `TouchableOpacity` ignores `role`. */
export const touchableRole = (role: Role): TouchableOpacityProps => ({
  accessibilityRole: role as AccessibilityRole,
});

/** Phones support `hitSlop`, so nothing is rendered. */
export const HitArea = (_: { slop?: number | Insets | null }) => null;

/** Style for press targets that clip their content. Phones need none. */
export const hitAreaHolder: ViewStyle = {};

/** Keeps a press on a disabled button from reaching the card around it. */
export const stopPressPropagation: ViewProps = { onStartShouldSetResponder: () => true };

/** Phones need no handlers: a keyboard can press any focused element. */
export const pressKeys = (_role: Role): Omit<PressableProps, 'disabled'> => ({});
