/*
 * Connects the amount field of the withdrawal form to a currency input, with the available balance
 * beside the label and a helper text below. The rules are rebuilt at each render from the
 * currency, fund and network in the withdraw context, so validation follows the current selection.
 * useAmountHelp supplies the helper text as long as the field has no error.
 */
import { Controller } from 'react-hook-form';
import {
  COMMODITY_CURRENCIES,
  COMMODITY_WEIGHT_BASE,
  COMMODITY_WITHDRAW_AMOUNT,
  WITHDRAW_ERRORS,
} from '#/constants/withdraw';
import { useKYC } from '#/data/person/useKYC';
import { useText } from '#/data/ui/useText';
import { SvCurrencyNativeTextInput } from '#/kit';
import type { Currency } from '#/models/currency';
import { MathLib } from '#/utils/mathLib';
import { addComma, convertNumberToText, type Translate } from '#/utils/numberUtils';
import { isCommodityAmountValid } from '#/utils/validationUtils';
import { AvailableAmount } from './AvailableAmount';
import { useWithdrawContext } from './WithdrawProvider';
import { withdrawFee } from './withdrawFigures';
import { amountRules } from './withdrawRules';

/** Reserves the height of the helper text. */
const BLANK = ' ';

/** The helper text: rial amounts in words; for bullion the weight, or the allowed multiples. */
const useAmountHelp = () => {
  const text = useText({ namespace: 'withdraw' });
  return (amount: string, currency: Currency | null): string => {
    // The fallback to BLANK keeps the line's height when the amount gives no words, so the layout
    // doesn't jump as the user types.
    if (currency?.isRial()) return convertNumberToText(amount, text as Translate) || BLANK;
    // Ordinary coins have no helper text, and neither does a form without a currency.
    if (!currency || !COMMODITY_CURRENCIES.includes(currency.currencyId)) return BLANK;
    const { currencyId } = currency;
    // An empty amount gives Number('') = 0, which is falsy, so the user sees the text with
    // COMMODITY_WITHDRAW_AMOUNT before typing anything.
    return Number(amount) && !isCommodityAmountValid(amount, currencyId)
      ? text('commodityEqualAmount', {
          value: MathLib.div(amount, COMMODITY_WEIGHT_BASE(currencyId)),
          name: currency.nameText(),
        })
      : text('commodityWithdrawAmount', {
          value: addComma(COMMODITY_WITHDRAW_AMOUNT(currencyId)),
        });
  };
};

export const WithdrawAmountInput = () => {
  const text = useText({ namespace: 'withdraw' });
  const { transactionDisallow } = useKYC();
  const { control, currency, cryptoWithdrawType, fund, fundLoading, selectedNetwork } =
    useWithdrawContext();
  const amountHelp = useAmountHelp();
  const symbol = currency?.symbol;
  return (
    <Controller
      control={control}
      name="amount"
      rules={{
        validate: amountRules({
          currency,
          fund,
          network: selectedNetwork,
          // Passed as a function because the fee can depend on the amount, and the rules need it
          // for the very amount they check.
          feeOf: (amount) => withdrawFee(cryptoWithdrawType, amount, selectedNetwork),
        }),
      }}
      render={({ field, fieldState }) => {
        const { error } = fieldState;
        // A missing amount shows no message, just the blank line. For other errors the helper text
        // is undefined, which leaves the input with the error in fieldState.
        const isMissing = error?.type === WITHDRAW_ERRORS.REQUIRED;
        // fundLoading counts only with a currency selected, because without one the provider asks
        // for the fund of currency id 0. The balance component writes through field.onChange, the
        // same path as typing.
        return (
          <SvCurrencyNativeTextInput
            size="md"
            ltr
            center={false}
            showLabel
            showPlaceholder={false}
            noActions
            label={text('amount')}
            titleEndSlot={
              <AvailableAmount
                fund={fund}
                fundLoading={currency !== null && fundLoading}
                symbol={symbol}
                precision={currency?.precision}
                onSetAMount={field.onChange}
              />
            }
            precision={currency?.precision}
            endText={symbol?.toUpperCase()}
            disabled={cryptoWithdrawType === 'gold' && transactionDisallow.withdraw.gold}
            fieldState={fieldState}
            helperText={error ? (isMissing ? BLANK : undefined) : amountHelp(field.value, currency)}
            value={field.value}
            onChange={field.onChange}
            onBlur={field.onBlur}
          />
        );
      }}
    />
  );
};
