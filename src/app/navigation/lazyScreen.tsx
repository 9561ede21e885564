import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { type ComponentType, lazy, type ReactNode, Suspense } from 'react';
import { View } from 'react-native';
import { APPBAR_HEIGHT } from '#/theme/globalStyles';

// biome-ignore lint/suspicious/noExplicitAny: screens take the properties of their own route
type ScreenComponent = ComponentType<any>;
type HeaderBuilder = (props: NativeStackHeaderProps) => ReactNode;

/** A screen whose code is loaded when it is first opened. */
export const lazyScreen = <Name extends string>(
  load: () => Promise<Record<Name, ScreenComponent>>,
  name: Name,
): ScreenComponent => {
  const Screen = lazy(async () => ({ default: (await load())[name] as ScreenComponent }));
  // biome-ignore lint/correctness/noComponentHookFactories: called once a route, while its module loads
  const LazyScreen = (props: object) => (
    <Suspense fallback={null}>
      <Screen {...props} />
    </Suspense>
  );
  LazyScreen.displayName = name;
  return LazyScreen;
};

/** A header builder that lives in the module of its screen. */
export const lazyHeader = <Name extends string>(
  load: () => Promise<Record<Name, HeaderBuilder>>,
  name: Name,
): HeaderBuilder => {
  const Header = lazy(async () => {
    const build = (await load())[name];
    return { default: (props: NativeStackHeaderProps) => <>{build(props)}</> };
  });
  const spaceOfHeader = <View style={{ height: APPBAR_HEIGHT }} />;
  return (props) => (
    <Suspense fallback={spaceOfHeader}>
      <Header {...props} />
    </Suspense>
  );
};
