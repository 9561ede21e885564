/*
 * Wraps the context provider in the form provider, so the form already exists when the context
 * renders. `currencyId` only preselects the form's currency; the other props go to the context.
 */
import type { ComponentProps } from 'react';
import { TransferModalContextProvider } from './TransferModalContext';
import { TransferModalFormProvider } from './TransferModalFormProvider';

type TransferModalProviderProps = ComponentProps<typeof TransferModalContextProvider> & {
  currencyId?: number;
};

export const TransferModalProvider = ({
  currencyId,
  ...contextProps
}: TransferModalProviderProps) => (
  <TransferModalFormProvider currencyId={currencyId}>
    <TransferModalContextProvider {...contextProps} />
  </TransferModalFormProvider>
);
