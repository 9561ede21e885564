/*
 * Models a market from its server record and builds the names, symbols, logo address and chart
 * address shown for it. Names depend on the app language, which is read on each call: English ones
 * are cut out of the pair name, Persian ones come from the currencies. `marketName` and `fullName`
 * build on the currency name methods, so a change there shows up in both. A fallback pair is built
 * through the same constructor.
 */
import { CHART_URL, PUBLIC_ASSETS_URL } from '#/constants/env';
import { RIAL_CURRENCY_ID, TETHER_CURRENCY_ID, TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import type { PairRecord } from '#/services/core/types';
import { appIsEn } from '#/utils/languageUtils';
import { addComma } from '#/utils/numberUtils';
import { PairCurrency } from './pairCurrency';
import { TextLang } from './textLang';

export type ChartSourceName = 'sorvena' | 'tradingview' | 'trendora';

/** A market and its display texts. */
export class Pair {
  readonly pairId: number;
  readonly name: TextLang;
  readonly serverIdx: number;
  readonly tvSymbol: PairRecord['tvSymbol'];
  readonly cryptoBox: boolean;
  readonly logo: string;
  readonly slug: string;
  readonly userAsset: number;
  readonly baseCurrency: PairCurrency;
  readonly quoteCurrency: PairCurrency;

  constructor(record: PairRecord & { userAsset?: number }) {
    this.pairId = record.pairId;
    this.name = new TextLang(record.name);
    this.serverIdx = record.serverIdx;
    this.tvSymbol = record.tvSymbol;
    this.cryptoBox = record.cryptoBox;
    this.logo = record.logo;
    this.slug = record.slug;
    // The asset is optional in the record; without it the pair counts as holding nothing.
    this.userAsset = record.userAsset ?? 0;
    this.baseCurrency = new PairCurrency(record.baseCurrency);
    this.quoteCurrency = new PairCurrency(record.quoteCurrency);
  }

  iconUrl() {
    return this.logo;
  }

  /**
   * Uses the English symbol whatever the app language is.
   */
  quoteSymbol() {
    return this.quoteCurrency.symbol.en.toUpperCase();
  }

  baseSymbol() {
    return this.baseCurrency.symbol.en.toUpperCase();
  }

  /**
   * The symbol keeps its own letter case here, unlike in `quoteSymbol`, and is encoded because it
   * becomes part of a path.
   */
  quoteLogo() {
    const symbol = encodeURIComponent(this.quoteCurrency.symbol.en);
    return `${PUBLIC_ASSETS_URL}/public/currencies/logo/${symbol}.png`;
  }

  isDollarMarket() {
    return this.quoteCurrency.currencyId === TETHER_CURRENCY_ID;
  }

  isRialMarket() {
    return this.quoteCurrency.currencyId === RIAL_CURRENCY_ID;
  }

  /**
   * In Persian this goes through `PairFunctions`, which may add the gold label;
   * `quoteCurrencyName` reads the plain symbol instead.
   */
  baseCurrencyName() {
    return appIsEn() ? this.englishNames()[0] || '-' : this.baseCurrency.textBasedOnLang();
  }

  /**
   * A name without a slash has no second part, so the result is '-'.
   */
  quoteCurrencyName() {
    return appIsEn() ? this.englishNames()[1] || '-' : this.quoteCurrency.symbol.fa;
  }

  fullSymbol() {
    return `${this.baseSymbol()} / ${this.quoteSymbol()}`;
  }

  marketName() {
    return `${this.baseCurrencyName()} / ${this.quoteCurrencyName()}`;
  }

  /**
   * Only Persian names of markets not quoted in tether get the quote currency appended.
   */
  fullName() {
    if (appIsEn() || this.isDollarMarket()) return this.name.text;
    return `${this.name.text} / ${this.quoteCurrencyName()}`;
  }

  /** Address of the chart page for this market. */
  tvUrl(source: ChartSourceName = 'sorvena', dark = false) {
    const { trendora, international, sorvena } = this.tvSymbol;
    // Each chart source has its own symbol for the market; one that is missing is sent as an empty
    // text.
    const symbols = { tradingview: international, trendora: trendora?.symbol, sorvena };
    // `CHART_URL` has to bring its own query part, since even the first parameter is joined with
    // `&`. The `source` parameter is sent for 'trendora' only.
    return [
      `${CHART_URL}&chart=${encodeURIComponent(source)}`,
      `symbol=${encodeURIComponent(symbols[source] ?? '')}`,
      ...(source === 'trendora' ? [`source=${encodeURIComponent(trendora?.source ?? '')}`] : []),
      `theme=${dark ? 'dark' : 'light'}`,
    ].join('&');
  }

  userAssetStr() {
    // Covers 0 and NaN, so neither reaches the formatter.
    if (!this.userAsset) return '0';
    return addComma(this.userAsset, { precision: this.baseCurrency.precision });
  }

  userAssetNum() {
    return this.userAsset;
  }

  /** Splits the English name, such as "BTC/USDT", into base and quote. */
  private englishNames() {
    // An empty name gives one empty part, which the callers turn into '-' by using `||` rather
    // than `??`.
    return this.name.en.split('/');
  }
}

const NO_CURRENCY = { currencyId: 0, precision: 0, symbol: { en: '', fa: '' } };

/** Fallback for a market that is not found: its texts are empty, its amounts have no decimals. */
export const DEFAULT_PAIR = new Pair({
  pairId: TETHER_RIAL_PAIR_ID,
  serverIdx: 0,
  name: { en: '', fa: '' },
  logo: '',
  slug: '',
  tvSymbol: { sorvena: '', international: '' },
  baseCurrency: NO_CURRENCY,
  quoteCurrency: NO_CURRENCY,
  cryptoBox: false,
});
