const missing = (): Promise<never> =>
  Promise.reject(new Error('Talking to the app store needs a native module that is not available'));

/** Talks to the store app itself. Without it the store's web page is opened instead. */
export const PackageOpenerModule = {
  available: false,
  open: (_store: string, _packageId: string, _webRoot: string): Promise<void> => missing(),
  update: (_store: string, _packageId: string): Promise<void> => missing(),
  exists: async (_store: string): Promise<boolean> => false,
};
