/*
 * Connects a numeric text input to one text field of the bot form, and shows the message of its
 * first failed rule.
 */
import { Controller, type FieldPathByValue } from 'react-hook-form';
import { SvCurrencyNativeTextInput } from '#/kit';
import type { SvCurrencyNativeTextInputProps } from '#/kit/SvCurrencyNativeTextInput';
import { useSpotGridCreateContext } from './BotSpotGridCreateProvider';
import type { BotCreateForm } from './botCreateForm';
import { useFieldMessage } from './useFieldMessage';

type BotNumberFieldProps = SvCurrencyNativeTextInputProps & {
  /**
   * Limited to paths that hold a string, as the input works with text: `price.low` is accepted,
   * the boolean `invest.useBase` is not.
   */
  name: FieldPathByValue<BotCreateForm, string>;
  /** Validators by name. Each returns a translation key if the value is invalid. */
  rules: Record<string, (value: string) => string | undefined>;
};

/**
 * Callers can override the size and layout defaults, which stand before the spread props. The
 * error, value and handlers stand after them, so a caller can't detach the input from the form.
 */
export const BotNumberField = ({ name, rules, ...inputProps }: BotNumberFieldProps) => {
  const { control } = useSpotGridCreateContext();
  const messageOf = useFieldMessage();
  return (
    <Controller
      control={control}
      name={name}
      rules={{ validate: rules }}
      render={({ field, fieldState: { error } }) => (
        <SvCurrencyNativeTextInput
          size="md"
          noActions
          center={false}
          absoluteTextCenter={false}
          {...inputProps}
          error={Boolean(error)}
          helperText={messageOf(error)}
          value={field.value}
          onChange={field.onChange}
          onBlur={field.onBlur}
        />
      )}
    />
  );
};
