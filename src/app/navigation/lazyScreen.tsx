import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { type ComponentType, type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';
import { createLazyModule, type LazyModule, useLazyModule } from '#/data/ui/lazyModule';
import { TabLazyPlaceholder } from '#/layouts/TabLazyPlaceholder';
import { restartApp } from '#/platform/appControl';
import { hideBootSplash } from '#/platform/bootSplash';
import { afterInteractions } from '#/platform/scheduler';
import { SVCodePushModule } from '#/platform/updateModule';
import { APPBAR_HEIGHT, GlobalStyles } from '#/theme/globalStyles';

// biome-ignore lint/suspicious/noExplicitAny: each screen has the props of its own route
type ScreenComponent = ComponentType<any>;
type HeaderBuilder = (props: NativeStackHeaderProps) => ReactNode;

/** The placeholder appears with a delay, so that it doesn't flicker if the code loads quickly. */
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

/** Functions that load the screens that the user is likely to open next. */
const nextScreens = new Set<() => void>();

/** Hides the splash screen once the first screen is displayed, and loads the next ones. */
export const InPlace = () => {
  useEffect(() => {
    hideBootSplash();
    for (const fetchScreen of nextScreens) void afterInteractions(fetchScreen);
    nextScreens.clear();
    // Cancelled if the page fails right after its first render, since this component then unmounts.
    return afterInteractions(SVCodePushModule.reportStart);
  }, []);
  return null;
};

/**
 * A screen whose code is loaded when it is opened, or with `next` after the first screen is
 * displayed.
 */
export const lazyScreen = <Name extends string>(
  load: () => Promise<Record<Name, ScreenComponent>>,
  name: Name,
  when: 'next' | 'whenOpened' = 'whenOpened',
): ScreenComponent => {
  const screen = createLazyModule<ScreenComponent>(async () => (await load())[name], restartApp);
  if (when === 'next') nextScreens.add(() => void screen.fetch());

  // biome-ignore lint/correctness/noComponentHookFactories: called once per route, on module load
  const LazyScreen = (props: object) => {
    const Screen = useLazyModule(screen);
    if (!Screen) return placeholder;
    return (
      <>
        <Screen {...props} />
        <InPlace />
      </>
    );
  };
  LazyScreen.displayName = name;
  return LazyScreen;
};

type LazyHeaderProps = NativeStackHeaderProps & { header: LazyModule<HeaderBuilder> };

const LazyHeader = ({ header, ...props }: LazyHeaderProps) => {
  const build = useLazyModule(header);
  return build ? build(props) : <View style={{ height: APPBAR_HEIGHT }} />;
};

/** A header whose code is in the module of its screen. */
export const lazyHeader = <Name extends string>(
  load: () => Promise<Record<Name, HeaderBuilder>>,
  name: Name,
): HeaderBuilder => {
  const header = createLazyModule<HeaderBuilder>(async () => (await load())[name], restartApp);
  return (props) => <LazyHeader {...props} header={header} />;
};
