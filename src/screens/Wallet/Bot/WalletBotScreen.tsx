/*
 * Places the bot wallet in the tab layout, with the provider around the view that reads it.
 */
import { TabScreenLayout } from '#/layouts';
import { WalletBotProvider } from './WalletBotContext';
import { WalletBotView } from './WalletBotView';

export const WalletBotScreen = () => (
  <TabScreenLayout>
    <WalletBotProvider>
      <WalletBotView />
    </WalletBotProvider>
  </TabScreenLayout>
);
