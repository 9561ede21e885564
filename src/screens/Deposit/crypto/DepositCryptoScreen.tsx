/*
 * Puts the crypto deposit page into a scrolling tab layout, with the provider around the view
 * because its parts read the deposit context.
 */
import { SvScrollView } from '#/kit';
import { TabScreenLayout } from '#/layouts';
import { DepositCryptoProvider } from './DepositCryptoProvider';
import { DepositCryptoView } from './DepositCryptoView';

export const DepositCryptoScreen = () => (
  <TabScreenLayout withBorder withStatusBar>
    <SvScrollView fullscreen bounces={false}>
      <DepositCryptoProvider>
        <DepositCryptoView />
      </DepositCryptoProvider>
    </SvScrollView>
  </TabScreenLayout>
);
