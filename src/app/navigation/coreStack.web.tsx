import {
  createNavigatorFactory,
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import type {
  createNativeStackNavigator,
  NativeStackNavigationEventMap,
  NativeStackNavigationOptions,
  NativeStackNavigatorProps,
} from '@react-navigation/native-stack';
import { NativeStackView } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { RootStackParamList } from '#/constants/routes';
import { GlobalStyles } from '#/theme/globalStyles';

const TRANSITION_MS = 60;

/**
 * React Navigation hides covered pages with `display: none`. Their lists would lose the scroll
 * position and render all rows, so this style keeps their layout and only makes them invisible.
 */
const COVERED_PAGE = '#pages > * > [style*="display: none"]';
const COVERED_PAGE_STYLE = `${COVERED_PAGE} {
  display: flex !important; visibility: hidden; content-visibility: hidden
}`;

/** Removes the focus from a field on a covered page, because Safari would keep typing into it. */
const leaveCoveredField = () => {
  const field = document.activeElement;
  if (field instanceof HTMLElement && field.closest(COVERED_PAGE)) field.blur();
};

/** Pages below a transparent screen stay visible, but can't be used until it is closed. */
const useOutOfReachBelow = (coveringKey: string | undefined) => {
  const frame = useRef<View>(null);
  useLayoutEffect(() => {
    const stack = frame.current as unknown as HTMLElement | null;
    if (!coveringKey || !stack?.lastElementChild) return;
    const below = [...stack.lastElementChild.children].slice(0, -1) as HTMLElement[];
    const focusBefore = document.activeElement;
    for (const screen of below) screen.inert = true;
    return () => {
      for (const screen of below) screen.inert = false;
      if (focusBefore instanceof HTMLElement) focusBefore.focus({ preventScroll: true });
    };
  }, [coveringKey]);
  return frame;
};

/** The native stack, which in browsers doesn't emit `transitionEnd`. This version does. */
const BrowserStack = ({
  children,
  screenLayout,
  screenOptions,
  screenListeners,
}: NativeStackNavigatorProps) => {
  const { state, describe, descriptors, navigation, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(StackRouter, { children, screenLayout, screenOptions, screenListeners });

  const focusedKey = state.routes[state.index]?.key;
  const isTransparent =
    focusedKey && descriptors[focusedKey]?.options.presentation === 'transparentModal';
  const frame = useOutOfReachBelow(isTransparent ? focusedKey : undefined);
  useLayoutEffect(leaveCoveredField);
  const lastKey = useRef<string | undefined>(undefined);
  useEffect(() => {
    const covered = lastKey.current;
    lastKey.current = focusedKey;
    const timer = setTimeout(() => {
      const ended = (target: string, closing: boolean) =>
        navigation.emit({ type: 'transitionEnd', target, data: { closing } });
      if (covered && navigation.getState().routes.some(({ key }) => key === covered)) {
        ended(covered, true);
      }
      if (focusedKey) {
        ended(focusedKey, false);
      }
    }, TRANSITION_MS);
    return () => clearTimeout(timer);
  }, [focusedKey, navigation]);

  return render(
    <View ref={frame} id="pages" style={GlobalStyles.flex1}>
      <style>{COVERED_PAGE_STYLE}</style>
      <NativeStackView
        state={state}
        navigation={navigation}
        descriptors={descriptors}
        describe={describe}
      />
    </View>,
  );
};

export const CoreStack = createNavigatorFactory(BrowserStack)() as unknown as ReturnType<
  typeof createNativeStackNavigator<RootStackParamList>
>;
