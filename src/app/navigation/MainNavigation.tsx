/*
 * Builds the root navigator of the app from the records in `ROUTES`. Each record becomes a screen,
 * with the shared defaults for whatever it leaves out, and with its own header inside an error
 * boundary if it has one. `PressGuard` lies around the whole stack, so it covers the headers as
 * well as the pages.
 */
import type {
  NativeStackHeaderProps,
  NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useMemo } from 'react';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { ScreenBoundary, screenWithErrorBoundary } from '#/layouts/ScreenBoundary';
import { SvAppbar } from '#/layouts/SvAppbar';
import { useRNLoad } from '../start/useRNLoad';
import { CoreStack } from './coreStack';
import { hasModal } from './modalPages';
import { PressGuard } from './PressGuard';
import { ROUTES, type RouteRecord } from './routes';
import { useSystemBars } from './useSystemBars';

export const generateHeader = (props: NativeStackHeaderProps) => {
  // Only this page and those below it count. In MAIN_TAB, ORDERS_ID, SUPPORT the header of SUPPORT
  // is on a modal, but that of MAIN_TAB isn't.
  const { routes } = props.navigation.getState();
  const place = routes.findIndex(({ key }) => key === props.route.key);
  return <SvAppbar {...props} isIosModal={hasModal(routes.slice(0, place + 1))} />;
};

type HeaderBuilder = NonNullable<RouteRecord['header']>;

/**
 * Has to be a component: `build` then runs inside the boundary, which can't catch what is thrown
 * while its own element is created.
 */
const BuiltHeader = ({ build, ...props }: NativeStackHeaderProps & { build: HeaderBuilder }) =>
  build(props);

/** If a header fails to render, the default one is shown, so that the user can go back. */
const boundedHeader = (build: HeaderBuilder) => (props: NativeStackHeaderProps) => (
  <ScreenBoundary fallback={generateHeader(props)}>
    <BuiltHeader {...props} build={build} />
  </ScreenBoundary>
);

export const MainNavigation = () => {
  const { colors } = useAppTheme();
  const { mainTabLoaded } = useRNLoad();
  useSystemBars();

  // Stays the same object until the colors change.
  const defaults = useMemo<NativeStackNavigationOptions>(
    () => ({
      header: generateHeader,
      orientation: 'portrait',
      contentStyle: { backgroundColor: colors.background },
    }),
    [colors],
  );

  return (
    <PressGuard>
      <CoreStack.Navigator screenOptions={defaults} screenLayout={screenWithErrorBoundary}>
        {ROUTES.map(({ name, component, header, options, initialParams }) => (
          <CoreStack.Screen
            key={name}
            name={name}
            component={component}
            options={header ? { ...options, header: boundedHeader(header) } : options}
            initialParams={initialParams as undefined}
            listeners={name === 'MAIN_TAB' ? { transitionEnd: mainTabLoaded } : undefined}
          />
        ))}
      </CoreStack.Navigator>
    </PressGuard>
  );
};
