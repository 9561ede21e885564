import { FormScrollView, TabScreenLayout } from '#/layouts';
import { DepositFooter } from './DepositFooter';
import { DepositRialProvider } from './DepositRialProvider';
import { DepositRialView } from './DepositRialView';

export const DepositRialScreen = () => (
  <TabScreenLayout withBorder withStatusBar>
    <DepositRialProvider>
      <FormScrollView>
        <DepositRialView />
      </FormScrollView>
      <DepositFooter />
    </DepositRialProvider>
  </TabScreenLayout>
);
