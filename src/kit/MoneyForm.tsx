import { type ReactNode, useMemo, useRef } from 'react';
import { type FieldValues, FormProvider, type UseFormReturn } from 'react-hook-form';
import { type Forget, UnclearAmounts } from './unclearAmounts';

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
