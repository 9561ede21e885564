/*
 * Puts the bot creation view inside the provider that holds its form and state, within a bordered
 * tab layout.
 */
import { TabScreenLayout } from '#/layouts';
import { BotCreateSpotGridView } from './BotCreateSpotGridView';
import { BotSpotGridCreateProvider } from './BotSpotGridCreateProvider';

export const BotCreateScreen = () => (
  <TabScreenLayout withBorder withStatusBar>
    <BotSpotGridCreateProvider>
      <BotCreateSpotGridView />
    </BotSpotGridCreateProvider>
  </TabScreenLayout>
);
