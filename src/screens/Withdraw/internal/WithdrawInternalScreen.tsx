/*
 * Lays out the tab for internal transfers. The provider encloses both the scrolled content and the
 * footer, because the inputs, the confirmation and the submit button share its form. The footer is
 * outside the scroll view, so it does not move with the content.
 */
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { FormScrollView, TabScreenLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { Guide } from '../Guide';
import { WarningRow } from '../WarningRow';
import { ConfirmationModal } from './ConfirmationModal';
import { InternalForm } from './InternalForm';
import { WithdrawInternalFooter } from './WithdrawInternalFooter';
import { WithdrawInternalProvider } from './WithdrawInternalProvider';

/**
 * Row 4 also appears in `WithdrawWarnings`, but with a different anchor.
 */
const InternalWarnings = () => {
  const text = useText({ namespace: 'withdraw' });
  return (
    <SvView style={GlobalStyles.gp1}>
      <SvText variant="body2-bold">{text('warnings.t')}</SvText>
      <WarningRow name={11} />
      <WarningRow name={12} />
      <WarningRow name={4} anchor="wd-commissions-extra" />
    </SvView>
  );
};

/**
 * The confirmation may sit among the content because it draws nothing until there is an order. It
 * has to stay inside the provider to read that order.
 */
const WithdrawInternalView = () => (
  <SvView style={[GlobalStyles.p4, GlobalStyles.gp4]}>
    <InternalForm />
    <InternalWarnings />
    <Guide guide="internalGuide" />
    <ConfirmationModal />
  </SvView>
);

/** Transfers to another user, who is identified by phone number, e-mail address or user id. */
export const WithdrawInternalScreen = () => (
  <TabScreenLayout withBorder withStatusBar>
    <WithdrawInternalProvider>
      <FormScrollView>
        <WithdrawInternalView />
      </FormScrollView>
      <WithdrawInternalFooter />
    </WithdrawInternalProvider>
  </TabScreenLayout>
);
