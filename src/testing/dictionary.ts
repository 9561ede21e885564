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
