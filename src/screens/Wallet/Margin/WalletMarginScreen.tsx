/*
 * Places the margin wallet in the tab layout, with the provider around the view that reads it.
 */
import { TabScreenLayout } from '#/layouts';
import { WalletMarginProvider } from './WalletMarginContext';
import { WalletMarginView } from './WalletMarginView';

export const WalletMarginScreen = () => (
  <TabScreenLayout bgColor="background">
    <WalletMarginProvider>
      <WalletMarginView />
    </WalletMarginProvider>
  </TabScreenLayout>
);
