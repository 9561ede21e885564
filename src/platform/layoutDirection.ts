import { I18nManager } from 'react-native';

export const isRightToLeft = (): boolean => I18nManager.isRTL;

/** True when the direction only comes in with the app's next start. */
export const setRightToLeft = (on: boolean): boolean => {
  I18nManager.allowRTL(on);
  I18nManager.forceRTL(on);
  return I18nManager.isRTL !== on;
};
