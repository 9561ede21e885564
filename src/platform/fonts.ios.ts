/** `scripts/iosFonts.js` adds the fonts to the native iOS project. */
export const useAppFonts = (): boolean => true;
