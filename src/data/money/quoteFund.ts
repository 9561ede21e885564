/*
 * Gives wallet amounts in the currency the user prefers, rial or tether, read from the preferences
 * in the store. One hook converts a rial value, one picks between two amounts that are known
 * already, and one returns the preference with its currency. Any preference other than `rial`
 * counts as tether.
 */
import { RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import { SearchingFunctions } from '#/models/currencyLookup';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { addComma } from '#/utils/numberUtils';
import { useTetherPrice } from '../markets/pairs';

type QuoteAmount = { value: string; symbol: 'IRR' | 'USDT' };

/**
 * Subscribes the calling component to the preference, so displayed amounts switch as soon as it
 * changes.
 */
const useIsRialQuote = (): boolean =>
  useAppSelector(PrefsSelectors.walletQuoteFundSelector) === 'rial';

/** Converts a rial amount to the currency in which the wallet shows values. */
export const useQuoteFund = (
  rialValue: number,
  negativeStandard?: boolean,
  skipLeadingZeros?: boolean,
): QuoteAmount => {
  const isRial = useIsRialQuote();
  // Computed even when rials are shown: a hook must run on every render, so it can't move into the
  // branch below.
  const tetherValue = useTetherPrice(rialValue, false, negativeStandard, skipLeadingZeros);
  return isRial
    ? { value: addComma(rialValue, { precision: 0, negativeStandard }), symbol: 'IRR' }
    : { value: tetherValue, symbol: 'USDT' };
};

/** Picks the amount that is already in the wallet's display currency. */
export const usePureQuoteFund = (
  rialValue: number | string,
  tetherValue: number | string,
): QuoteAmount =>
  useIsRialQuote()
    ? { value: addComma(rialValue, { precision: 0, negativeStandard: true }), symbol: 'IRR' }
    : { value: addComma(tetherValue, { precision: 2, negativeStandard: true }), symbol: 'USDT' };

/**
 * For callers that need the currency itself, such as its id or precision, and not a formatted
 * amount.
 */
export const useWalletQuoteType = () => {
  const quoteType = useAppSelector(PrefsSelectors.walletQuoteFundSelector);
  const currencyId = quoteType === 'rial' ? RIAL_CURRENCY_ID : TETHER_CURRENCY_ID;
  return { quoteType, quoteFund: SearchingFunctions.findCurrencyById(currencyId) };
};
