import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect } from 'react';
import { AccountType } from '#/constants/enums';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { UserFund } from '#/models/userFund';
import { MarginChapar } from '#/services/margin/marginChapar';
import { WalletChapar } from '#/services/wallet/walletChapar';
import { QueryFunctions } from '#/state/queryClient';
import { MathLib } from '#/utils/mathLib';

type TransferFiguresOptions = {
  open: boolean;
  currencyId: number;
  precision: number;
  sourceAccount: `${AccountType}`;
  /** 0 if the source wallet has no account. */
  accountId: number;
};

/**
 * For after a transfer: at the next opening, the balance from before the transfer would be displayed
 * until the new one has loaded.
 */
export const dropTransferFigures = (currencyId: number) => QueryFunctions.removeQuery([currencyId]);

/** The balance of the source wallet and its transferable part, refetched at each opening. */
export const useTransferFigures = ({
  open,
  currencyId,
  precision,
  sourceAccount,
  accountId,
}: TransferFiguresOptions) => {
  const isMargin = sourceAccount === AccountType.CROSS_MARGIN;
  const maximum = useQuery({
    queryKey: [currencyId, accountId, 'max-transfer-amount'],
    queryFn: () => rejectIfFailed(MarginChapar.getMaxAllowedTransfer({ accountId, currencyId })),
    enabled: false,
  });
  const details = useQuery({
    queryKey: [currencyId, accountId, 'fund-details'],
    queryFn: () =>
      rejectIfFailed(WalletChapar.getSingleUserFundsDetails({ accountId, currencyId })),
    enabled: false,
  });

  const { refetch: fetchMaximum } = maximum;
  const { refetch: fetchDetails } = details;
  const refreshFigures = useCallback(() => {
    if (!open || !currencyId || !accountId) return;
    void fetchDetails();
    if (isMargin) void fetchMaximum();
  }, [open, currencyId, accountId, isMargin, fetchDetails, fetchMaximum]);
  // Refetches at each opening, and when the currency or the account changes.
  useEffect(refreshFigures, [refreshFigures]);

  const balance = details.data?.data?.fund;
  const fundData = balance ? new UserFund(balance) : null;
  const transferable = isMargin ? maximum.data?.data?.amount : fundData?.available;
  return {
    refreshFigures,
    fundData,
    fundLoading: Boolean(accountId) && details.isPending,
    maxTransferLoading: Boolean(accountId) && maximum.isPending,
    isMaxTransferKnown: Number.isFinite(transferable),
    maxTransfer: Number(MathLib.applyPrecision(transferable, precision)),
  };
};
