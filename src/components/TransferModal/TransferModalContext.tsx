/*
 * Holds the logic of the transfer form and shares it with the form's parts through a context. The
 * currency and the accounts are watched in the form, and the balance and the maximum are derived
 * from them. Changing the currency or the source wallet empties the amount, as it was meant for
 * another balance. Submitting looks up both account ids, sends the request and closes the sheet
 * once the transfer is accepted or may have been made. The provider must be rendered inside the
 * form provider, whose state it reads.
 */
import { type PropsWithChildren, useEffect } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';
import { AccountType } from '#/constants/enums';
import { useCurrency } from '#/data/markets/currencies';
import { useFundBalances } from '#/data/money/funds';
import { MarginFunctions } from '#/data/money/marginFigures';
import { requireAccountId } from '#/data/money/productAccounts';
import { refetchMoney } from '#/data/requests/invalidate';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { createFormContext } from '#/data/ui/screenContext';
import { useDiscardUnclearAmounts } from '#/kit';
import type { Currency } from '#/models/currency';
import type { UserFund } from '#/models/userFund';
import { WalletChapar } from '#/services/wallet/walletChapar';
import { AccountSelectors } from '#/state/account';
import { useAppSelector } from '#/state/hooks';
import { fillInBalance } from '#/utils/fillInBalance';
import { useOneAtATime } from '#/utils/secondTap';
import type { TransferModalFormField } from './TransferModalFormProvider';
import { dropTransferFigures, useTransferFigures } from './useTransferFigures';

/** Below this risk ratio nothing can be transferred out of the cross-margin wallet. */
const LEAST_RISK_RATIO = 2;

type TransferModalContextValue = {
  currency: Currency;
  /** The source wallet's balance. */
  fundData: UserFund | null;
  fundLoading: boolean;
  maxTransferLoading: boolean;
  maxTransfer: number;
  /** False until the maximum is loaded: until then `maxTransfer` is 0, whatever the balance is. */
  isMaxTransferKnown: boolean;
  /**
   * Concerns transfers out of cross margin; with the spot wallet as the source it is false.
   */
  transferNotAllowed: boolean;
  onMaxTransfer: () => void;
  onSubmit: (values: TransferModalFormField) => Promise<void>;
};

const [TransferModalContext, useTransferModalContext] = createFormContext<
  TransferModalFormField,
  TransferModalContextValue
>('TransferModal');

export { useTransferModalContext };

/**
 * Returns 0 while the id isn't known. That is good enough for reading figures, but submitting uses
 * `requireAccountId` instead.
 */
const useAccountId = (type: `${AccountType}`): number => {
  const mainId = useAppSelector(AccountSelectors.mainAccountIdSelector);
  const marginId = useAppSelector(AccountSelectors.marginAccountIdSelector);
  return (type === AccountType.MAIN ? mainId : marginId) ?? 0;
};

type TransferModalContextProviderProps = PropsWithChildren<{
  open: boolean;
  onClose: () => void;
  onSuccess?: () => void;
}>;

export const TransferModalContextProvider = ({
  open,
  onClose,
  onSuccess,
  children,
}: TransferModalContextProviderProps) => {
  const { control, setValue, setError, clearErrors } = useFormContext<TransferModalFormField>();
  // Watches these two fields and not the amount, so typing an amount doesn't re-render the
  // provider through this hook.
  const [currencyId, accounts] = useWatch({ control, name: ['currencyId', 'accounts'] });
  const { sourceAccount = 'MAIN', destinationAccount = 'CROSS_MARGIN' } = accounts;
  const sourceId = useAccountId(sourceAccount);

  const currency = useCurrency(currencyId);
  const figures = useTransferFigures({
    open,
    currencyId,
    precision: currency.precision,
    sourceAccount,
    accountId: sourceId,
  });
  // Needed for the risk ratio, which concerns the whole cross-margin wallet and not just the
  // selected currency.
  const { data: marginBalances } = useFundBalances({ accountType: AccountType.CROSS_MARGIN });

  const { onSendPostRequest } = usePostRequest({
    service: WalletChapar.transfer,
    successMessage: 'messages.transferSuccessfully',
    // The transfer changes both balances, so the figures of this currency are dropped and the
    // money data is fetched again. The fetch isn't awaited, so the sheet closes without waiting
    // for it.
    onAccepted: () => {
      dropTransferFigures(currencyId);
      void refetchMoney();
      onClose();
      onSuccess?.();
    },
  });

  // The key joins the currency and the source wallet, so it changes along with the effect below.
  useDiscardUnclearAmounts(`${currencyId} ${sourceAccount}`);
  // biome-ignore lint/correctness/useExhaustiveDependencies: clears the amount when the currency or the source wallet changes
  useEffect(() => {
    // Also runs on mount, so the amount starts out empty. The error is cleared as well, or
    // "fieldRequired" would stay visible for a field the user hasn't touched since the switch.
    setValue('amount', '');
    clearErrors('amount');
  }, [currencyId, sourceAccount, setValue, clearErrors]);

  // Goes through `useOneAtATime` because each request moves money: a double tap must not send two.
  const onSubmit = useOneAtATime(async ({ amount }: TransferModalFormField) => {
    if (!amount) {
      setError('amount', { message: 'fieldRequired' });
      return;
    }
    const fromAccountId = await requireAccountId(sourceAccount);
    // The destination is looked up after the source and skipped if that gave no id. Without both
    // ids, nothing is sent and the sheet stays open.
    const toAccountId = fromAccountId && (await requireAccountId(destinationAccount));
    if (!fromAccountId || !toAccountId) return;
    const request = { amount, currencyId, fromAccountId, toAccountId };
    const { mayBeDone } = await onSendPostRequest(request);
    // The transfer may have been made: submitting the form again would repeat it.
    if (mayBeDone) onClose();
  });

  return (
    <TransferModalContext
      value={{
        ...figures,
        currency,
        transferNotAllowed:
          sourceAccount === AccountType.CROSS_MARGIN &&
          MarginFunctions.calcRiskRatio(marginBalances) < LEAST_RISK_RATIO,
        onMaxTransfer: () => {
          // Until the maximum is loaded it is 0, which must not be filled in as if it were the
          // balance. Undefined marks it as unknown instead.
          const known = figures.isMaxTransferKnown ? figures.maxTransfer : undefined;
          fillInBalance(known, currency.precision, (amount) => setValue('amount', amount));
          clearErrors('amount');
        },
        onSubmit,
      }}
    >
      {children}
    </TransferModalContext>
  );
};
