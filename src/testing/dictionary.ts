import type { CurrencyRecord, PairRecord } from '#/services/core/types';

const NO_NAME = { en: '', fa: '' };

/** A currency record with default values; a test only sets the fields that matter to it. */
export const currencyRecord = (
  known: Pick<CurrencyRecord, 'currencyId'> & Partial<CurrencyRecord>,
): CurrencyRecord => ({
  name: NO_NAME,
  precision: 0,
  relatedPairs: [],
  rialRelatedPair: 0,
  symbol: '',
  color: '',
  hasDeposit: true,
  hasWithdraw: true,
  currencyBox: false,
  logo: '',
  slug: '',
  ...known,
});

/** A market record with default values. */
export const pairRecord = (
  known: Pick<PairRecord, 'pairId' | 'baseCurrency' | 'quoteCurrency'> & Partial<PairRecord>,
): PairRecord => ({
  serverIdx: 0,
  name: NO_NAME,
  cryptoBox: false,
  tvSymbol: {},
  logo: '',
  slug: '',
  ...known,
});

/** A currency as one side of a market. */
export const marketSide = (currencyId: number, precision: number, symbol: string) => ({
  currencyId,
  precision,
  symbol: { en: symbol, fa: symbol },
});

export const TETHER_MARKET = pairRecord({
  pairId: 11,
  baseCurrency: marketSide(9, 2, 'usdt'),
  quoteCurrency: marketSide(2, 0, 'irr'),
});
