import { useText } from '#/data/ui/useText';

type FieldError = { message?: string };

/** Field props for a validation error. Its message is a translation key of the `auth` namespace. */
export const useFieldError = () => {
  const t = useText({ namespace: 'auth' }) as (key: string) => string;
  return (fieldError?: FieldError, withText = true) => {
    const message = fieldError?.message;
    return { error: Boolean(message), helperText: message && withText ? t(message) : undefined };
  };
};
