/*
 * Lays out the rial deposit page. The footer lies outside the scroll view, so it doesn't scroll
 * away, but inside the provider, whose context it reads.
 */
import { FormScrollView, TabScreenLayout } from '#/layouts';
import { DepositFooter } from './DepositFooter';
import { DepositRialProvider } from './DepositRialProvider';
import { DepositRialView } from './DepositRialView';

const FOOTER_HEIGHT = 133;

export const DepositRialScreen = () => (
  <TabScreenLayout withBorder withStatusBar>
    <DepositRialProvider>
      <FormScrollView footerHeight={FOOTER_HEIGHT}>
        <DepositRialView />
      </FormScrollView>
      <DepositFooter />
    </DepositRialProvider>
  </TabScreenLayout>
);
