import { useMemo, useState } from 'react';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { Currency } from '#/models/currency';
import { SearchingFunctions } from '#/models/currencyLookup';
import { DictionarySelectors } from '#/models/dictionarySelectors';
import type { CurrencyRecord } from '#/services/core/types';
import { getState } from '#/state/access';
import { useAppSelector } from '#/state/hooks';

type Id = number | null | undefined;

const useCurrencySelector = (currencyId: Id) =>
  useMemo(() => DictionarySelectors.currencySelector(currencyId), [currencyId]);

/**
 * A currency's record. The dictionary keeps the objects of unchanged records, so a refresh
 * re-renders the component only if the currency has changed.
 */
export const usePureCurrency = (
  currencyId: Id,
  isSame?: (a: CurrencyRecord | Currency, b: CurrencyRecord | Currency) => boolean,
) => useAppSelector(useCurrencySelector(currencyId), isSame);

export const usePureCurrencySelector = <Field extends keyof CurrencyRecord & keyof Currency>(
  currencyId: Id,
  field: Field,
  isSame?: (
    a: (CurrencyRecord | Currency)[Field],
    b: (CurrencyRecord | Currency)[Field],
  ) => boolean,
) => {
  const selectCurrency = useCurrencySelector(currencyId);
  return useAppSelector((state) => selectCurrency(state)[field], isSame);
};

export const useCurrency = (currencyId?: Id): Currency => {
  const record = usePureCurrency(currencyId || RIAL_CURRENCY_ID);
  return useMemo(() => (record instanceof Currency ? record : new Currency(record)), [record]);
};

export const useCurrencyPrecision = (currencyId: Id = RIAL_CURRENCY_ID): number =>
  usePureCurrencySelector(currencyId, 'precision');

/** Sorted by id: integer keys of an object are always listed in ascending order. */
const toCurrencies = (records: Record<number, CurrencyRecord>): Currency[] =>
  Object.values(records).map((record) => new Currency(record));

export const useCurrencies = (): Currency[] => {
  const records = useAppSelector(DictionarySelectors.currenciesSelector);
  return useMemo(() => toCurrencies(records), [records]);
};

/** The currencies as they were at the first render. */
export const useStaticCurrencies = (): Currency[] =>
  useState(() => toCurrencies(DictionarySelectors.currenciesSelector(getState())))[0];

/** Null for an unknown id. Later changes of the dictionary don't reach the component. */
export const useUnSafeSearchCurrencyById = (currencyId: Id): Currency | null =>
  useMemo(() => SearchingFunctions.findNullableCurrencyById(currencyId), [currencyId]);
