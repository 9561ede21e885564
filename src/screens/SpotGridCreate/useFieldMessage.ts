import type { FieldError } from 'react-hook-form';
import { useText } from '#/data/ui/useText';
import type { TextKey } from '#/locales';
import { useSpotGridCreateContext } from './BotSpotGridCreateProvider';
import { HUNTING_LIMITS } from './botCreateRules';

/** What stands under a field whose rule has failed, with the limits it names. */
export const useFieldMessage = () => {
  const text = useText({ namespace: 'bot' });
  const { minGridNumber, maxGridNumber } = useSpotGridCreateContext();
  return (error?: FieldError): string | undefined =>
    error?.message &&
    text(error.message as TextKey<'bot'>, { minGridNumber, maxGridNumber, ...HUNTING_LIMITS });
};
