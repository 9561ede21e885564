import { Linking } from 'react-native';
import { host } from './host';

const PAGE = 'bazaar://details';

/** Talks to the store app itself. Without it the store's web page is opened instead. */
export const PackageOpenerModule = {
  open: (_store: string, packageId: string, _webRoot: string): Promise<void> =>
    Linking.openURL(`${PAGE}?id=${packageId}`),
  update: (_store: string, packageId: string): Promise<void> =>
    Linking.openURL(`${PAGE}/modal?id=${packageId}`),
  /** Android only tells of apps that the project names, and ours are named by its native side. */
  exists: async (_store: string): Promise<boolean> => host !== null && Linking.canOpenURL(PAGE),
};
