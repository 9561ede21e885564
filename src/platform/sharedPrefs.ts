/** The preferences of the app's former native version. They need its own native module. */
export const SharedPrefModule = {
  available: false,
  setItem: async (_key: string, _value: string): Promise<void> => {
    throw new Error('The preferences of the former native version are not available');
  },
};
