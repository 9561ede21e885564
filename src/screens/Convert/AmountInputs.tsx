/*
 * Connects the paid and the received amount to the convert form and attaches their rules. Each
 * rule gets a translation key from a check in `convertRules` and returns the translated message,
 * or the empty result if nothing is wrong. The value and the error then go to CurrencyInput, which
 * gets no change handler from here.
 */
import { type Control, useController } from 'react-hook-form';
import { useText } from '#/data/ui/useText';
import { addComma } from '#/utils/numberUtils';
import type { ConvertType } from './ConvertProvider';
import { CurrencyInput } from './CurrencyInput';
import type { ConvertForm, CurrencyAmountValue } from './convertForm';
import {
  CONVERT_ERRORS,
  type MaxLimit,
  maxAmountBaseOnFundValidation,
  maxAmountPerConvertValidation,
  maxAmountPerDayValidation,
  requiredAmountValidation,
} from './convertRules';

type BaseInputProps = {
  control: Control<ConvertForm>;
  /**
   * May be undefined, and is passed to the fund check as it is, so that check has to cope with an
   * unknown balance.
   */
  availableFund?: number;
  baseMaxLimit: MaxLimit;
  baseSymbol: string;
  convertType: ConvertType;
};

/** The currency and the amount that the user pays. */
export const BaseInput = ({
  control,
  availableFund,
  baseMaxLimit,
  baseSymbol,
  convertType,
}: BaseInputProps) => {
  const text = useText({ namespace: 'convert' });

  // Builds the message for both limits, or returns the key itself if there is none. The symbol
  // follows the number without a space: a limit formatted as 5,000 with the symbol USDT reads
  // 5,000USDT.
  const limitMessage = (
    key: ReturnType<typeof maxAmountPerConvertValidation | typeof maxAmountPerDayValidation>,
    limit: number | string,
  ) =>
    key &&
    text(key, { amount: `${addComma(limit)}${baseSymbol}`, type: text(`${convertType}.type`) });

  const { field, fieldState } = useController({
    name: 'base',
    control,
    rules: {
      validate: {
        // The field value is an object, which the built-in `required` rule would accept even with
        // an empty amount, so the amount inside is checked instead. A check must not return false
        // for a good amount, because react-hook-form takes false as an error.
        [CONVERT_ERRORS.REQUIRED]: ({ amount }: CurrencyAmountValue) => {
          const key = requiredAmountValidation(amount);
          return key && text(key);
        },
        [CONVERT_ERRORS.MAXIMUM_BASE_ON_FUND]: ({ amount }: CurrencyAmountValue) => {
          const key = maxAmountBaseOnFundValidation(amount, availableFund);
          return key && text(key);
        },
        [CONVERT_ERRORS.MAXIMUM_PER_CONVERT]: ({ amount }: CurrencyAmountValue) => {
          const { perConvert } = baseMaxLimit;
          return limitMessage(maxAmountPerConvertValidation(amount, perConvert), perConvert);
        },
        [CONVERT_ERRORS.MAXIMUM_PER_DAY]: ({ amount }: CurrencyAmountValue) => {
          const { daily } = baseMaxLimit;
          return limitMessage(maxAmountPerDayValidation(amount, daily), daily);
        },
      },
    },
  });
  return <CurrencyInput inputType="BASE" value={field.value} fieldError={fieldState.error} />;
};

/** The currency and the amount that the user receives. */
export const QuoteInput = ({ control }: { control: Control<ConvertForm> }) => {
  const text = useText({ namespace: 'convert' });
  // Only a missing amount is an error here. The balance and the limits apply to what the user
  // pays, so they are checked on the base field.
  const { field, fieldState } = useController({
    name: 'quote',
    control,
    rules: {
      validate: {
        [CONVERT_ERRORS.REQUIRED]: ({ amount }: CurrencyAmountValue) => {
          const key = requiredAmountValidation(amount);
          return key && text(key);
        },
      },
    },
  });
  return <CurrencyInput inputType="QUOTE" value={field.value} fieldError={fieldState.error} />;
};
