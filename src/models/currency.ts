import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { GOLD_CURRENCY_ID } from '#/constants/withdraw';
import type { CurrencyRecord } from '#/services/core/types';
import { PairFunctions } from './pairFunctions';
import { TextLang } from './textLang';

/** The part of `UserFund` that `Currency` uses. Importing `UserFund` would be an import cycle. */
interface Asset {
  total: number;
  available: number;
  rialEq: number;
  totalStr(): string;
  availableStr(): string;
  availableRialEq(): number;
}

export class Currency {
  readonly currencyId: number;
  readonly name: TextLang;
  readonly precision: number;
  readonly relatedPairs: number[];
  /** Id of the currency's rial market; 0 if there is none. */
  readonly rialRelatedPair: number;
  readonly currencySymbol: string;
  /** Hexadecimal color without a leading "#". */
  readonly color: string;
  readonly hasDeposit: boolean;
  readonly hasWithdraw: boolean;
  readonly currencyBox: boolean;
  readonly logo: string;
  readonly slug: string;
  /** The user's balance; only set in lists that display it. */
  asset?: Asset;

  constructor(record: CurrencyRecord) {
    this.currencyId = record.currencyId;
    this.name = new TextLang(record.name);
    this.precision = record.precision;
    this.relatedPairs = record.relatedPairs ?? [];
    this.rialRelatedPair = record.rialRelatedPair ?? 0;
    this.currencySymbol = record.symbol;
    this.color = record.color ?? '';
    this.hasDeposit = Boolean(record.hasDeposit);
    this.hasWithdraw = Boolean(record.hasWithdraw);
    this.currencyBox = Boolean(record.currencyBox);
    this.logo = record.logo;
    this.slug = record.slug;
  }

  setAsset(asset: Asset | undefined): void {
    this.asset = asset;
  }

  nameText(): string {
    return PairFunctions.nameText(this.name, this.currencyId);
  }

  iconUrl(): string {
    return this.logo;
  }

  get symbol(): string {
    const isLabelled = this.currencyId === GOLD_CURRENCY_ID && PairFunctions.hasEnoughGold();
    return isLabelled ? `${this.currencySymbol} (gold)` : this.currencySymbol;
  }

  isRial(): boolean {
    return this.currencyId === RIAL_CURRENCY_ID;
  }
}

/** Returned when a currency is not found. */
export const DEFAULT_CURRENCY = new Currency({
  currencyId: RIAL_CURRENCY_ID,
  name: { en: '', fa: '' },
  precision: 0,
  relatedPairs: [],
  rialRelatedPair: 0,
  symbol: '',
  color: '',
  hasDeposit: false,
  hasWithdraw: false,
  currencyBox: false,
  logo: '',
  slug: '',
});
