import { type ComponentProps, isValidElement, type ReactNode, type Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  TouchableOpacity,
  type View,
  type ViewStyle,
} from 'react-native';
import { useIconLabel } from './iconLabels';
import { HitArea, PressTree, pressKeys, usePressRole } from './pressTree';
import { SvIcon, type SvIconProps } from './SvIcon';

export type SvPressableProps = Omit<PressableProps, 'style' | 'children'> & {
  ref?: Ref<View>;
  /** Fades while pressed. */
  touchable?: boolean;
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const PRESSED_OPACITY = 0.6;

/** The glyph of a press target that shows nothing else. */
const loneIcon = (children: ReactNode): string | undefined =>
  isValidElement<SvIconProps>(children) && children.type === SvIcon
    ? children.props.name
    : undefined;

export const SvPressable = ({
  touchable,
  activeOpacity = PRESSED_OPACITY,
  role,
  children,
  ...rest
}: SvPressableProps) => {
  const pressRole = usePressRole(role);
  const label = useIconLabel(loneIcon(children));
  const content = (
    <PressTree>
      <HitArea slop={rest.hitSlop} />
      {children}
    </PressTree>
  );
  return touchable ? (
    <TouchableOpacity
      {...({ 'aria-label': label, ...pressKeys(pressRole), ...rest } as ComponentProps<
        typeof TouchableOpacity
      >)}
      activeOpacity={activeOpacity}
      role={pressRole}
    >
      {content}
    </TouchableOpacity>
  ) : (
    <Pressable aria-label={label} {...pressKeys(pressRole)} {...rest} role={pressRole}>
      {content}
    </Pressable>
  );
};
