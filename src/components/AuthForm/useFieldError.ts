import { useText } from '#/data/ui/useText';

type FieldError = { message?: string };

/** Marks a field whose rule failed; the rule's message is a key of the sign-in texts. */
export const useFieldError = () => {
  const t = useText({ namespace: 'auth' }) as (key: string) => string;
  return (fieldError?: FieldError, withText = true) => {
    const message = fieldError?.message;
    return { error: Boolean(message), helperText: message && withText ? t(message) : undefined };
  };
};
