/*
 * Wraps the screens in the providers they need and mounts the components that work beside them.
 * The language, theme and number style come from the store, so this has to be rendered inside the
 * `StoreProvider`. They result in one theme object, which goes to both the Paper components and
 * the navigation. Components without children take their place in the tree according to the
 * contexts around them: moving one out of a provider takes that context away from it.
 */
import { type PropsWithChildren, useMemo } from 'react';
import { HelpModal } from '#/components/HelpModal/HelpModal';
import { SvIcon } from '#/kit/SvIcon';
import { SheetProvider } from '#/kit/sheet/SheetPanel';
import { HelpButtonProvider } from '#/layouts/helpButton';
import { WebSessionGuard } from '#/layouts/WebSessionGuard';
import { KeyboardProvider } from '#/platform/keyboard';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { QueryProvider } from '#/state/queryClient';
import { CombinedDarkTheme, CombinedDefaultTheme } from '#/theme/appTheme';
import { PaperProvider } from '#/theme/paper';
import { AppLoadingProvider } from './feedback/AppLoadingProvider';
import { NetInfoProvider } from './feedback/NetInfoProvider';
import { ToastProvider } from './feedback/ToastProvider';
import { BackExitProvider } from './links/BackExitProvider';
import { LinkingProvider } from './links/LinkingProvider';
import { ConfigProvider } from './providers/ConfigProvider';
import { JobsProvider } from './providers/JobsProvider';
import { NavigationProvider } from './providers/NavigationProvider';
import { FirebaseProvider } from './push/FirebaseProvider';
import { RequestProvider } from './requests/RequestProvider';
import { CodePushProvider } from './update/CodePushProvider';

/**
 * Created once outside the component, so that Paper gets the same object at each render. The cast
 * turns off the type check between `SvIcon` and Paper's own icon type.
 */
const paperSettings = { icon: SvIcon as never };

/**
 * Providers for all screens, and components that run beside the screens, such as the loading
 * overlay and the periodic requests.
 */
export const AppProvider = ({ children }: PropsWithChildren) => {
  // Each selector subscribes this component to a single value, so other changes of the store do
  // not render the whole tree again.
  const appLang = useAppSelector(PrefsSelectors.appLangSelector);
  const appTheme = useAppSelector(PrefsSelectors.appThemeSelector);
  const useEnNumber = useAppSelector(PrefsSelectors.useEnNumberSelector);
  // The themes are functions of language and number style. Without the memo, each render would
  // create a new theme object and update all readers of the theme context. `appTheme` values other
  // than "DARK" give the default theme.
  const theme = useMemo(
    () => (appTheme === 'DARK' ? CombinedDarkTheme : CombinedDefaultTheme)(appLang, useEnNumber),
    [appLang, appTheme, useEnNumber],
  );

  return (
    <QueryProvider>
      <PaperProvider theme={theme} settings={paperSettings}>
        <AppLoadingProvider />
        <KeyboardProvider statusBarTranslucent navigationBarTranslucent>
          <SheetProvider>
            <NetInfoProvider />
            <NavigationProvider theme={theme}>
              <HelpButtonProvider value={HelpModal}>{children}</HelpButtonProvider>
              <BackExitProvider />
              <RequestProvider />
              <CodePushProvider />
              <LinkingProvider />
            </NavigationProvider>
          </SheetProvider>
        </KeyboardProvider>
        <JobsProvider />
        <ConfigProvider />
        <ToastProvider />
        <FirebaseProvider />
        <WebSessionGuard />
      </PaperProvider>
    </QueryProvider>
  );
};
