import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import type { Withdraw } from '#/models/transaction';
import type { FundHistoryFilter } from '#/services/fund/types';
import { dispatch, getState } from '#/state/access';
import { AccountSelectors, AccountSlice, type UnfinishedWithdraw } from '#/state/account';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';

/** What tells one withdrawal from another: the amount and where it goes. */
export type WithdrawTarget = Pick<
  UnfinishedWithdraw,
  'currencyId' | 'networkId' | 'amount' | 'address' | 'memo'
>;

const isSame = (a: WithdrawTarget, b: WithdrawTarget): boolean =>
  a.currencyId === b.currencyId &&
  a.networkId === b.networkId &&
  a.amount === b.amount &&
  a.address === b.address &&
  a.memo === b.memo;

/** Puts what `change` makes of the person's records in their place, unless they have left since. */
const update = (
  username: string | null,
  change: (records: UnfinishedWithdraw[]) => UnfinishedWithdraw[],
) => {
  const { Prefs, Account } = getState();
  if (!username || Prefs.currentUser !== username) return;
  const own = Account.unfinishedWithdraws.filter((record) => record.username === username);
  dispatch(AccountSlice.setUnfinishedWithdraws(change(own)));
};

/** What the signed-in person has asked for and not brought to its end, on whatever page it was. */
export const useUnfinishedWithdraws = () => {
  const username = useAppSelector(PrefsSelectors.currentUserSelector);
  const records = useAppSelector(AccountSelectors.unfinishedWithdraws);
  return {
    find: (target: WithdrawTarget) =>
      records.find((record) => record.username === username && isSame(record, target)),
    keep: (
      target: WithdrawTarget,
      state: Pick<UnfinishedWithdraw, 'isInDoubt' | 'withdrawId' | 'codeGoodUntil'>,
    ) =>
      update(username, (own) => {
        const { currencyId, networkId, amount, address, memo } = target;
        const others = own.filter((record) => !isSame(record, target));
        const what = { username: username ?? '', currencyId, networkId, amount, address, memo };
        return [...others, { ...what, ...state, since: Date.now() }];
      }),
    end: (target: WithdrawTarget) =>
      update(username, (own) => own.filter((record) => !isSame(record, target))),
  };
};

type Look = {
  /** The newest withdrawals that `filter` lets through. */
  list: readonly Pick<Withdraw, 'id' | 'isExecuting'>[];
  /** When the exchange was asked for them, in milliseconds. */
  at: number;
  filter: Pick<FundHistoryFilter, 'currencyType' | 'currencyId'>;
  isSeen: boolean;
};

const isListed = ({ currencyId }: UnfinishedWithdraw, { filter }: Look): boolean => {
  const isRial = currencyId === RIAL_CURRENCY_ID;
  if (filter.currencyType) {
    if ((filter.currencyType === 'rial') !== isRial) return false;
    if (isRial) return true;
  }
  return !filter.currencyId || filter.currencyId === currencyId;
};

/**
 * What is left after a look at the history: a doubt ends once the person has seen it, and what waits
 * for its codes once the exchange says that it does no longer.
 */
export const leftAfter = (records: UnfinishedWithdraw[], look: Look): UnfinishedWithdraw[] =>
  records.flatMap((record) => {
    if (record.since >= look.at || !isListed(record, look)) return [record];
    const { withdrawId } = record;
    if (withdrawId) {
      const isWaiting = look.list.some((one) => one.id === withdrawId && one.isExecuting());
      if (!isWaiting) return [];
      return [look.isSeen ? { ...record, isInDoubt: false } : record];
    }
    return look.isSeen ? [] : [record];
  });

/** For every list of withdrawals. */
export const useEndUnfinished = ({
  list,
  at,
  filter,
}: Pick<Look, 'list' | 'filter'> & { at?: number }) => {
  const username = useAppSelector(PrefsSelectors.currentUserSelector);
  const isFocused = useIsFocused();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer and each return to it is one look
  useEffect(() => {
    const isAnyKept = getState().Account.unfinishedWithdraws.length > 0;
    if (at && isAnyKept)
      update(username, (own) => leftAfter(own, { list, at, filter, isSeen: isFocused }));
  }, [at, isFocused]);
};
