import { I18nManager } from 'react-native';

export const isRightToLeft = (): boolean => I18nManager.isRTL;

/** Returns true if the new direction takes effect only after a restart. */
export const setRightToLeft = (on: boolean): boolean => {
  I18nManager.allowRTL(on);
  I18nManager.forceRTL(on);
  return I18nManager.isRTL !== on;
};
