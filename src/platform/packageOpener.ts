import { Linking } from 'react-native';
import { host } from './host';

const PAGE = 'bazaar://details';

/**
 * Opens this app's page in the store's app. If that is missing, callers open the store's website.
 */
export const PackageOpenerModule = {
  open: (_store: string, packageId: string, _webRoot: string): Promise<void> =>
    Linking.openURL(`${PAGE}?id=${packageId}`),
  update: (_store: string, packageId: string): Promise<void> =>
    Linking.openURL(`${PAGE}/modal?id=${packageId}`),
  /**
   * Android reports only apps that are listed in the manifest; `modules/host` adds the store there.
   */
  exists: async (_store: string): Promise<boolean> => host !== null && Linking.canOpenURL(PAGE),
};
