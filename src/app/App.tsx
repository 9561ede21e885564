/*
 * Starts the app: loading this module prepares settings, crash reports, the reachability check and
 * the first requests, and `App` then renders the tree around the screens. The store is created
 * outside React, so the requests can be dispatched before anything is rendered and their results
 * are there for the `StoreProvider`. Where `DevPage` is defined, it takes the place of the main
 * navigation.
 */
import '#/locales/i18n';
import { StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider as StoreProvider } from 'react-redux';
import { DEFAULT_API_MAIN_API_URL_V1 } from '#/constants/env';
import { checkSettings } from '#/constants/settings';
import { resumeLimitCleanUps } from '#/data/money/limitCleanup';
import { crashReports } from '#/platform/crashReports';
import { useAppFonts } from '#/platform/fonts';
import { GestureRoot } from '#/platform/gestureRoot';
import { configureReachability } from '#/platform/network';
import { AppActions, DictionaryActions } from '#/state/dictionaryActions';
import { store } from '#/state/store';
import { initSentry } from '#/utils/crashReporting';
import { AppProvider } from './AppProvider';
import { DevPage } from './devPage';
import { InPlace } from './navigation/lazyScreen';
import { MainNavigation } from './navigation/MainNavigation';

checkSettings();
initSentry();
// Any status except 200 counts as unreachable, even if a server answered. While unreachable, the
// check repeats every 5 s instead of every 45 s, so a return is noticed sooner.
configureReachability({
  url: `${DEFAULT_API_MAIN_API_URL_V1}/ping`,
  method: 'GET',
  isReachable: (status) => status === 200,
  intervalReachableMs: 45_000,
  intervalUnreachableMs: 5_000,
  timeoutMs: 10_000,
});
// Requested before the first render, which needs the markets and the announcement banner.
void store.dispatch(DictionaryActions.getPairsAction());
void store.dispatch(AppActions.getAppBannerAction());
// Runs once per start, as this is module code and not an effect of a component.
resumeLimitCleanUps();

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** The store already contains the stored state, so nothing here has to wait for it. */
export const App = crashReports.wrap(() => {
  // Until the fonts are ready, `AppProvider` is not mounted either, so the components beside the
  // screens start only afterwards.
  const fontsReady = useAppFonts();
  return (
    <GestureRoot style={styles.fill}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <StoreProvider store={store}>
          {fontsReady && (
            <AppProvider>
              {DevPage ? (
                <>
                  <DevPage />
                  <InPlace />
                </>
              ) : (
                <MainNavigation />
              )}
            </AppProvider>
          )}
        </StoreProvider>
      </SafeAreaProvider>
    </GestureRoot>
  );
});
