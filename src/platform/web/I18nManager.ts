const isRightToLeft = (): boolean => document.documentElement.dir === 'rtl';

/** Stands in for the library's own module of this name, which always answers "left to right". */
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
