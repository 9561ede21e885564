import type { ComponentProps, ReactNode, Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  TouchableOpacity,
  type View,
  type ViewStyle,
} from 'react-native';
import { HitArea, PressTree, pressKeys, usePressRole } from './pressTree';

export type SvPressableProps = Omit<PressableProps, 'style' | 'children'> & {
  ref?: Ref<View>;
  /** Fades while pressed. */
  touchable?: boolean;
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const PRESSED_OPACITY = 0.6;

export const SvPressable = ({
  touchable,
  activeOpacity = PRESSED_OPACITY,
  role,
  children,
  ...rest
}: SvPressableProps) => {
  const pressRole = usePressRole(role);
  const content = (
    <PressTree>
      <HitArea slop={rest.hitSlop} />
      {children}
    </PressTree>
  );
  return touchable ? (
    <TouchableOpacity
      {...({ ...pressKeys(pressRole), ...rest } as ComponentProps<typeof TouchableOpacity>)}
      activeOpacity={activeOpacity}
      role={pressRole}
    >
      {content}
    </TouchableOpacity>
  ) : (
    <Pressable {...pressKeys(pressRole)} {...rest} role={pressRole}>
      {content}
    </Pressable>
  );
};
