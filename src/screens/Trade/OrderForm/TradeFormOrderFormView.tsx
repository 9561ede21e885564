/*
 * Lays out the inputs, balance figures and submit button of an order. Settings, balances and
 * callbacks come from the trade context, while the field texts are watched, so that a changed
 * field renders the view again and reaches the commission figures. The price and amount inputs are
 * given the callback that recalculates the total, and the total input the one that recalculates
 * the amount.
 */
import { useMemo } from 'react';
import { useWatch } from 'react-hook-form';
import type { StyleProp, ViewStyle } from 'react-native';
import { LoginChecker } from '#/components';
import { SvView } from '#/kit';
import { FundFunctions } from '#/models/currencyLookup';
import { GlobalStyles } from '#/theme/globalStyles';
import { OrderFormCommissionInfo, OrderFormCreditInfo, OrderFormFundInfo } from './OrderFormInfo';
import {
  OrderFormAmountInput,
  OrderFormPriceTextInput,
  OrderFormTotalInput,
} from './OrderFormInputs';
import { OrderFormSubmitButton } from './OrderFormSubmitButton';
import { spendsQuoteAmount } from './orderSums';
import { useTradeContext } from './TradeContext';

export const TradeFormOrderFormView = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  // Two versions of the balance are used on purpose. The amount input gets `availableFund`, which
  // stays known during a slow refetch, while the credit and commission figures get `shownFund`,
  // which becomes undefined once the balance may be outdated.
  const {
    pair,
    type,
    side,
    control,
    pairPrice,
    availableFund,
    shownFund,
    availableFundStr,
    isCreditEnable,
    maxAllowedDebt,
    maxAllowedDebtLoading,
    updateAmount,
    updateTotalPrice,
  } = useTradeContext();
  // These are texts, and an empty field is ''. `Number(price)` below therefore passes 0 for an
  // empty price.
  const [total, price, amount] = useWatch({ control, name: ['total', 'price', 'amount'] });

  // The quote precision here is the one for sums of money, as the total uses it. The price input
  // takes the currency's own `precision` instead, so the two must not be swapped.
  const currencies = useMemo(
    () => ({
      baseCurrencySymbol: pair.baseSymbol(),
      quoteCurrencySymbol: pair.quoteSymbol(),
      baseCurrencyPrecision: pair.baseCurrency.precision,
      quoteCurrencyPrecision: FundFunctions.moneyPrecision(pair.quoteCurrency),
    }),
    [pair],
  );
  const { baseCurrencySymbol, quoteCurrencySymbol, baseCurrencyPrecision, quoteCurrencyPrecision } =
    currencies;
  // Decides the unit of the amount input: a market buy is entered in the quote currency, other
  // orders in the base currency. For the former, the smaller of two precisions applies: with 2
  // decimals for money and 0 for the currency, none can be entered.
  const isQuoteAmount = spendsQuoteAmount({ side, type });
  // The amount of a market buy is sent as entered, so the market must accept its decimals.
  const spentPrecision = Math.min(quoteCurrencyPrecision, pair.quoteCurrency.precision);
  const fund = { availableFund, isCreditEnable, maxAllowedDebt };

  // A market order has no total input, but keeps the price input, which receives the `type`.
  return (
    <SvView
      style={[GlobalStyles.flexGrow, GlobalStyles.justifyContentBetween, GlobalStyles.gp3, style]}
    >
      <SvView style={GlobalStyles.gp2}>
        <OrderFormPriceTextInput
          type={type}
          control={control}
          pairPrice={pairPrice}
          quoteCurrencySymbol={quoteCurrencySymbol}
          quoteCurrencyPrecision={pair.quoteCurrency.precision}
          onUpdateTotalPrice={updateTotalPrice}
        />
        <OrderFormAmountInput
          {...fund}
          side={side}
          type={type}
          price={price}
          control={control}
          pairPrice={pairPrice}
          isDollarMarket={pair.isDollarMarket()}
          symbol={isQuoteAmount ? quoteCurrencySymbol : baseCurrencySymbol}
          precision={isQuoteAmount ? spentPrecision : baseCurrencyPrecision}
          onUpdateTotalPrice={updateTotalPrice}
        />
        {type === 'MARKET' ? null : (
          <OrderFormTotalInput
            control={control}
            quoteCurrencySymbol={quoteCurrencySymbol}
            quoteCurrencyPrecision={quoteCurrencyPrecision}
            onUpdateTotalPrice={updateAmount}
          />
        )}
        <OrderFormFundInfo
          side={side}
          availableFundStr={availableFundStr}
          baseCurrencySymbol={baseCurrencySymbol}
          quoteCurrencySymbol={quoteCurrencySymbol}
          baseCurrencyId={pair.baseCurrency.currencyId}
        />
        {isCreditEnable ? (
          <OrderFormCreditInfo
            {...currencies}
            side={side}
            availableFund={shownFund}
            maxAllowedDebt={maxAllowedDebt}
            maxAllowedDebtLoading={maxAllowedDebtLoading}
          />
        ) : null}
        <OrderFormCommissionInfo
          {...currencies}
          side={side}
          type={type}
          pairId={pair.pairId}
          price={Number(price)}
          amount={amount}
          total={total}
          availableFund={shownFund}
          isCreditEnable={isCreditEnable}
        />
      </SvView>
      <LoginChecker showGuest>
        {/* A new market remounts the button, which closes the confirmation of the previous one. */}
        <OrderFormSubmitButton key={pair.pairId} />
      </LoginChecker>
    </SvView>
  );
};
