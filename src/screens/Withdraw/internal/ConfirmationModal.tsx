/*
 * Takes an internal transfer from the confirmation sheet through its codes to the transaction
 * history. The sheet shows the `order` of the provider, and confirming it calls `submit` of
 * `useOrderSteps`, which gets the request and a callback for each outcome. If that hook reports
 * that the order was asked for before, a summary with other actions replaces the plain layout.
 * Closing the sheet leaves the user on the form, while `leave` goes to the history.
 */
import { CoinAvatar, VerifyWithdrawModal } from '#/components';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvModal, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';
import { AskedBeforeSummary } from '../AskedBeforeSummary';
import { AmountRow, LtrRow, Row } from '../OrderRows';
import { useOrderSteps } from '../useOrderSteps';
import { type InternalOrder, requestInternalWithdraw } from './internalOrder';
import { useWithdrawInternalContext } from './WithdrawInternalProvider';

/**
 * Both layouts of the sheet use these rows, so the warning shows the same facts as the first
 * confirmation. The commission is a fixed 0 and is not read from the order.
 */
const InternalOrderRows = ({ order }: { order: InternalOrder }) => {
  const text = useText({ namespace: 'withdraw' });
  return (
    <SvView style={GlobalStyles.gp4}>
      <Row
        label={text('currencyName')}
        valueComponent={<CoinAvatar currency={order.currency} variant="primary" size="lg" />}
      />
      <LtrRow
        forceEn={order.infoType !== 'phone'}
        label={text('internal.destination')}
        value={order.address}
      />
      <Row label={text('internal.approach.label')} value={text('internal.approach.value')} />
      <AmountRow order={order} />
      <Row label={text('internal.commission')} value="0" />
    </SvView>
  );
};

/** The confirmation of an internal transfer, and the sheet for its codes. */
export const ConfirmationModal = () => {
  const text = useText({ namespace: 'withdraw' });
  const { navigate } = useAppNavigation();
  const { order, openConfirmation, onOpenConfirmation, onCloseConfirmation, keepForm } =
    useWithdrawInternalContext();

  // The sheet is closed first because its open flag lives in the provider and would still be set
  // if the user came back to this screen. `soughtWithdraws` stays undefined after a sent or
  // canceled order.
  const leave = (soughtWithdraws?: number[]) => {
    onCloseConfirmation();
    navigate('TRANSACTIONS_SPOT', {
      tab: 'withdraw',
      currencyVariant: 'cryptocurrency',
      soughtWithdraws,
    });
  };
  const { submit, isAskedBefore, unfinishedIds, codes } = useOrderSteps({
    order,
    request: requestInternalWithdraw,
    // The sheet has closed when the user confirmed, so it has to open again for the warning.
    onAskedBefore: onOpenConfirmation,
    onSent: () => {
      AppUtils.showSnackbar({ variant: 'success', messageKey: 'messages.withdrawSuccess' });
      leave();
    },
    // Wrapped in a function, so that no argument of the callback can end up as `soughtWithdraws`.
    onCanceled: () => leave(),
  });
  // Stays below the hooks, which have to run on every render. `order` is null until the user first
  // submits the form.
  if (!order) return null;

  return (
    <>
      <SvModal
        open={openConfirmation}
        title={text('internal.confirm')}
        enableDynamicSizing
        onClose={onCloseConfirmation}
      >
        {isAskedBefore ? (
          <AskedBeforeSummary
            onCancel={onCloseConfirmation}
            onConfirm={() => {
              // Has to come before `leave`, which moves the user away from the tab. The values are
              // then still there if the user returns from the history to try again.
              keepForm();
              leave(unfinishedIds());
            }}
          >
            <InternalOrderRows order={order} />
          </AskedBeforeSummary>
        ) : (
          <ConfirmModalLayout
            enableDynamicSizing
            confirmText={text('confirmButton')}
            onConfirm={submit}
            onCancel={onCloseConfirmation}
          >
            <InternalOrderRows order={order} />
          </ConfirmModalLayout>
        )}
      </SvModal>
      {codes ? <VerifyWithdrawModal {...codes} /> : null}
    </>
  );
};
