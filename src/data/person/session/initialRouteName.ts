import { getState } from '#/state/access';

/** The lock screen is shown first, once per launch, if a pin or biometrics are switched on. */
export const initialRouteName = (): 'LOCK' | 'MAIN_TAB' => {
  const { App, Prefs } = getState();
  return App.appLock && (Prefs.pinCode || Prefs.biometric) ? 'LOCK' : 'MAIN_TAB';
};
