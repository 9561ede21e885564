/*
 * Creates the form state of a transfer and shares it with the children through `MoneyForm`. The
 * fields start from the defaults below, of which a caller can replace the currency.
 */
import type { PropsWithChildren } from 'react';
import { useForm } from 'react-hook-form';
import { AccountType } from '#/constants/enums';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { MoneyForm } from '#/kit';

export type TransferAccounts = {
  sourceAccount?: `${AccountType}`;
  destinationAccount?: `${AccountType}`;
};

export type TransferModalFormField = {
  currencyId: number;
  /** A decimal number as text, without separators. */
  amount: string;
  accounts: TransferAccounts;
};

export const DEFAULT_TRANSFER_MODAL_FORM_FIELD: TransferModalFormField = {
  currencyId: RIAL_CURRENCY_ID,
  amount: '',
  accounts: {
    sourceAccount: AccountType.MAIN,
    destinationAccount: AccountType.CROSS_MARGIN,
  },
};

type TransferModalFormProviderProps = PropsWithChildren<{ currencyId?: number }>;

export const TransferModalFormProvider = ({
  currencyId = DEFAULT_TRANSFER_MODAL_FORM_FIELD.currencyId,
  children,
}: TransferModalFormProviderProps) => {
  // `onChange` validates while the user types, so an amount above the limit is reported at once.
  // The default values count only at the first render: a later `currencyId` doesn't change the
  // form.
  const form = useForm({
    mode: 'onChange',
    defaultValues: { ...DEFAULT_TRANSFER_MODAL_FORM_FIELD, currencyId },
  });
  return <MoneyForm {...form}>{children}</MoneyForm>;
};
