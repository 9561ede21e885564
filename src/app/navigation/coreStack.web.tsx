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
import { useEffect, useRef } from 'react';
import type { RootStackParamList } from '#/constants/routes';

const TRANSITION_MS = 60;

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
    <NativeStackView
      state={state}
      navigation={navigation}
      descriptors={descriptors}
      describe={describe}
    />,
  );
};

export const CoreStack = createNavigatorFactory(BrowserStack)() as unknown as ReturnType<
  typeof createNativeStackNavigator<RootStackParamList>
>;
