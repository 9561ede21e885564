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

/** For each amount in the form that can't be read, how its field forgets it. */
const UnclearAmounts = createContext<Set<Forget> | null>(null);

type MoneyFormProps<Form extends FieldValues, Checked> = UseFormReturn<Form, unknown, Checked> & {
  children: ReactNode;
};

/**
 * A form with amounts. As long as one of them can't be read it isn't submitted, also where it may be
 * empty; when it starts anew, so do they.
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

/** An amount that can't be read belongs to what the form was about: its currency, its market. */
export const useAmountsOf = (subject: string | number | null | undefined) => {
  const unclear = use(UnclearAmounts);
  // biome-ignore lint/correctness/useExhaustiveDependencies: forgotten when the subject changes
  useEffect(() => {
    for (const forget of unclear ?? []) forget();
  }, [subject, unclear]);
};

/** Has the form wait for an amount that can't be read. */
export const useHoldForm = (isUnclear: boolean, forget: Forget) => {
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
