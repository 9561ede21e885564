import { SvScrollView } from '#/kit';
import { TabScreenLayout } from '#/layouts';
import { DepositFooter } from './DepositFooter';
import { DepositRialProvider } from './DepositRialProvider';
import { DepositRialView } from './DepositRialView';

export const DepositRialScreen = () => (
  <TabScreenLayout withBorder withStatusBar>
    <DepositRialProvider>
      <SvScrollView fullscreen bounces={false} keyboardShouldPersistTaps="handled">
        <DepositRialView />
      </SvScrollView>
      <DepositFooter />
    </DepositRialProvider>
  </TabScreenLayout>
);
