import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { type ComponentType, lazy, type ReactNode, Suspense, useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';
import { TabLazyPlaceholder } from '#/layouts/TabLazyPlaceholder';
import { hideBootSplash } from '#/platform/bootSplash';
import { afterInteractions } from '#/platform/scheduler';
import { APPBAR_HEIGHT, GlobalStyles } from '#/theme/globalStyles';
import { loadPatiently } from '#/utils/loadPatiently';

// biome-ignore lint/suspicious/noExplicitAny: screens take the properties of their own route
type ScreenComponent = ComponentType<any>;
type HeaderBuilder = (props: NativeStackHeaderProps) => ReactNode;

/** Code that comes at once must not make the screen flicker. */
const comingLate: CSSAnimationProperties = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: '200ms',
  animationDelay: '400ms',
  animationFillMode: 'both',
};

const placeholder = (
  <Animated.View style={[GlobalStyles.flex1, comingLate]}>
    <TabLazyPlaceholder />
  </Animated.View>
);

/** Screens that somebody is likely to open next. */
const nextScreens = new Set<() => void>();

/** The first screen that is in place takes the boot splash away, and the next ones are fetched. */
export const InPlace = () => {
  useEffect(() => {
    hideBootSplash();
    for (const fetchScreen of nextScreens) void afterInteractions(fetchScreen);
    nextScreens.clear();
  }, []);
  return null;
};

/** A screen whose code is loaded once the first screen stands, or when opened. */
export const lazyScreen = <Name extends string>(
  load: () => Promise<Record<Name, ScreenComponent>>,
  name: Name,
  when: 'next' | 'whenOpened' = 'whenOpened',
): ScreenComponent => {
  let loaded: ScreenComponent | undefined;
  const fetchScreen = async () => {
    loaded ??= (await loadPatiently(load))[name] as ScreenComponent;
    return { default: loaded };
  };
  const Screen = lazy(fetchScreen);
  if (when === 'next') nextScreens.add(() => void fetchScreen());

  // biome-ignore lint/correctness/noComponentHookFactories: called once a route, while its module loads
  const LazyScreen = (props: object) => {
    // Once shown, the placeholder stays for 300 ms, so code that is there already must not wait.
    const [Shown] = useState(() => loaded ?? Screen);
    return (
      <Suspense fallback={placeholder}>
        <Shown {...props} />
        <InPlace />
      </Suspense>
    );
  };
  LazyScreen.displayName = name;
  return LazyScreen;
};

/** A header builder that lives in the module of its screen. */
export const lazyHeader = <Name extends string>(
  load: () => Promise<Record<Name, HeaderBuilder>>,
  name: Name,
): HeaderBuilder => {
  const Header = lazy(async () => {
    const build = (await loadPatiently(load))[name];
    return { default: (props: NativeStackHeaderProps) => <>{build(props)}</> };
  });
  const spaceOfHeader = <View style={{ height: APPBAR_HEIGHT }} />;
  return (props) => (
    <Suspense fallback={spaceOfHeader}>
      <Header {...props} />
    </Suspense>
  );
};
