/*
 * Lets the user move money between two accounts: pick the accounts, the currency and an amount,
 * then confirm. The fields hold no state of their own. Each is bound by name to the form taken
 * from `useTransferModalContext`, which also supplies the limit, the permission and the submit
 * handler, so these components must be rendered below its provider. `transferNotAllowed` disables
 * the currency, the amount and the confirm button together, and turns the hint into an error.
 */
import { Controller } from 'react-hook-form';
import { useText } from '#/data/ui/useText';
import { SvCurrencyNativeTextInput, SvHint, SvTextButton, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import type { TextKey } from '#/locales';
import { GlobalStyles } from '#/theme/globalStyles';
import { AccountSwitcher } from './AccountSwitcher';
import { CurrencyIdSelector } from './CurrencyIdSelector';
import { Info } from './Info';
import { useTransferModalContext } from './TransferModalContext';

/**
 * The label in the title slot doubles as a button: pressing it calls `onMaxTransfer` from the
 * context, so the limit and the code that fills it in stay in one place.
 */
const AmountInput = () => {
  const text = useText({ namespace: 'margin' });
  const { control, currency, maxTransfer, transferNotAllowed, onMaxTransfer } =
    useTransferModalContext();
  // With a limit of 0 there is nothing to enter, so the field and its button are disabled even if
  // the transfer itself is allowed.
  const disabled = transferNotAllowed || maxTransfer === 0;
  // The form keeps the amount as text, so the rule converts it before comparing: with a
  // `maxTransfer` of 50, "50" passes and "50.1" fails. The rule returns the end of a text key, not
  // a readable message. `helperText` completes it to `messages.notEnoughFunds` and looks it up in
  // the common texts, so a new rule needs a key there too.
  return (
    <Controller
      control={control}
      name="amount"
      rules={{ validate: (amount) => Number(amount) <= maxTransfer || 'notEnoughFunds' }}
      render={({ field, fieldState: { error } }) => (
        <SvCurrencyNativeTextInput
          size="md"
          center={false}
          showLabel
          showPlaceholder={false}
          noActions
          label={text('wallet.transfer.value')}
          titleEndSlot={
            <SvTextButton
              variant="textMain"
              label={text('wallet.transfer.available')}
              disabled={disabled}
              onPress={onMaxTransfer}
            />
          }
          precision={currency.precision}
          endText={currency.symbol.toUpperCase()}
          disabled={disabled}
          error={Boolean(error)}
          helperText={
            error?.message &&
            text(`messages.${error.message}` as TextKey<'common'>, { isCommon: true })
          }
          value={field.value}
          onChange={field.onChange}
          onBlur={field.onBlur}
        />
      )}
    />
  );
};

/**
 * A hint is shown in both cases: the reason for the block, or else the notice about automatic
 * repayment.
 */
const Hint = ({ notAllowed }: { notAllowed: boolean }) => {
  const text = useText({ namespace: 'margin' });
  return (
    <SvHint variant={notAllowed ? 'error' : 'warning'}>
      {text(notAllowed ? 'wallet.transfer.notAllowed' : 'wallet.transfer.autoRepay')}
    </SvHint>
  );
};

/**
 * `AccountSwitcher` gets no `disabled`, so the accounts can still be changed while a transfer
 * isn't allowed.
 */
export const TransferModalForm = () => {
  const text = useText({ namespace: 'wallet' });
  // `handleSubmit` checks the rules of all fields first and calls `onSubmit` only if they pass.
  // `watch` renders the form again when the accounts change, which gives the currency selector the
  // new source account.
  const { control, watch, handleSubmit, transferNotAllowed, onSubmit } = useTransferModalContext();
  return (
    <ConfirmModalLayout
      enableDynamicSizing
      confirmText={text('detailsTable.transfer')}
      confirmDisable={transferNotAllowed}
      onConfirm={handleSubmit(onSubmit)}
    >
      <SvView style={GlobalStyles.gp4}>
        <Controller
          control={control}
          name="accounts"
          render={({ field }) => <AccountSwitcher value={field.value} onChange={field.onChange} />}
        />
        <Controller
          control={control}
          name="currencyId"
          rules={{ required: true }}
          render={({ field }) => (
            <CurrencyIdSelector
              value={field.value}
              disabled={transferNotAllowed}
              assetsAccount={watch('accounts').sourceAccount}
              onChange={field.onChange}
            />
          )}
        />
        <AmountInput />
        <Info />
        <Hint notAllowed={transferNotAllowed} />
      </SvView>
    </ConfirmModalLayout>
  );
};
