import type { PropsWithChildren } from 'react';
import { useForm } from 'react-hook-form';
import { MoneyForm } from '#/kit';
import type { CreditCard } from '#/models/creditCard';

export type RialGatewayDepositForm = {
  card?: CreditCard;
  /** In rial, as plain digits. */
  amount: string;
};

export const DEFAULT_RIAL_GATEWAY_DEPOSIT_FORM_FIELD: RialGatewayDepositForm = { amount: '' };

export const RialGatewayDepositFormProvider = ({ children }: PropsWithChildren) => {
  const form = useForm({
    defaultValues: DEFAULT_RIAL_GATEWAY_DEPOSIT_FORM_FIELD,
    // The keyboard would cover the text that explains the error.
    shouldFocusError: false,
  });
  return <MoneyForm {...form}>{children}</MoneyForm>;
};
