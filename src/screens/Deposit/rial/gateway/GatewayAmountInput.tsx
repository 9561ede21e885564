/*
 * Binds the form's amount field to the currency input and uses the line below it for two purposes:
 * the error of a missing amount, or the amount in words.
 */
import type { ControllerFieldState, ControllerRenderProps } from 'react-hook-form';
import { useText } from '#/data/ui/useText';
import { SvCurrencyNativeTextInput } from '#/kit';
import type { TextKey } from '#/locales';
import type { Currency } from '#/models/currency';
import { convertNumberToText, type Translate } from '#/utils/numberUtils';
import type { RialGatewayDepositForm } from '../RialGatewayDepositFormProvider';

type GatewayAmountInputProps = ControllerRenderProps<RialGatewayDepositForm, 'amount'> & {
  label: string;
  currency: Currency;
  fieldState: ControllerFieldState;
};

/** Also shows the amount in words, so that the user notices an extra zero. */
export const GatewayAmountInput = ({
  label,
  currency,
  fieldState: { error },
  value,
  ...field
}: GatewayAmountInputProps) => {
  const text = useText({ namespace: 'errors' });
  // A single space takes the place of the words while the field is empty. Errors for the minimum
  // and maximum leave the words in place and only mark the field, since the surrounding view
  // explains them in its own hints.
  const inWords = value ? convertNumberToText(value, text as Translate) : ' ';
  return (
    <SvCurrencyNativeTextInput
      {...field}
      size="md"
      center={false}
      showLabel
      showPlaceholder={false}
      noActions
      label={label}
      precision={currency.precision ?? 0}
      endText={currency.nameText()}
      value={value}
      error={Boolean(error)}
      helperText={error?.type === 'required' ? text(error.message as TextKey<'errors'>) : inWords}
    />
  );
};
