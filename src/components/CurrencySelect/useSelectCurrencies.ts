import { useEffect, useRef, useState } from 'react';
import { AccountType } from '#/constants/enums';
import { useFundBalances } from '#/data/money/funds';
import { useLatest } from '#/data/ui/timing';
import type { Currency } from '#/models/currency';
import { DictionarySelectors } from '#/models/dictionarySelectors';
import { afterInteractions } from '#/platform/scheduler';
import { useAppSelector } from '#/state/hooks';
import { type CurrencySelection, selectCurrencies } from './selectCurrencies';

/** Milliseconds by which the list is delayed, so that opening the sheet and typing stay smooth. */
const DELAY = 500;

/** Returned until the first list is built. */
export const NO_LIST_YET: Currency[] = [];

export type SelectCurrenciesOptions = CurrencySelection & {
  /** The account whose balances are shown. */
  assetsAccount?: AccountType | `${AccountType}`;
  /** Lists only currencies that the cross-margin wallet holds or can receive by transfer. */
  useMarginCurrencies?: boolean;
};

export const useSelectCurrencies = ({
  assetsAccount = AccountType.MAIN,
  useMarginCurrencies = false,
  ...selection
}: SelectCurrenciesOptions): Currency[] => {
  const { listVariant = 'list', hideEmptyAssets = false } = selection;
  const [currencies, setCurrencies] = useState(NO_LIST_YET);
  const records = useAppSelector(DictionarySelectors.currenciesSelector);
  const transferable = useAppSelector(DictionarySelectors.allowedTransferIdsSelector);

  const isMarginList = useMarginCurrencies && assetsAccount === AccountType.CROSS_MARGIN;
  const needsAssets = (listVariant === 'asset' || hideEmptyAssets) && !isMarginList;
  const assets = useFundBalances({ accountType: assetsAccount, enabled: needsAssets });
  const margin = useFundBalances({
    accountType: AccountType.CROSS_MARGIN,
    enabled: useMarginCurrencies,
  });

  const isWaiting =
    listVariant === 'asset' &&
    ((needsAssets && assets.isLoading) || (useMarginCurrencies && margin.isLoading));

  const latestBuild = useLatest(() => {
    const movable = new Set([
      ...transferable,
      ...margin.data.filter(({ available }) => available > 0).map(({ currencyId }) => currencyId),
    ]);
    const base = Object.values(records).filter(
      ({ currencyId }) => !useMarginCurrencies || movable.has(currencyId),
    );
    const { data: funds, isError } = needsAssets ? assets : margin;
    return selectCurrencies(base, { funds, failed: isError && funds.length === 0 }, selection);
  });

  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  const { search, currenciesId, withRial, numberToShow } = selection;
  const ids = currenciesId?.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: rebuilds the list when any of its inputs changes
  useEffect(() => {
    if (isWaiting) return;
    // Not cancelled by the next run, so that the list also updates while the user is typing.
    afterInteractions(() =>
      setTimeout(() => {
        if (isMounted.current) setCurrencies(latestBuild.current());
      }, DELAY),
    );
  }, [
    isWaiting,
    search,
    ids,
    withRial,
    numberToShow,
    listVariant,
    hideEmptyAssets,
    useMarginCurrencies,
    needsAssets,
    records,
    transferable,
    assets.data,
    margin.data,
    assets.isError,
    margin.isError,
  ]);

  return currencies;
};
