import { getState } from '#/state/access';

/** The lock stands before the main tabs once a launch. */
export const initialRouteName = (): 'LOCK' | 'MAIN_TAB' => {
  const { App, Prefs } = getState();
  return App.appLock && (Prefs.pinCode || Prefs.biometric) ? 'LOCK' : 'MAIN_TAB';
};
