import {
  createContext,
  type ReactNode,
  use,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react';
import { type FieldValues, FormProvider, type UseFormReturn } from 'react-hook-form';

type Forget = () => void;

/** One callback for each unreadable or ambiguous amount in the form; it discards the typed text. */
const UnclearAmounts = createContext<Set<Forget> | null>(null);

type MoneyFormProps<Form extends FieldValues, Checked> = UseFormReturn<Form, unknown, Checked> & {
  children: ReactNode;
};

/**
 * A form with amount fields. It can't be submitted while one of them is unreadable or ambiguous,
 * even if that field is optional; `reset` discards such texts too.
 */
export const MoneyForm = <Form extends FieldValues, Checked = Form>({
  children,
  ...form
}: MoneyFormProps<Form, Checked>) => {
  const unclear = useRef(new Set<Forget>()).current;
  const { handleSubmit, reset } = form;
  const held = useMemo(
    () => ({
      handleSubmit: ((...handlers) => {
        const submit = handleSubmit(...handlers);
        return async (event) => {
          if (unclear.size === 0) await submit(event);
        };
      }) as typeof handleSubmit,
      reset: ((...values) => {
        for (const forget of unclear) forget();
        reset(...values);
      }) as typeof reset,
    }),
    [handleSubmit, reset, unclear],
  );
  return (
    <UnclearAmounts value={unclear}>
      <FormProvider {...form} {...held}>
        {children}
      </FormProvider>
    </UnclearAmounts>
  );
};

/** Discards unreadable and ambiguous amounts when the form's currency or market changes. */
export const useDiscardUnclearAmounts = (subject: string | number | null | undefined) => {
  const unclear = use(UnclearAmounts);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the subject changes
  useEffect(() => {
    for (const forget of unclear ?? []) forget();
  }, [subject, unclear]);
};

/** Blocks submitting the surrounding `MoneyForm` while this amount is unreadable or ambiguous. */
export const useBlockSubmit = (isUnclear: boolean, forget: Forget) => {
  const unclear = use(UnclearAmounts);
  const latest = useRef(forget);
  latest.current = forget;
  useLayoutEffect(() => {
    if (!unclear || !isUnclear) return;
    const forgetLatest = () => latest.current();
    unclear.add(forgetLatest);
    return () => void unclear.delete(forgetLatest);
  }, [unclear, isUnclear]);
};
