/*
 * Lays out the withdrawal screen for coins and bullion. The provider creates the form and the
 * shared state, and the form, hints, confirmation and footer below it read them from the context.
 */
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { FormScrollView, TabScreenLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { ConfirmModal } from './ConfirmModal';
import { CryptoForm } from './CryptoForm';
import { FormHints } from './FormHints';
import { Guide } from './Guide';
import { WithdrawFAQ } from './WithdrawFAQ';
import { WithdrawLimit } from './WithdrawLimit';
import { useWithdrawContext, WithdrawProvider } from './WithdrawProvider';
import { WithdrawScreenFooter } from './WithdrawScreenFooter';
import { WithdrawWarnings } from './WithdrawWarnings';

const CryptoGuide = () => {
  const text = useText({ namespace: 'withdraw' });
  const { currency, commodityCurrency } = useWithdrawContext();
  // commodityCurrency is set only for bullion, where the guide depends on the metal; other
  // currencies, and no selection, get the general guide.
  return commodityCurrency ? (
    <Guide
      guide={`commodityGuide.${commodityCurrency}`}
      title={text('commodityGuideTitle', { name: currency?.nameText() })}
    />
  ) : (
    <Guide guide="currencyGuide" />
  );
};

const WithdrawCryptoView = () => (
  <SvView style={[GlobalStyles.p4, GlobalStyles.gp4]}>
    <CryptoForm />
    <FormHints />
    <WithdrawWarnings />
    <CryptoGuide />
    <WithdrawFAQ />
    <WithdrawLimit />
    <ConfirmModal />
  </SvView>
);

/**
 * The footer sits outside the scroll view but has to stay inside the provider, since it submits
 * the same form. Without a currencyId the form starts with no currency.
 */
export const WithdrawCryptoScreen = () => (
  <TabScreenLayout withBorder withStatusBar>
    <WithdrawProvider tab="cryptocurrency">
      <FormScrollView>
        <WithdrawCryptoView />
      </FormScrollView>
      <WithdrawScreenFooter />
    </WithdrawProvider>
  </TabScreenLayout>
);
