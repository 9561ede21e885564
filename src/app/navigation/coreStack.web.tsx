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
 * The navigator takes covered pages out of the layout. There a list would lose its place and draw all
 * its rows, so they keep their sizes, as on phones, and can only not be seen or reached.
 */
const COVERED_PAGE = '#pages > * > [style*="display: none"]';
const COVERED_PAGE_STYLE = `${COVERED_PAGE} {
  display: flex !important; visibility: hidden; content-visibility: hidden
}`;

/** Safari goes on writing into a field that was hidden with the keyboard in it, unless it is left. */
const leaveCoveredField = () => {
  const field = document.activeElement;
  if (field instanceof HTMLElement && field.closest(COVERED_PAGE)) field.blur();
};

/** What a transparent screen covers stays in sight, but out of reach, as it is under a sheet. */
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

/** The native stack, which in browsers never says that a transition has ended: this one does. */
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
