/*
 * Lets the user add to a position's guarantee through a button that opens a sheet with an amount
 * field. AdjustMargin owns the form, the open state and the request; the components inside the
 * sheet reach the form through its context, so they work only below MoneyForm. Confirming first
 * validates the amount against the balance, then makes sure that a main account is known, and only
 * then sends the request. Acceptance refreshes the balances and positions, closes the sheet and
 * leaves the screen.
 */
import { useEffect } from 'react';
import { useController, useForm, useFormContext } from 'react-hook-form';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useFund } from '#/data/money/funds';
import { refetchMoney, useInvalidateIsolatedMarginPositions } from '#/data/requests/invalidate';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useAppNavigation } from '#/data/ui/navigation';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import {
  MoneyForm,
  SvCurrencyNativeTextInput,
  SvHint,
  SvIconButton,
  SvModal,
  SvText,
  SvTextButton,
} from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { RichText } from '#/locales/RichText';
import type { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import type { UserFund } from '#/models/userFund';
import { IsolatedMarginChapar } from '#/services/isolatedMargin/isolatedMarginChapar';
import { dispatch, getState } from '#/state/access';
import { AccountSelectors } from '#/state/account';
import { UserActions } from '#/state/userActions';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';
import { fillInBalance } from '#/utils/fillInBalance';
import { useOneAtATime } from '#/utils/secondTap';
import { DEFAULT_ADD_GUARANTEE_FORM_FIELD, ISOLATED_MARGIN_ERROR_MESSAGES } from '../constants';
import { lowFundValidation } from '../Form/positionSums';

/**
 * Derived from the default values, so the form's fields and their types are changed in the
 * constants.
 */
type AddGuaranteeForm = typeof DEFAULT_ADD_GUARANTEE_FORM_FIELD;

type AddGuaranteeAmountInputProps = {
  position: IsolatedMarginPosition;
  loading: boolean;
  balance?: UserFund;
  value: string;
  onChange: (amount: string) => void;
  /** A translation key of the `isolatedMargin` namespace. */
  fieldError?: string;
};

const AddGuaranteeAmountInput = ({
  position,
  loading,
  balance,
  value,
  onChange,
  fieldError,
}: AddGuaranteeAmountInputProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { quoteCurrency, pair } = position;
  // Pressing the balance in the title fills it in as the amount, with the precision of the quote
  // currency. The same precision applies to typing, so both ways give an amount of the same form.
  return (
    <SvCurrencyNativeTextInput
      showLabel
      showPlaceholder={false}
      noActions
      center={false}
      label={text('adjustMargin.amount')}
      titleEndSlot={
        <SvTextButton
          variant="textMain"
          disabled={loading}
          label={text('adjustMargin.fund', {
            symbol: quoteCurrency.symbol.toUpperCase(),
            value: balance?.availableStr() ?? EMPTY_STRING,
          })}
          onPress={() => fillInBalance(balance?.available, quoteCurrency.precision, onChange)}
        />
      }
      precision={quoteCurrency.precision}
      endText={pair.quoteCurrencyName()}
      error={Boolean(fieldError)}
      helperText={fieldError && text(fieldError)}
      testID="guarantee-amount"
      value={value}
      onChange={onChange}
    />
  );
};

const AddGuaranteeAmountForm = ({ position }: { position: IsolatedMarginPosition }) => {
  const { control } = useFormContext<AddGuaranteeForm>();
  const { data: fund, isLoading, refetch } = useFund(position.quoteCurrency.currencyId);
  // Turns null into undefined, which is what the optional balance prop expects.
  const balance = fund || undefined;
  // Asks for the balance again when the form appears, since a cached one may be outdated by trades
  // or transfers. The void matters: React would take a returned promise for a cleanup function.
  useEffect(() => void refetch(), [refetch]);

  const { field, fieldState } = useController({
    control,
    name: 'amount',
    rules: {
      // The amount is a string, so an empty field becomes 0 and text that is no number becomes
      // NaN; neither is above 0, and both give the REQUIRED message. While the balance is unknown
      // the result is undefined, which the form library accepts as valid, so the comparison with
      // the balance applies only once it is loaded. A returned string becomes the error message,
      // which the input translates as a key.
      validate: (amount) =>
        Number(amount) > 0
          ? balance && lowFundValidation(amount, balance.available)
          : ISOLATED_MARGIN_ERROR_MESSAGES.REQUIRED,
    },
  });
  return (
    <AddGuaranteeAmountInput
      position={position}
      loading={isLoading}
      balance={balance}
      value={field.value}
      onChange={field.onChange}
      fieldError={fieldState.error?.message}
    />
  );
};

type AdjustMarginFormProps = {
  position: IsolatedMarginPosition;
  onCancel: () => void;
  onConfirm: (values: AddGuaranteeForm) => Promise<void>;
};

/**
 * handleSubmit calls onConfirm only if the validation passes; otherwise the error appears at the
 * field. Confirming does not close the sheet by itself, so that it stays open for a failed
 * validation or request, and AdjustMargin closes it when the outcome allows.
 */
const AdjustMarginForm = ({ position, onCancel, onConfirm }: AdjustMarginFormProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { handleSubmit } = useFormContext<AddGuaranteeForm>();
  return (
    <ConfirmModalLayout
      enableDynamicSizing
      closeOnConfirm={false}
      confirmFocus
      contentStyle={GlobalStyles.gp4}
      confirmText={text('adjustMargin.confirm')}
      onCancel={onCancel}
      onConfirm={handleSubmit(onConfirm)}
    >
      <AddGuaranteeAmountForm position={position} />
      <SvHint variant="warning">
        <SvText variant="body2-regular">
          <RichText
            ns="isolatedMargin"
            i18nKey="adjustMargin.hint"
            components={[<SvText key="end" variant="body2-bold" />]}
          />
        </SvText>
      </SvHint>
    </ConfirmModalLayout>
  );
};

/** Adds to the guarantee of a position, from the spot wallet. */
export const AdjustMargin = ({ position }: { position: IsolatedMarginPosition }) => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { goBack } = useAppNavigation();
  const { open, onOpen, onClose } = useOpenClose();
  // The form lives here and not inside the sheet, so the entered amount does not depend on the
  // sheet's content staying mounted.
  const form = useForm({
    defaultValues: DEFAULT_ADD_GUARANTEE_FORM_FIELD,
    mode: 'onSubmit',
    shouldFocusError: false,
  });
  const { invalidateKey: refreshPositions } = useInvalidateIsolatedMarginPositions();
  const { currencyId } = position.quoteCurrency;

  const { onSendPostRequest } = usePostRequest({
    service: IsolatedMarginChapar.addGuarantee,
    successMessage: 'messages.transferSuccessfully',
    // Both refreshes are started without waiting for them, so the sheet closes and the screen is
    // left at once.
    onAccepted: () => {
      void refetchMoney();
      refreshPositions();
      onClose();
      goBack();
    },
  });

  const submit = useOneAtATime(async ({ amount }: AddGuaranteeForm) => {
    // A function rather than a value, because the state must be read again after the accounts were
    // fetched. A constant would still hold the answer from before the fetch.
    const hasAccount = () => Boolean(AccountSelectors.mainAccountIdSelector(getState()));
    if (!hasAccount()) await dispatch(UserActions.getAccountsAction());
    // The fetch may not have brought a main account. The user is then told so, and the sheet stays
    // open with the amount in place.
    if (!hasAccount()) {
      AppUtils.showSnackbar({
        variant: 'warning',
        nsKey: 'ISOLATED_MARGIN',
        messageKey: 'adjustMargin.noAccount',
      });
      return;
    }
    // The field holds text but the request takes a number, so '250.5' is sent as 250.5. The
    // validation has already rejected what does not convert to a number above 0.
    const request = { id: position.botId, amount: Number(amount), currencyId };
    const { mayBeDone } = await onSendPostRequest(request);
    // The outcome is unknown, but the guarantee on the screen behind the sheet shows it.
    if (mayBeDone) onClose();
  });

  return (
    <MoneyForm {...form}>
      <SvIconButton
        icon="add_circle_Fill"
        size={16}
        iconColor="main2"
        aria-label={text('adjustMargin.title')}
        testID="add-guarantee"
        hitSlop={10}
        onPress={onOpen}
      />
      <SvModal enableDynamicSizing title={text('adjustMargin.title')} open={open} onClose={onClose}>
        <AdjustMarginForm position={position} onCancel={onClose} onConfirm={submit} />
      </SvModal>
    </MoneyForm>
  );
};
