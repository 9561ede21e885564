/*
 * Lays out the rial withdrawal screen, where the currency is fixed. Recommended amounts are added
 * to what the user has typed, through the same form that the footer submits.
 */
import { RecommendedAmounts } from '#/components';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { SvView } from '#/kit';
import { FormScrollView, TabScreenLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { MathLib, toPlainText } from '#/utils/mathLib';
import { toEnNumber } from '#/utils/numberUtils';
import { ConfirmModal } from './ConfirmModal';
import { RialForm } from './RialForm';
import { WithdrawFAQ } from './WithdrawFAQ';
import { WithdrawLimit } from './WithdrawLimit';
import { useWithdrawContext, WithdrawProvider } from './WithdrawProvider';
import { WithdrawScreenFooter } from './WithdrawScreenFooter';
import { WithdrawWarnings } from './WithdrawWarnings';

const WithdrawRialView = () => {
  const { getValues, setValue, selectedNetwork } = useWithdrawContext();
  // Adds to the amount instead of replacing it: an empty field counts as 0, so choosing 1000000
  // twice gives 1000000 and then 2000000. The result is stored as text, like typed input.
  const addAmount = (amount: number) => {
    const typed = toEnNumber(getValues('amount')) || 0;
    setValue('amount', toPlainText(MathLib.add(typed, amount)));
  };
  // The warnings wait for the network, which for rial is the first one loaded.
  return (
    <SvView style={[GlobalStyles.p4, GlobalStyles.gp4]}>
      <RialForm />
      <RecommendedAmounts onRecommendedSelect={addAmount} />
      {selectedNetwork ? <WithdrawWarnings /> : null}
      <WithdrawFAQ />
      <WithdrawLimit />
      <ConfirmModal />
    </SvView>
  );
};

/**
 * The currencyId becomes a form default, so it survives the reset on return.
 */
export const WithdrawRialScreen = () => (
  <TabScreenLayout withBorder withStatusBar>
    <WithdrawProvider tab="rial" currencyId={RIAL_CURRENCY_ID}>
      <FormScrollView>
        <WithdrawRialView />
      </FormScrollView>
      <WithdrawScreenFooter />
    </WithdrawProvider>
  </TabScreenLayout>
);
