import {
  type ComponentProps,
  createContext,
  isValidElement,
  type ReactNode,
  type Ref,
  use,
} from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  TouchableOpacity,
  type View,
  type ViewStyle,
} from 'react-native';
import { useIconLabel } from './iconLabels';
import { HitArea, PressTree, pressKeys, touchableRole, usePressRole } from './pressTree';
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

/**
 * True inside a row that is a single control for keyboards and screen readers. Pressable elements
 * in it react to touch only.
 */
export const PartOfControl = createContext(false);

const UNHEARD: PressableProps = {
  role: 'none',
  'aria-hidden': true,
  importantForAccessibility: 'no-hide-descendants',
  accessible: false,
  focusable: false,
  tabIndex: -1,
};

/** Name of the icon if it is the only child: the accessible label is derived from it. */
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
  const ownRole = usePressRole(role);
  const label = useIconLabel(loneIcon(children));
  const part = use(PartOfControl) ? UNHEARD : undefined;
  const pressRole = part?.role ?? ownRole;
  const content = (
    <PressTree>
      <HitArea slop={rest.hitSlop} />
      {children}
    </PressTree>
  );
  return touchable ? (
    <TouchableOpacity
      {...({ 'aria-label': label, ...pressKeys(pressRole), ...rest, ...part } as ComponentProps<
        typeof TouchableOpacity
      >)}
      {...touchableRole(pressRole)}
      activeOpacity={activeOpacity}
    >
      {content}
    </TouchableOpacity>
  ) : (
    <Pressable aria-label={label} {...pressKeys(pressRole)} {...rest} {...part} role={pressRole}>
      {content}
    </Pressable>
  );
};
