/*
 * Wraps the wallet view in its context provider, which the view needs to read funds.
 */
import { TabScreenLayout } from '#/layouts';
import { WalletContextProvider } from './WalletContext';
import { WalletView } from './WalletView';

export const WalletScreen = () => (
  <TabScreenLayout>
    <WalletContextProvider>
      <WalletView />
    </WalletContextProvider>
  </TabScreenLayout>
);
