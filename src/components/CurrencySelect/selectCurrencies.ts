import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { Currency } from '#/models/currency';
import { SearchingFunctions } from '#/models/currencyLookup';
import { UserFund } from '#/models/userFund';
import type { CurrencyRecord } from '#/services/core/types';

export type CurrencyListVariant = 'list' | 'asset' | 'simple';

export type CurrencySelection = {
  search?: string;
  /** Limits the list to these currencies. */
  currenciesId?: readonly number[];
  withRial?: boolean;
  numberToShow?: number;
  listVariant?: CurrencyListVariant;
  hideEmptyAssets?: boolean;
};

export type Balances = {
  funds: readonly UserFund[];
  /** The balances could not be loaded, so `hideEmptyAssets` must not hide anything. */
  failed: boolean;
};

const rialEqOf = ({ asset }: Currency) => asset?.rialEq ?? 0;

/** Sets the user's balances and sorts the currencies by their value in rial, highest first. */
const withAssets = (currencies: Currency[], { funds, failed }: Balances, hideEmpty: boolean) => {
  for (const currency of currencies) {
    const { currencyId } = currency;
    const fund = funds.find((held) => held.currencyId === currencyId);
    currency.setAsset(fund ?? (failed ? undefined : new UserFund({ currencyId })));
  }
  const shown = hideEmpty && !failed ? currencies.filter((one) => rialEqOf(one) !== 0) : currencies;
  return shown
    .map((currency) => ({ currency, value: rialEqOf(currency) || 0 }))
    .sort((a, b) => b.value - a.value)
    .map(({ currency }) => currency);
};

/** The currencies that a picker lists, as new instances: their balances are set here. */
export const selectCurrencies = (
  records: readonly CurrencyRecord[],
  balances: Balances,
  {
    search,
    currenciesId,
    withRial = false,
    numberToShow,
    listVariant,
    hideEmptyAssets = false,
  }: CurrencySelection,
): Currency[] => {
  const candidates = records.filter(
    ({ currencyId }) =>
      (withRial || currencyId !== RIAL_CURRENCY_ID) &&
      (!currenciesId || currenciesId.includes(currencyId)),
  );
  const found = SearchingFunctions.searchInCurrencies(search, candidates).map(
    (record) => new Currency(record),
  );
  const listed = listVariant === 'asset' ? withAssets(found, balances, hideEmptyAssets) : found;
  return numberToShow === undefined ? listed : listed.slice(0, numberToShow);
};
