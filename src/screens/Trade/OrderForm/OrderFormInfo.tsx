/*
 * Shows what the user can spend, what they can borrow and what an order would cost in commission.
 * The components do no sums themselves: they choose the currency and precision by side and leave
 * the arithmetic to `orderSums`. Their props are plain strings, numbers and booleans, so the
 * shallow comparison of `memo` is enough to skip renders. An object or array built by the parent
 * on each render would defeat that.
 */
import { memo } from 'react';
import { KeyValue, LoginChecker, ValueSymbolText } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { DepositModal } from './DepositModal';
import { useCommissionFee } from './orderFormData';
import {
  commissionAmount,
  commissionText,
  newCreditStr,
  type OrderSide,
  type OrderType,
  orderValue,
  spendable,
} from './orderSums';

/** The rows below the inputs of an order form: balance, credit and commission. */

const SMALL = { variant: 'caption-regular' } as const;
/**
 * Caps the width of an approximate value, which is also limited to one line, so a long number
 * can't push its symbol out of the row.
 */
const WIDEST_VALUE = 100;

type Symbols = { baseCurrencySymbol: string; quoteCurrencySymbol: string };
type Precisions = { baseCurrencyPrecision: number; quoteCurrencyPrecision: number };

type FundInfoProps = Symbols & {
  side: OrderSide;
  availableFundStr: string;
  baseCurrencyId: number;
};

/**
 * The balance is in the currency that the side spends: quote for a buy, base for a sell. The
 * deposit button is offered for the base currency on both sides, and is wrapped in `LoginChecker`.
 */
export const OrderFormFundInfo = memo(
  ({
    side,
    availableFundStr,
    baseCurrencySymbol,
    quoteCurrencySymbol,
    baseCurrencyId,
  }: FundInfoProps) => {
    const text = useText({ namespace: 'trade' });
    const isBuy = side === 'BUY';
    return (
      <SvView>
        <SvView style={GlobalStyles.flexRowBetween}>
          <SvText {...SMALL} color="textSecondary" style={GlobalStyles.flexShrink}>
            {isBuy ? text('buyAvailable') : text('sellAvailable')}
          </SvText>
          <LoginChecker>
            <DepositModal currencyId={baseCurrencyId} />
          </LoginChecker>
        </SvView>
        <KeyValue
          label={isBuy ? quoteCurrencySymbol : baseCurrencySymbol}
          labelProps={SMALL}
          value={availableFundStr}
          valueProps={{ ...SMALL, ltr: true, testID: 'order-fund' }}
        />
      </SvView>
    );
  },
);

type CreditInfoProps = Symbols &
  Precisions & {
    side: OrderSide;
    /**
     * Undefined means not known, which is different from a balance of 0.
     */
    availableFund?: number;
    maxAllowedDebt?: number;
    maxAllowedDebtLoading: boolean;
  };

export const OrderFormCreditInfo = memo(
  ({
    side,
    availableFund,
    maxAllowedDebt,
    maxAllowedDebtLoading,
    baseCurrencySymbol,
    quoteCurrencySymbol,
    baseCurrencyPrecision,
    quoteCurrencyPrecision,
  }: CreditInfoProps) => {
    const text = useText({ namespace: 'margin' });
    const isBuy = side === 'BUY';
    // Has to match the currency of the label below. In a market with 4 decimals for the base and 0
    // for the quote, a buy uses 0 and a sell 4.
    const precision = isBuy ? quoteCurrencyPrecision : baseCurrencyPrecision;
    // Credit is always counted here, whatever the user chose for the order, because this row tells
    // what would be available with it. An undefined result means that it can't be told yet, and
    // shows the empty text instead of 0.
    const credit = spendable({ availableFund, maxAllowedDebt, isCreditEnable: true });
    return (
      <SvView>
        <SvText {...SMALL} color="textSecondary">
          {isBuy ? text('trading.creditBuyAvailable') : text('trading.creditSellAvailable')}
        </SvText>
        <KeyValue
          label={isBuy ? quoteCurrencySymbol : baseCurrencySymbol}
          labelProps={SMALL}
          value={
            credit === undefined
              ? EMPTY_STRING
              : // `skipLeadingZeros` would add decimals to amounts in whole rials.
                addComma(credit, { precision, skipLeadingZeros: precision > 0 })
          }
          valueProps={{ ...SMALL, ltr: true }}
          loading={maxAllowedDebtLoading}
        />
      </SvView>
    );
  },
);

type ApproximateRowProps = { label: string; value: string; symbol: string };

/** The label is above the value: next to a long amount, a narrow form has no space for it. */
const ApproximateRow = ({ label, value, symbol }: ApproximateRowProps) => (
  <KeyValue
    vertical
    gap={0}
    yAlign="flex-start"
    label={label}
    labelProps={SMALL}
    valueComponent={
      <ValueSymbolText
        value={value}
        symbol={symbol}
        valueProps={{ ...SMALL, numberOfLines: 1, style: { maxWidth: WIDEST_VALUE } }}
        symbolProps={SMALL}
        containerStyle={GlobalStyles.alignSelfEnd}
      />
    }
  />
);

/**
 * `amount` and `total` are the strings from the form, while `price` is already a number.
 */
type CommissionInfoProps = Symbols &
  Precisions & {
    side: OrderSide;
    type: OrderType;
    pairId: number;
    price: number;
    amount: string;
    total: string;
    availableFund?: number;
    isCreditEnable: boolean;
  };

export const OrderFormCommissionInfo = memo(
  ({
    side,
    type,
    pairId,
    price,
    amount,
    total,
    availableFund,
    isCreditEnable,
    baseCurrencySymbol,
    quoteCurrencySymbol,
    baseCurrencyPrecision,
    quoteCurrencyPrecision,
  }: CommissionInfoProps) => {
    const text = useText({ namespace: ['trade', 'margin'] });
    // Until the fee is known the row shows the empty text. A commission worked out from a
    // provisional fee would look final.
    const { commissionFee: fee, isKnown } = useCommissionFee(pairId, side, type);
    const base = { symbol: baseCurrencySymbol, precision: baseCurrencyPrecision };
    const quote = { symbol: quoteCurrencySymbol, precision: quoteCurrencyPrecision };
    // The commission is taken from what the order brings in, and the new credit comes from what it
    // pays out. For a buy of a coin in rials, the commission is therefore in the coin with the
    // coin's decimals, and the new credit in rials. For a sell it is the other way round.
    const [spent, received] = side === 'BUY' ? [quote, base] : [base, quote];
    // The same fields feed both sums, so commission and new credit describe the same state of the
    // form.
    const order = { side, type, price, amount, total };
    return (
      <>
        <ApproximateRow
          label={text('approximateCommission')}
          value={
            isKnown
              ? commissionText(commissionAmount({ ...order, fee }), received.precision)
              : EMPTY_STRING
          }
          symbol={received.symbol}
        />
        {isCreditEnable ? (
          <ApproximateRow
            label={text('trading.newCredit')}
            value={newCreditStr(orderValue(order), availableFund, spent.precision)}
            symbol={spent.symbol}
          />
        ) : null}
      </>
    );
  },
);
