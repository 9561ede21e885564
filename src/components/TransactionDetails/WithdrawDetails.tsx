/*
 * Fills the shared details layout for a withdrawal and adds the buttons for acting on it. The
 * listed withdrawal first passes through a hook, and its result feeds the rows as well as the
 * buttons. Both buttons report back through `onRefetch`, so the owner of the list can load it
 * again.
 */
import type { ReactNode } from 'react';
import { CancelWithdrawButton } from '#/components/VerifyWithdraw/CancelWithdrawButton';
import { ContinueWithdraw } from '#/components/VerifyWithdraw/ContinueWithdraw';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { useCurrentWithdraw } from '#/data/money/spotTransactions';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import type { Withdraw } from '#/models/transaction';
import { GlobalStyles } from '#/theme/globalStyles';
import { Address } from './Address';
import { ADDRESS_STYLE, DetailRow, TransactionDetails } from './TransactionDetails';

/** Wide enough for the label. On narrow screens the buttons are placed below each other. */
const BUTTON = [GlobalStyles.flexRow, { flexGrow: 1, flexBasis: 150 }];

type WithdrawDetailsProps = {
  /**
   * May be undefined: the address is then empty and there are no buttons.
   */
  withdraw?: Withdraw;
  /** Called after a confirmation or a cancellation, even if its response was lost. */
  onRefetch?: () => void;
  children?: ReactNode;
};

export const WithdrawDetails = ({
  withdraw: listed,
  onRefetch,
  children,
}: WithdrawDetailsProps) => {
  const text = useText();
  // Use this value below and not `listed`, so that the rows and the buttons agree on the same
  // state of the withdrawal.
  const withdraw = useCurrentWithdraw(listed);
  // Chooses between the labels for a card number and an address. It also turns off the forced
  // English text for card numbers.
  const isRial = withdraw?.currencyId === RIAL_CURRENCY_ID;
  // The continue button is nested in the condition for cancelling: a withdrawal that is executing
  // but can't be cancelled gets neither button. One that can be cancelled but isn't executing gets
  // the cancel button alone, which then grows to the full width.
  return (
    <TransactionDetails
      type="withdraw"
      transaction={withdraw}
      destination={
        <DetailRow
          label={text(isRial ? 'cardNumber' : 'address')}
          valueComponent={
            <Address address={withdraw?.address ?? ''} forceEn={!isRial} style={ADDRESS_STYLE} />
          }
        />
      }
    >
      {withdraw?.canBeCanceled ? (
        <SvView
          style={[GlobalStyles.w100, GlobalStyles.flexRow, GlobalStyles.gp4, { flexWrap: 'wrap' }]}
        >
          <SvView style={BUTTON}>
            <CancelWithdrawButton
              withdrawId={withdraw.id}
              onCancel={onRefetch}
              // The response was lost: these details may be outdated.
              onUnanswered={onRefetch}
            />
          </SvView>
          {withdraw.isExecuting() ? (
            <SvView style={BUTTON}>
              <ContinueWithdraw withdrawId={withdraw.id} refetch={onRefetch} />
            </SvView>
          ) : null}
        </SvView>
      ) : null}
      {children}
    </TransactionDetails>
  );
};
