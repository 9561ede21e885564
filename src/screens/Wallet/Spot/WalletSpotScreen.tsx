/*
 * Puts the provider above the whole view, because the header, search bar and list share its state.
 */
import { TabScreenLayout } from '#/layouts';
import { WalletSpotContextProvider } from './WalletSpotContext';
import { WalletSpotView } from './WalletSpotView';

export const WalletSpotScreen = () => (
  <TabScreenLayout>
    <WalletSpotContextProvider>
      <WalletSpotView />
    </WalletSpotContextProvider>
  </TabScreenLayout>
);
