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
 * What a screen shows of a currency. The dictionary keeps records that a refresh brings unchanged,
 * so the owner is redrawn for a real change only.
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

/** In the order of their ids, which is how the map of records is walked through. */
const toCurrencies = (records: Record<number, CurrencyRecord>): Currency[] =>
  Object.values(records).map((record) => new Currency(record));

export const useCurrencies = (): Currency[] => {
  const records = useAppSelector(DictionarySelectors.currenciesSelector);
  return useMemo(() => toCurrencies(records), [records]);
};

/** The currencies as they were when the screen opened. */
export const useStaticCurrencies = (): Currency[] =>
  useState(() => toCurrencies(DictionarySelectors.currenciesSelector(getState())))[0];

/** Looked up once for each id, and null when the dictionary does not have it then. */
export const useUnSafeSearchCurrencyById = (currencyId: Id): Currency | null =>
  useMemo(() => SearchingFunctions.findNullableCurrencyById(currencyId), [currencyId]);
