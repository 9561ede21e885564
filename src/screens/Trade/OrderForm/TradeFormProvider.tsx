import type { PropsWithChildren } from 'react';
import { useForm } from 'react-hook-form';
import { MoneyForm } from '#/kit';

/** Decimal numbers without thousands separators, as the amount fields return them. */
export type TradeFormField = { price: string; amount: string; total: string };

export const DEFAULT_TRADE_FORM_FIELD: TradeFormField = { price: '', amount: '', total: '' };

export const TradeFormProvider = ({ children }: PropsWithChildren) => {
  const form = useForm({
    defaultValues: DEFAULT_TRADE_FORM_FIELD,
    mode: 'onBlur',
    // If the balance is too low, the deposit sheet opens, and the keyboard would cover it.
    shouldFocusError: false,
  });
  return <MoneyForm {...form}>{children}</MoneyForm>;
};
