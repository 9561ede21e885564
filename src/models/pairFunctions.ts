import { AccountType } from '#/constants/enums';
import { TETHER_CURRENCY_ID } from '#/constants/identifiers';
import { GET_FUNDS_QUERY_KEY } from '#/constants/keys';
import { GOLD_CURRENCY_ID, MINIMUM_GOLD_AMOUNT } from '#/constants/withdraw';
import type { PairCurrencyRecord } from '#/services/core/types';
import type { AccountDetailRecord } from '#/services/wallet/types';
import { queryClient } from '#/state/queryClient';
import { appIsEn, type BilingualText, textBasedOnLang } from '#/utils/languageUtils';
import { addComma } from '#/utils/numberUtils';

type FundsAnswer = { data?: { funds?: AccountDetailRecord[] } };
type PairSide = 'base' | 'quote';

/**
 * Amount of the gold token in the user's main account, from any cached funds query that includes
 * this account.
 */
const goldFund = (): number => {
  const answers = queryClient.getQueriesData<FundsAnswer>({
    predicate: ({ queryKey }) => queryKey.includes(GET_FUNDS_QUERY_KEY),
  });
  for (const [, answer] of answers) {
    const main = answer?.data?.funds?.find(({ accountType }) => accountType === AccountType.MAIN);
    if (main) {
      const gold = main.balances.find(({ currencyId }) => currencyId === GOLD_CURRENCY_ID);
      return Number(gold?.total ?? 0);
    }
  }
  return 0;
};

const hasEnoughGold = (): boolean => goldFund() > MINIMUM_GOLD_AMOUNT;

const goldText = (): string => textBasedOnLang({ en: 'Gold', fa: 'گواهی طلا' });

/**
 * The gold token is labelled as a gold certificate if the user holds more than
 * `MINIMUM_GOLD_AMOUNT`.
 */
const withGoldLabel = (text: string, currencyId?: number): string =>
  currencyId === GOLD_CURRENCY_ID && hasEnoughGold() ? `${text} (${goldText()})` : text;

const pureSymbol = ({ symbol }: PairCurrencyRecord): string => (symbol.en ?? '').toUpperCase();

const symbolText = ({ symbol, currencyId }: PairCurrencyRecord): string =>
  withGoldLabel(textBasedOnLang(symbol), currencyId);

const isDollarMarket = ({ currencyId }: PairCurrencyRecord): boolean =>
  currencyId === TETHER_CURRENCY_ID;

/** In English the currency's part of the pair name, in Persian the currency's symbol. */
const currencyName = (
  currency: PairCurrencyRecord,
  name: BilingualText,
  side: PairSide = 'base',
): string =>
  appIsEn() ? (name.en ?? '').split('/')[side === 'base' ? 0 : 1] || '-' : symbolText(currency);

/** Labels of raw pair records and their currencies, in the app's language. */
export const PairFunctions = {
  goldFund,
  hasEnoughGold,
  goldText,
  iconUrl: (url: string): string => url,
  pureSymbol,
  symbol: (currency: PairCurrencyRecord): string =>
    withGoldLabel(pureSymbol(currency), currency.currencyId),
  symbolText,
  nameText: (name: BilingualText, currencyId?: number): string =>
    withGoldLabel(textBasedOnLang(name), currencyId),
  addComma: (value: number | string | null | undefined, precision: number): string =>
    addComma(value, { precision }),
  currencyName,
  isDollarMarket,
  fullName: (quote: PairCurrencyRecord, name: BilingualText): string => {
    const text = textBasedOnLang(name);
    return appIsEn() || isDollarMarket(quote)
      ? text
      : `${text} / ${currencyName(quote, name, 'quote')}`;
  },
  marketName: (base: PairCurrencyRecord, quote: PairCurrencyRecord, name: BilingualText): string =>
    `${currencyName(base, name)} / ${currencyName(quote, name, 'quote')}`,
};
