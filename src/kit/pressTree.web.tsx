import { createContext, type PropsWithChildren, useContext } from 'react';
import {
  type Insets,
  type PressableProps,
  type Role,
  type TouchableOpacityProps,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

const InsidePress = createContext(false);

export const PressTree = ({ children }: PropsWithChildren) => (
  <InsidePress.Provider value={true}>{children}</InsidePress.Provider>
);

/**
 * The role "button" renders a `<button>`, which must not contain another one. Inside a press target
 * "button none" is used instead: it means the same to screen readers but renders a plain element.
 */
export const usePressRole = (role: Role = 'button'): Role =>
  useContext(InsidePress) && role === 'button' ? ('button none' as Role) : role;

export const touchableRole = (role: Role): TouchableOpacityProps => ({ role });

/** Browsers have no `hitSlop`: an invisible child that extends past the edges takes the touches. */
export const HitArea = ({ slop }: { slop?: number | Insets | null }) => {
  if (!slop) return null;
  const edges =
    typeof slop === 'number' ? { top: slop, bottom: slop, left: slop, right: slop } : slop;
  return (
    <View
      style={{
        position: 'absolute',
        top: -(edges.top ?? 0),
        bottom: -(edges.bottom ?? 0),
        left: -(edges.left ?? 0),
        right: -(edges.right ?? 0),
      }}
    />
  );
};

export const hitAreaHolder: ViewStyle = { overflow: 'visible' };

export const stopPressPropagation = {
  onClick: (event: Event) => event.stopPropagation(),
} as ViewProps;

const onSpace = (act: (event: KeyboardEvent) => void) => (event: KeyboardEvent) => {
  if (event.key === ' ' && event.target === event.currentTarget) act(event);
};

const SPACE_PRESSES = {
  // The space bar would scroll the page.
  onKeyDownCapture: onSpace((event) => event.preventDefault()),
  onKeyUp: onSpace((event) => (event.currentTarget as HTMLElement).click()),
} as PressableProps;

/** Only a real `<button>` reacts to the space bar; checkboxes and tabs need these handlers. */
export const pressKeys = (role: Role): Omit<PressableProps, 'disabled'> =>
  role === 'button' ? {} : SPACE_PRESSES;
