/*
 * Asks the user to confirm an order before it is sent. `OrderConfirmModal` provides the sheet,
 * `OrderSummary` reads the form from the trade context and builds an `Order`, and `ConfirmValues`
 * turns that order into rows. `ConfirmValues` takes all its data as props, so it doesn't need the
 * trade context.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { KeyValue, ValueSymbolText } from '#/components';
import { AccountType } from '#/constants/enums';
import { useText } from '#/data/ui/useText';
import { SvCheckbox, SvDivider, SvModal, SvText, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { FundFunctions } from '#/models/currencyLookup';
import type { Pair } from '#/models/pair';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { PrefsSelectors, PrefsSlice } from '#/state/prefs';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { Order } from './order';
import { newCreditStr, spendsQuoteAmount } from './orderSums';
import { useTradeContext } from './TradeContext';

type ConfirmRowProps = { label: string; value: string; symbol?: string };

/**
 * Only a value with a symbol is a number and is forced left to right. A phrase such as the one for
 * the market price keeps the direction of the app's language.
 */
const ConfirmRow = ({ label, value, symbol }: ConfirmRowProps) => (
  <KeyValue
    label={label}
    labelProps={{ color: 'textPrimary' }}
    valueComponent={<ValueSymbolText value={value} symbol={symbol} ltr={Boolean(symbol)} />}
  />
);

type ConfirmValuesProps = {
  order: Order;
  accountType: AccountType;
  market: Pair;
  /**
   * May be undefined, and is then passed on as such to `newCreditStr`. It matters only for cross
   * margin.
   */
  availableFund?: number;
  style?: StyleProp<ViewStyle>;
};

/**
 * Which rows appear depends on type and side. A limit order shows its price and total, a market
 * buy shows a phrase for the price and its total, and a market sell has no total row. The amount
 * row is left out if the order is expressed as a quote amount to spend.
 */
export const ConfirmValues = ({
  order,
  accountType,
  market,
  availableFund,
  style,
}: ConfirmValuesProps) => {
  const text = useText({ namespace: ['trade', 'margin'] });
  const isMarket = order.type === 'MARKET';
  const isBuy = order.side === 'BUY';
  const [baseSymbol, quoteSymbol] = [market.baseSymbol(), market.quoteSymbol()];
  // A buy pays in the quote currency and a sell in the base currency. The new credit is a debt in
  // what is paid, so its value, precision and symbol must all follow this same choice.
  const spent = isBuy ? market.quoteCurrency : market.baseCurrency;

  return (
    <SvView style={[GlobalStyles.gp3, style]}>
      {spendsQuoteAmount(order) ? null : (
        <ConfirmRow label={text('amount')} value={order.amountStr()} symbol={baseSymbol} />
      )}
      {isMarket ? (
        <ConfirmRow label={text('price')} value={text('marketPrice')} />
      ) : (
        <ConfirmRow label={text('price')} value={addComma(order.price)} symbol={quoteSymbol} />
      )}
      {isMarket && !isBuy ? null : (
        <ConfirmRow
          label={isMarket ? text('marketTotalPrice') : text('totalPrice', { isCommon: true })}
          value={order.totalStr()}
          symbol={quoteSymbol}
        />
      )}
      {accountType === AccountType.CROSS_MARGIN ? (
        <>
          <SvDivider />
          <ConfirmRow
            label={text('trading.newCredit')}
            value={newCreditStr(
              isBuy ? order.total() : order.amount,
              availableFund,
              FundFunctions.moneyPrecision(spent),
            )}
            symbol={isBuy ? quoteSymbol : baseSymbol}
          />
        </>
      ) : null}
    </SvView>
  );
};

/** Submits the same copy of the form values that it displays. */
const OrderSummary = ({ onClose }: { onClose: () => void }) => {
  const text = useText({ namespace: 'trade' });
  const dispatch = useAppDispatch();
  const { type, side, pair, accountType, shownFund, onSubmitOrder, getValues } = useTradeContext();
  // The preference is stored per order type: limit orders can ask for confirmation while market
  // orders don't.
  const asksFirst = useAppSelector(PrefsSelectors.orderConfirmationSelector)[type];

  // The spread makes an object of its own, and the rows below and `onConfirm` both use it. Calling
  // `getValues` again on confirming could send values that the user hasn't seen.
  const values = { ...getValues() };
  // The form holds strings, while an `Order` needs numbers. '0.0015' becomes 0.0015, and an empty
  // field becomes 0 because `Number('')` is 0.
  const order = new Order({
    price: Number(values.price),
    amount: Number(values.amount),
    side,
    type,
    pair,
  });
  const typeText = type === 'MARKET' ? text('market') : text('limit');
  const sideText = side === 'BUY' ? text('buy') : text('sell');

  // The checkbox shows the opposite of the preference: it is ticked when orders of this type no
  // longer ask. Toggling it changes only the preference, so the order on display still waits for a
  // confirmation or a cancel.
  return (
    <ConfirmModalLayout
      enableDynamicSizing
      contentStyle={GlobalStyles.gp4}
      onCancel={onClose}
      onConfirm={() => void onSubmitOrder(values)}
    >
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
        <SvText variant="body1-medium" ltr style={GlobalStyles.flexShrink}>
          {pair.fullName()}
        </SvText>
        <SvText variant="body1-medium" color={order.color()}>
          {`${typeText} | ${sideText}`}
        </SvText>
      </SvView>
      <SvDivider />
      <ConfirmValues
        order={order}
        accountType={accountType}
        market={pair}
        availableFund={shownFund}
      />
      <SvDivider />
      <SvCheckbox
        label={text('confirmationShow')}
        value={!asksFirst}
        onChange={() => dispatch(PrefsSlice.toggleOrderConfirmation(type))}
      />
    </ConfirmModalLayout>
  );
};

type OrderConfirmModalProps = { open: boolean; setOpen: (open: boolean) => void };

/**
 * The caller keeps the open state. Cancelling the summary and dismissing the sheet go through the
 * same `close`.
 */
export const OrderConfirmModal = ({ open, setOpen }: OrderConfirmModalProps) => {
  const text = useText({ namespace: 'trade' });
  const { side } = useTradeContext();
  const close = () => setOpen(false);
  return (
    <SvModal
      enableDynamicSizing
      title={side === 'BUY' ? text('buyConfirm') : text('sellConfirm')}
      open={open}
      onClose={close}
    >
      <OrderSummary onClose={close} />
    </SvModal>
  );
};
