/** The fonts are built into the iPhone's project: `scripts/iosFonts.js`. */
export const useAppFonts = (): boolean => true;
