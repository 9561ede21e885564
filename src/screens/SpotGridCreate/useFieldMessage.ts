/*
 * Turns a form error into text for the user. The rules leave a text key in `error.message`, and
 * the returned function translates it.
 */
import type { FieldError } from 'react-hook-form';
import { useText } from '#/data/ui/useText';
import type { TextKey } from '#/locales';
import { useSpotGridCreateContext } from './BotSpotGridCreateProvider';
import { HUNTING_LIMITS } from './botCreateRules';

/** Returns the translated error message of a field, including the limits. */
export const useFieldMessage = () => {
  const text = useText({ namespace: 'bot' });
  const { minGridNumber, maxGridNumber } = useSpotGridCreateContext();
  // All limits are passed for each message, so this function needn't know which placeholders a
  // text contains. Without an error the result is undefined.
  return (error?: FieldError): string | undefined =>
    error?.message &&
    text(error.message as TextKey<'bot'>, { minGridNumber, maxGridNumber, ...HUNTING_LIMITS });
};
