const isRightToLeft = (): boolean => document.documentElement.dir === 'rtl';

/** Replaces the module of react-native-web, whose `isRTL` is always false. */
const I18nManager = {
  allowRTL: (): void => {},
  forceRTL: (): void => {},
  swapLeftAndRightInRTL: (): void => {},
  get isRTL(): boolean {
    return isRightToLeft();
  },
  doLeftAndRightSwapInRTL: false,
  getConstants: () => ({ isRTL: isRightToLeft(), doLeftAndRightSwapInRTL: false }),
};

export default I18nManager;
