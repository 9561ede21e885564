import { EMPTY_STRING } from '#/constants/identifiers';
import type { IsolatedMarginPosition as PositionRecord } from '#/services/isolatedMargin/types';
import { formatDate } from '#/utils/dateUtils';
import { MathLib } from '#/utils/mathLib';
import { addComma, priceText } from '#/utils/numberUtils';
import type { Currency } from './currency';
import { SearchingFunctions } from './currencyLookup';
import { IsolatedMarginFunctions } from './isolatedMarginFunctions';
import { DEFAULT_PAIR, type Pair } from './pair';
import { UserFund } from './userFund';

/** `null` when the amount is unknown; 0 is a known amount. */
type Known = number | null;

/** Additional decimals for the holding fee of a short, a small amount of the base currency. */
const FEE_DECIMALS = 2;
const RATIO_DECIMALS = 2;
const PERCENT_DECIMALS = 2;
const TIME = 'YYYY/MM/DD HH:mm:ss';

const amountStr = (amount: Known, precision: number) =>
  amount === null ? EMPTY_STRING : addComma(amount, { precision });

/**
 * A leveraged long (BUY) or short (SELL) position. It has its own wallet account, which holds the
 * guarantee, the debt and the position's assets. Prices are looked up on each read.
 */
export class IsolatedMarginPosition {
  readonly botId: number;
  readonly accountId: number;
  readonly orderSide: PositionRecord['orderSide'];
  readonly leverage: number;
  readonly pairId: number;
  readonly createdAt: string;
  readonly closedAt: string | null;
  /** In the quote currency. */
  readonly guarantee: number;
  /** The guarantee at opening. Margin that is added later does not increase the order value. */
  readonly initialFund: number;
  readonly openPrice: number;
  readonly closePrice: number;
  readonly liquidPrice: number;
  readonly riskRatio: number;
  /** Status of the position's orders; `botStatus` is the status of the position itself. */
  readonly status: PositionRecord['status'];
  readonly botStatus: PositionRecord['botStatus'];
  readonly isLiquidated: boolean;
  readonly closedBy: PositionRecord['closedBy'];
  /** Balances of the position's account; empty when they could not be loaded. */
  readonly balances: UserFund[];
  /** Balances of the position's account at the moment when closing began. */
  readonly closeBalances: PositionRecord['closeBalances'];
  readonly transferredBackBalances: PositionRecord['transferredBackBalances'];
  readonly takeProfitPrice: PositionRecord['takeProfitPrice'];
  readonly stopLossPrice: PositionRecord['stopLossPrice'];
  readonly userEntryPrice: PositionRecord['userEntryPrice'];
  readonly userClosePrice: PositionRecord['userClosePrice'];

  constructor(record: PositionRecord) {
    this.botId = record.botId;
    this.accountId = record.accountId;
    this.orderSide = record.orderSide;
    this.leverage = record.leverage;
    this.pairId = record.pairId;
    this.createdAt = record.createdAt;
    this.closedAt = record.closedAt;
    this.guarantee = Number(record.guarantee) || 0;
    this.initialFund = record.initialFund || this.guarantee;
    this.openPrice = record.openPrice;
    this.closePrice = record.closePrice;
    this.liquidPrice = record.liquidPrice;
    this.riskRatio = record.riskRatio;
    this.status = record.status;
    this.botStatus = record.botStatus;
    this.isLiquidated = record.isLiquidated;
    this.closedBy = record.closedBy;
    this.balances = record.balances.map((balance) => new UserFund(balance));
    this.closeBalances = record.closeBalances;
    this.transferredBackBalances = record.transferredBackBalances;
    this.takeProfitPrice = record.takeProfitPrice;
    this.stopLossPrice = record.stopLossPrice;
    this.userEntryPrice = record.userEntryPrice;
    this.userClosePrice = record.userClosePrice;
  }

  get pair(): Pair {
    return SearchingFunctions.findPairById(this.pairId) ?? DEFAULT_PAIR;
  }

  get baseCurrency(): Currency {
    return SearchingFunctions.findCurrencyById(this.pair.baseCurrency.currencyId);
  }

  get quoteCurrency(): Currency {
    return SearchingFunctions.findCurrencyById(this.pair.quoteCurrency.currencyId);
  }

  get baseBalance(): UserFund | undefined {
    return this.balanceOf(this.pair.baseCurrency.currencyId);
  }

  get quoteBalance(): UserFund | undefined {
    return this.balanceOf(this.pair.quoteCurrency.currencyId);
  }

  /** A long holds the base currency and owes the quote currency, a short the other way round. */
  get currentAsset(): Known {
    return this.live((this.isLong ? this.baseBalance : this.quoteBalance)?.total);
  }

  get debt(): Known {
    return this.live((this.isLong ? this.quoteBalance : this.baseBalance)?.debt);
  }

  /** Assets minus debts in the quote currency; despite the name not always in rials. */
  get clientSideCurrentValueRials(): Known {
    if (!this.balances.length) return null;
    const own = (fund?: UserFund) => MathLib.sub(fund?.total ?? 0, fund?.debt ?? 0);
    const base = own(this.baseBalance);
    const price = SearchingFunctions.findPairPriceByPairId(this.pairId);
    if (base && !price) return null;
    return MathLib.add(own(this.quoteBalance), MathLib.mul(base, price));
  }

  get pnl(): Known {
    const value = this.isClosed() ? this.transferredBackValue : this.clientSideCurrentValueRials;
    return value === null ? null : MathLib.sub(value, this.guarantee);
  }

  get pnlPercent(): string {
    const percent = MathLib.div(MathLib.mul(this.pnl ?? 0, 100), this.guarantee);
    return MathLib.applyPrecision(percent, PERCENT_DECIMALS);
  }

  isOpening() {
    return this.status === 'OPEN_INITED' || this.status === 'OPEN_PENDING';
  }

  isOpen() {
    return this.botStatus === 'ACTIVE';
  }

  isClosing() {
    return this.botStatus === 'DELETING';
  }

  isClosed() {
    return this.botStatus === 'DELETED';
  }

  isInCloseState() {
    return this.isClosing() || this.isClosed();
  }

  showEditButton() {
    if (this.isOpening()) return Boolean(this.userEntryPrice);
    return this.isClosing() ? Boolean(this.userClosePrice) : !this.isClosed();
  }

  guaranteeStr() {
    return this.quoteStr(this.guarantee);
  }

  openPriceStr() {
    return this.openPrice ? this.priceStr(this.openPrice) : '-';
  }

  closePriceStr() {
    return this.priceStr(this.closePrice || 0);
  }

  liquidPriceStr() {
    return this.liquidPrice ? this.priceStr(this.liquidPrice) : '-';
  }

  currentFundStr() {
    return this.quoteStr(this.clientSideCurrentValueRials);
  }

  currentAssetStr() {
    return this.isLong ? this.baseStr(this.currentAsset) : this.quoteStr(this.currentAsset);
  }

  debtStr() {
    return this.isLong ? this.quoteStr(this.debt) : this.baseStr(this.debt);
  }

  riskRatioStr() {
    return MathLib.applyPrecision(this.riskRatio, RATIO_DECIMALS);
  }

  totalOrderValueStr() {
    return this.quoteStr(
      IsolatedMarginFunctions.calcTotalOrderValue(this.leverage, this.initialFund),
    );
  }

  totalOrderAmountStr() {
    return this.baseStr(this.accountAmount('baseCurrency', this.isLong ? 'total' : 'debt'));
  }

  /** The holding fee so far, which the server records as interest. */
  commissionStr() {
    return this.isLong
      ? this.quoteStr(this.accountAmount('quoteCurrency', 'interest'))
      : amountStr(
          this.accountAmount('baseCurrency', 'interest'),
          this.baseCurrency.precision + FEE_DECIMALS,
        );
  }

  takeProfitPriceStr() {
    return this.optionalPriceStr(this.takeProfitPrice);
  }

  stopLossPriceStr() {
    return this.optionalPriceStr(this.stopLossPrice);
  }

  userEntryPriceStr() {
    return this.optionalPriceStr(this.userEntryPrice);
  }

  userClosePriceStr() {
    return this.optionalPriceStr(this.userClosePrice);
  }

  quoteTransferredBackBalance() {
    return this.quoteStr(this.transferredBack(this.pair.quoteCurrency.currencyId));
  }

  baseTransferredBackBalance() {
    return this.baseStr(this.transferredBack(this.pair.baseCurrency.currencyId));
  }

  createdAtStr() {
    return formatDate(this.createdAt, TIME);
  }

  closedAtStr() {
    return this.closedAt ? formatDate(this.closedAt, TIME) : EMPTY_STRING;
  }

  private get isLong() {
    return this.orderSide === 'BUY';
  }

  private get transferredBackValue() {
    const { baseCurrency, quoteCurrency } = this.pair;
    const base = this.transferredBack(baseCurrency.currencyId);
    return MathLib.add(
      this.transferredBack(quoteCurrency.currencyId),
      MathLib.mul(this.closePrice || 0, base),
    );
  }

  private balanceOf(currencyId: number) {
    return this.balances.find((balance) => balance.currencyId === currencyId);
  }

  private transferredBack(currencyId: number) {
    return this.transferredBackBalances?.[currencyId] ?? 0;
  }

  /** 0 for a currency that the account does not hold; `null` when no balances are loaded. */
  private live(amount: number | undefined): Known {
    return this.balances.length ? (amount ?? 0) : null;
  }

  /** Reads `closeBalances` once it is filled, because closing empties the account. */
  private accountAmount(
    side: 'baseCurrency' | 'quoteCurrency',
    field: 'total' | 'debt' | 'interest',
  ): Known {
    const { currencyId } = this.pair[side];
    const hasSnapshot = Object.keys(this.closeBalances).length > 0;
    if (this.isInCloseState() && (hasSnapshot || this.isClosed())) {
      return hasSnapshot ? (this.closeBalances[currencyId]?.[field] ?? 0) : null;
    }
    return this.live(this.balanceOf(currencyId)?.[field]);
  }

  /** Uses the market's price precision: prices of cheap coins need more decimals than amounts. */
  private priceStr(price: number) {
    return priceText(price, this.pair.quoteCurrency.precision);
  }

  private optionalPriceStr(price: number | string | null | undefined) {
    return Number(price) ? this.priceStr(Number(price)) : EMPTY_STRING;
  }

  private quoteStr(amount: Known) {
    return amountStr(amount, this.quoteCurrency.precision);
  }

  private baseStr(amount: Known) {
    return amountStr(amount, this.baseCurrency.precision);
  }
}
