/*
 * Values one balance in its own currency, in rials and in tether. The constructor fixes the
 * amounts; the getters and methods then combine them with the current precision and prices from
 * the dictionary lookups. Two currencies leave the common path: rials are their own rial value,
 * and tether is its own tether value, so neither needs a price for that. Products and differences
 * go through MathLib instead of the plain operators.
 */
import { RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import type { UserFundBalance } from '#/services/wallet/types';
import { MathLib } from '#/utils/mathLib';
import { addComma } from '#/utils/numberUtils';
import { FundFunctions, SearchingFunctions } from './currencyLookup';

const USDT_DECIMALS = 2;

/**
 * The balance of one currency in one account. Amounts are truncated in the constructor; prices are
 * looked up on each read, so values follow the market.
 */
export class UserFund {
  readonly currencyId: number;
  readonly accountId: number | null | undefined;
  readonly total: number;
  readonly inOrder: number;
  readonly available: number;
  readonly debt: number;
  readonly interest: number;

  constructor(record: Partial<UserFundBalance>) {
    // Must be set before the amounts, because cutting them looks up the precision by this id. A
    // missing, zero or non-numeric id falls back to rials.
    this.currencyId = Number(record.currencyId) || RIAL_CURRENCY_ID;
    this.accountId = record.accountId;
    // Zero and missing amounts return before the precision is read, so DEFAULT_USER_FUND needs no
    // currency lookup while this module loads. Other amounts are cut with the precision known at
    // this moment and are not cut again when the dictionary changes.
    const held = (amount = 0) => amount && MathLib.cut(amount, this.precision);
    this.total = held(record.total);
    this.inOrder = held(record.inOrder);
    this.available = held(record.available);
    this.debt = held(record.debt);
    this.interest = held(record.interest);
  }

  get getCurrency() {
    return SearchingFunctions.findCurrencyById(this.currencyId);
  }

  /** In rials; 0 for a currency without a rial market. */
  get pairPrice() {
    return SearchingFunctions.findPairPriceByCurrencyId(this.currencyId);
  }

  get rialEq() {
    return FundFunctions.calcRialEq({
      currencyId: this.currencyId,
      total: this.total,
      pairPrice: this.pairPrice,
      quotePrecision: this.precision,
    });
  }

  get tetherEq() {
    return this.inTether(this.total, this.rialEq);
  }

  availableStr() {
    return this.amountStr(this.available);
  }

  inOrderStr() {
    return this.amountStr(this.inOrder);
  }

  debtStr() {
    return this.amountStr(this.debt);
  }

  totalStr() {
    return this.amountStr(this.total);
  }

  /**
   * Values the total at the caller's price instead of the market's, rounded down to whole rials:
   * 0.5 at a price of 101 gives 50.
   */
  calculateRialEq(price: number) {
    return this.isRial ? this.total : Math.floor(MathLib.mul(this.total, price));
  }

  rialEqStr() {
    return addComma(this.rialEq);
  }

  tetherEqStr(withUnit = false) {
    return addComma(this.tetherEq, { postFixChar: withUnit ? 'USDT' : undefined });
  }

  /**
   * Unlike debtRialEq(), this does not round down, so the result can have a fraction of a rial.
   */
  availableRialEq() {
    return this.isRial ? this.available : MathLib.mul(this.available, this.pairPrice);
  }

  /** Total minus debt. */
  pureAsset() {
    return MathLib.cut(MathLib.sub(this.total, this.debt), this.precision);
  }

  pureAssetStr() {
    const asset = this.pureAsset();
    const isNegative = asset < 0;
    return addComma(asset, {
      precision: this.precision,
      skipLeadingZeros: isNegative,
      negativeStandard: isNegative,
    });
  }

  /**
   * A rial balance keeps its own precision; the value of other currencies is cut to whole rials.
   */
  pureAssetRialEq() {
    return this.isRial ? this.pureAsset() : MathLib.cut(this.pureAssetValue(), 0);
  }

  pureAssetRialEqStr() {
    if (this.isRial) return this.pureAssetStr();
    // Math.floor rounds towards the lower number, so a negative value of -10.5 becomes -11.
    return addComma(Math.floor(this.pureAssetValue()), { precision: 0, negativeStandard: true });
  }

  /**
   * An omitted price stays undefined on its way to inTether(), whose default then looks up the
   * market price.
   */
  pureAssetUsdtEq(tetherPrice?: number) {
    return this.inTether(this.pureAsset(), this.pureAssetRialEq(), tetherPrice);
  }

  pureAssetUsdtEqStr(tetherPrice?: number) {
    return addComma(this.pureAssetUsdtEq(tetherPrice), {
      precision: USDT_DECIMALS,
      negativeStandard: true,
    });
  }

  /**
   * Without a rial market the price is 0, and so is the value of the debt, however large the debt
   * is.
   */
  debtRialEq() {
    return this.isRial ? this.debt : Math.floor(MathLib.mul(this.debt, this.pairPrice));
  }

  debtRialEqStr() {
    return addComma(this.debtRialEq(), { precision: 0 });
  }

  debtUsdtEq(tetherPrice: number) {
    return this.inTether(this.debt, this.debtRialEq(), tetherPrice);
  }

  debtUsdtEqStr(tetherPrice: number) {
    return addComma(this.debtUsdtEq(tetherPrice), { precision: USDT_DECIMALS });
  }

  private get isRial() {
    return this.currencyId === RIAL_CURRENCY_ID;
  }

  private get precision() {
    return this.getCurrency.precision;
  }

  private amountStr(amount: number) {
    return addComma(amount, { precision: this.precision });
  }

  private pureAssetValue() {
    return MathLib.mul(this.pureAsset(), this.pairPrice);
  }

  /** Returns NaN without a tether price; NaN is displayed as "--". */
  private inTether(
    amount: number,
    rials: number,
    tetherPrice: number = SearchingFunctions.findTetherRialPairPrice(),
  ) {
    // This comes before the price check, so a tether balance has a value even while the tether
    // price is unknown.
    if (this.currencyId === TETHER_CURRENCY_ID) return amount;
    // A price of 0 counts as unknown, which also avoids a division by zero. For example, 1,000,000
    // rials at 600,000 give 1.66.
    return tetherPrice ? MathLib.cut(MathLib.div(rials, tetherPrice), USDT_DECIMALS) : Number.NaN;
  }
}

/** Fallback for a missing balance. */
export const DEFAULT_USER_FUND = new UserFund({ currencyId: RIAL_CURRENCY_ID, accountId: null });
