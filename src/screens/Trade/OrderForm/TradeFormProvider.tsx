import type { PropsWithChildren } from 'react';
import { useForm } from 'react-hook-form';
import { MoneyForm } from '#/kit';

/** Plain decimal texts, as the money inputs hand them over. */
export type TradeFormField = { price: string; amount: string; total: string };

export const DEFAULT_TRADE_FORM_FIELD: TradeFormField = { price: '', amount: '', total: '' };

export const TradeFormProvider = ({ children }: PropsWithChildren) => {
  const form = useForm({
    defaultValues: DEFAULT_TRADE_FORM_FIELD,
    mode: 'onBlur',
    // A low fund opens a sheet; a keyboard must not come up over it.
    shouldFocusError: false,
  });
  return <MoneyForm {...form}>{children}</MoneyForm>;
};
