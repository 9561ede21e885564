/*
 * Hooks through which components read a preference and change it. The simple ones come from two
 * factories that pair a selector of the app's state with an action. Those for theme and language
 * also act on the device, one keeps its value in local storage, and the last sends flags to the
 * server. Except for that last one, they return `pref` and `togglePref`, so a settings row can
 * treat them alike.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import i18n, { loadTexts } from '#/locales/i18n';
import { restartApp } from '#/platform/appControl';
import { osName } from '#/platform/appInfo';
import { afterInteractions, afterNextFrame } from '#/platform/scheduler';
import type { PreferenceFlagKey } from '#/services/user/types';
import { UserChapar } from '#/services/user/userChapar';
import { CacheSelectors } from '#/state/cache';
import { CacheActions } from '#/state/cacheActions';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { PrefsSelectors, PrefsSlice } from '#/state/prefs';
import type { RootState } from '#/state/rootReducer';
import { DeviceFunction } from '#/utils/deviceFunction';
import { usePostRequest } from '../requests/usePostRequest';
import { useAppTheme } from '../ui/useAppTheme';
import { useLocalStorage } from './recents';

/** Creates a hook for a boolean preference that its action toggles. */
const toggle = (selector: (state: RootState) => boolean, action: () => { type: string }) => () => {
  // Hooks are called only inside the returned function, so the factory itself can run while the
  // module loads.
  const dispatch = useAppDispatch();
  return {
    pref: useAppSelector(selector),
    togglePref: () => {
      dispatch(action());
    },
  };
};

export const useUseEnNumberPrefs = toggle(
  PrefsSelectors.useEnNumberSelector,
  PrefsSlice.toggleUseEnNumber,
);
export const useHideFundsPrefs = toggle(
  PrefsSelectors.privacyModeSelector,
  PrefsSlice.togglePrivacyMode,
);
export const usePinCodePrefs = toggle(PrefsSelectors.pinCodeSelector, PrefsSlice.togglePinCode);
export const useBiometricPrefs = toggle(
  PrefsSelectors.biometricSelector,
  PrefsSlice.toggleBiometric,
);
export const useToggleShowDebtsPrefs = toggle(
  PrefsSelectors.walletShowDebtsSelector,
  PrefsSlice.toggleWalletShowDebts,
);
export const useHapticFeedbackPrefs = toggle(
  PrefsSelectors.hapticFeedbackSelector,
  PrefsSlice.toggleHapticFeedback,
);

/**
 * Creates a hook for a preference whose action takes a value: the new one, or the entry to toggle.
 */
const change =
  <Pref, Value>(
    selector: (state: RootState) => Pref,
    action: (value: Value) => { type: string; payload: Value },
  ) =>
  () => {
    const dispatch = useAppDispatch();
    return {
      pref: useAppSelector(selector),
      togglePref: (value: Value) => {
        dispatch(action(value));
      },
    };
  };

export const useDefaultTabPrefs = change(
  PrefsSelectors.currentTabSelector,
  PrefsSlice.setDefaultTab,
);
export const useDefaultChartPrefs = change(
  PrefsSelectors.currentChartSelector,
  PrefsSlice.setDefaultChart,
);
export const useOrderConfirmationPrefs = change(
  PrefsSelectors.orderConfirmationSelector,
  PrefsSlice.toggleOrderConfirmation,
);
export const useOrderCancelationPrefs = change(
  PrefsSelectors.orderCancelationSelector,
  PrefsSlice.toggleOrderCancelation,
);

export const useAppThemePrefs = () => {
  const dispatch = useAppDispatch();
  const { colors, appTheme: pref } = useAppTheme();
  const { surface } = colors;

  // Each mounted component with this hook sets the bar, first on mount and again when the
  // preference or the surface colour changes.
  useEffect(() => {
    if (osName !== 'android') return;
    // The style names the colour of the bar's content, not of its background, so the light theme
    // takes the dark one. Every other value of `pref` gets light content.
    const style = pref === 'LIGHT' ? 'dark-content' : 'light-content';
    DeviceFunction.changeStatusBarColor(surface, style);
  }, [pref, surface]);

  return {
    pref,
    isDark: pref === 'DARK',
    // The dispatch is deferred, so `pref` still has its old value right after this call.
    togglePref: () => {
      afterNextFrame(() => dispatch(PrefsSlice.toggleAppTheme()));
    },
  };
};

/**
 * In milliseconds, counted from when the layout direction has been set.
 */
const RESTART_DELAY = 100;

/**
 * Changing the language restarts the app: only that applies the layout direction everywhere. Leaving
 * the page while the texts are loading cancels the change.
 */
export const useAppLangPrefs = () => {
  const dispatch = useAppDispatch();
  const pref = useAppSelector(PrefsSelectors.appLangSelector);
  const { isFocused } = useNavigation();

  const togglePref = () => {
    afterInteractions(async () => {
      const language = pref === 'EN' ? 'FA' : 'EN';
      // If this returns nothing to wait for, the focus check below is skipped as well.
      const loading = loadTexts(language, isFocused);
      // A failed load counts as false and stops here, just like a page that has lost focus. The
      // preference is dispatched only after this line, so it keeps the old language in both cases.
      if (loading && !(await loading.then(isFocused, () => false))) return;
      dispatch(PrefsSlice.changeAppLang(language));
      // Awaited, so that the layout direction and the restart follow only when the texts have been
      // switched.
      await i18n.changeLanguage(language);
      DeviceFunction.setDeviceLayoutDirection(language);
      setTimeout(restartApp, RESTART_DELAY);
    });
  };
  return { pref, togglePref };
};

/** For the cross-margin wallet only: the spot wallet has its own preference. */
export const useToggleSmallFundsPrefs = () => {
  // `true` applies until a value is stored. A stored `false` is respected, because only a missing
  // or unreadable record falls back.
  const [pref, setPref] = useLocalStorage('pref.hideSmallFund', true);
  return { pref, togglePref: () => setPref(!pref) };
};

/**
 * Flags that the server stores for the user, such as accepted disclaimers and dismissed notices.
 */
export const usePreferenceFlags = (key: PreferenceFlagKey) => {
  const dispatch = useAppDispatch();
  const { onSendPostRequest } = usePostRequest({
    service: UserChapar.setPreferenceFlagsService,
    // The action is not awaited, so the promise of `setPreferenceFlags` may resolve before the
    // selector shows the new value.
    onSuccess: () => {
      void dispatch(CacheActions.getPreferenceFlagsAction.afterChange());
    },
  });

  // The flags are not narrowed to `key`, which only decides the flag that is written.
  return {
    preferenceFlags: useAppSelector(CacheSelectors.preferenceFlags),
    setPreferenceFlags: async (value: boolean): Promise<boolean> =>
      (await onSendPostRequest({ key, value })).success,
  };
};
