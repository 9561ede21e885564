/*
 * Shows the fee and received amount above the submit button, and takes a press from there to the
 * confirmation. submit decides whether the form is validated, and confirm then builds the order
 * and opens the confirmation modal, or the quiz if a whitelisted address is used for the first
 * time. Passing the quiz leads to the same modal. The modal itself is rendered elsewhere and is
 * reached through the shared context.
 */
import { pauseRecommendedAmounts } from '#/components';
import { usePreferenceFlags } from '#/data/app/preferences';
import { findUnfinished } from '#/data/money/unfinishedWithdraws';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { FooterLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { GATip } from './GATip';
import { Quiz } from './Quiz';
import { SubmitButton } from './SubmitButton';
import { useSavedAddress } from './useSavedAddress';
import { WithdrawInfoItems } from './WithdrawInfoItems';
import { useWithdrawContext } from './WithdrawProvider';
import { digestOf } from './withdrawOrder';

const TIP_TYPES = {
  rial: 'WITHDRAW_RIAL',
  crypto: 'WITHDRAW_CRYPTO',
  gold: 'WITHDRAW_GOLD',
} as const;

/** Fee and received amount, with the button for the confirmation or the missing requirement. */
export const WithdrawScreenFooter = () => {
  const text = useText({ namespace: 'withdraw' });
  const quiz = useOpenClose();
  const { preferenceFlags, setPreferenceFlags } = usePreferenceFlags('whitelist');
  const {
    watch,
    getValues,
    trigger,
    handleSubmit,
    currency,
    cryptoWithdrawType,
    commodityCurrency,
    networksLoading,
    selectedNetwork,
    fee,
    calculatedReceiveAmount,
    orderOf,
    onOpenConfirmModal,
  } = useWithdrawContext();

  const { recogniseInTime } = useSavedAddress();
  const confirm = async () => {
    // Awaited before the order is built, because orderOf takes the saved address from the form and
    // the quiz check below depends on it.
    await recogniseInTime();
    if (selectedNetwork?.hasTag && getValues('isMemoOpen')) {
      void trigger('memo');
      return;
    }
    // Reads the form again instead of using the values from handleSubmit: confirm also runs
    // without it, and the fields may have changed during the wait. On null, orderOf has already
    // shown a message.
    const order = orderOf(getValues());
    if (!order) return;
    // The quiz is needed once, until the whitelist preference is set. The order isn't kept
    // meanwhile; passQuiz builds it anew.
    if (order.savedAddress?.isWhitelisted && !preferenceFlags.whitelist) quiz.onOpen();
    else onOpenConfirmModal(order);
  };

  const submit = () => {
    // The checks in front keep orderOf from showing its error and reloading the networks at this
    // early point. Without a network, order is null and the press goes through validation, after
    // which confirm reports the problem.
    const order = currency && selectedNetwork && orderOf(getValues());
    // No validation: an earlier request for this withdrawal may already have reduced the balance.
    if (order && findUnfinished(digestOf(order)).length > 0) void confirm();
    else void handleSubmit(confirm)();
  };

  const passQuiz = async () => {
    // The modal opens only if an order can be built and the preference was saved; otherwise the
    // quiz would be due again at the next attempt.
    const order = orderOf(getValues());
    if (order && (await setPreferenceFlags(true))) onOpenConfirmModal(order);
  };

  // watch re-renders the footer as the user types, so the fee and the received amount follow the
  // input. The fee row is hidden for bullion, which gets a hint on its commission instead.
  return (
    <FooterLayout staticHeight={false} withAbsolutePosition={false}>
      <SvView style={[GlobalStyles.w100, GlobalStyles.gp3, GlobalStyles.pb4]}>
        <GATip type={TIP_TYPES[cryptoWithdrawType]} currencyName={currency?.nameText()}>
          <WithdrawInfoItems
            withdrawType={cryptoWithdrawType}
            currency={currency}
            selectedNetwork={selectedNetwork}
            fee={fee}
            amount={watch('amount')}
            receiveAmount={calculatedReceiveAmount}
            disableFee={cryptoWithdrawType === 'gold'}
            hint={
              commodityCurrency && {
                show: true,
                variant: 'info',
                message: text(`commodityCommission.${commodityCurrency}`),
              }
            }
          />
        </GATip>
        <SvView onTouchStart={pauseRecommendedAmounts}>
          <SubmitButton
            currencyId={currency?.currencyId ?? 0}
            cryptoWithdrawType={cryptoWithdrawType}
            networkIsAvailable={selectedNetwork !== null}
            networksLoading={networksLoading}
            withdrawSuspended={selectedNetwork?.withdrawSuspended}
            onSubmit={submit}
          />
        </SvView>
      </SvView>
      <Quiz
        name="whitelist"
        buttonText={text('whitelistQuizButtonText')}
        open={quiz.open}
        onClose={quiz.onClose}
        onSubmit={passQuiz}
      />
    </FooterLayout>
  );
};
