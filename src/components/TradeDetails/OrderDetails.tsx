/*
 * Renders one order as a column of label and value rows under the icon and name of its pair. The
 * order formats its own figures, and this component decides with which precision and symbol, so
 * the currencies of the pair are worked out first and the rows are built from them. Rows with
 * special styling are written out, while the plain numeric ones come from a table of tuples. A row
 * for the reason is added at the end if the order has one.
 */
import { CoinIcon } from '#/components/CoinIcon/CoinIcon';
import { KeyValue } from '#/components/KeyValue/KeyValue';
import { OrderStatusText } from '#/components/OrderCard/OrderStatusText';
import { useOrderLabels } from '#/components/OrderCard/orderLabels';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { FundFunctions } from '#/models/currencyLookup';
import type { Pair } from '#/models/pair';
import type { UserOrder } from '#/models/userOrder';
import { GlobalStyles } from '#/theme/globalStyles';
import type { TextVariant } from '#/theme/textVariants';

const LABEL = { variant: 'subtitle2-regular', color: 'textSecondary' } as const;
const VALUE = { variant: 'subtitle2-regular' } as const;
/**
 * Numbers and dates run left to right even in a right-to-left layout.
 */
const NUMBER = { ...VALUE, ltr: true } as const;

/**
 * The variant applies to the side row alone; the other values keep the shared style.
 */
type OrderDetailsProps = { order: UserOrder; pair: Pair; sideVariant?: TextVariant };

export const OrderDetails = ({
  order,
  pair,
  sideVariant = 'subtitle2-regular',
}: OrderDetailsProps) => {
  const text = useText({ namespace: 'trade' });
  const labels = useOrderLabels(order);
  const base = { symbol: pair.baseSymbol(), precision: pair.baseCurrency.precision };
  const quote = { symbol: pair.quoteSymbol(), precision: pair.quoteCurrency.precision };
  // Same symbol as the quote but its own precision: prices are formatted with the precision of the
  // quote currency, totals and quote fees with this one.
  const money = { ...quote, precision: FundFunctions.moneyPrecision(pair.quoteCurrency) };
  // The fee is shown in the currency the order brings in: a SELL is charged in the quote currency,
  // any other side in the base currency.
  const feeCurrency = order.side === 'SELL' ? money : base;

  // Each tuple holds a text key, a formatted value and a postfix. The percentage has no postfix
  // because its sign is already part of the value. The const assertion keeps the keys as literals,
  // so that the lookup by key stays type-checked.
  const amounts = [
    ['headerTable.amount', order.amountStr(base.precision), base.symbol],
    ['headerTable.filled', order.filledStr(base.precision), base.symbol],
    ['headerTable.leftOver', order.leftOverStr(base.precision), base.symbol],
    ['headerTable.percent', `${order.percentStr()}%`, undefined],
    ['headerTable.price', order.priceStr(quote.precision), quote.symbol],
    ['headerTable.averagePrice', order.averagePriceStr(quote.precision), quote.symbol],
    ['headerTable.totalPrice', order.totalStr(money.precision), money.symbol],
    ['headerTable.fee', order.commissionStr(feeCurrency.precision), feeCurrency.symbol],
  ] as const;

  return (
    <SvView style={GlobalStyles.gp3}>
      <CoinIcon variant="pair" pair={pair} showName />
      <KeyValue
        label={text('headerTable.orderDate')}
        labelProps={LABEL}
        value={order.date('YYYY/MM/DD - HH:mm')}
        valueProps={NUMBER}
      />
      <KeyValue
        label={text('headerTable.orderSide')}
        labelProps={LABEL}
        value={labels.side}
        valueProps={{ variant: sideVariant, color: order.orderTypeColor() }}
      />
      <KeyValue
        label={text('headerTable.orderType')}
        labelProps={LABEL}
        value={labels.type}
        valueProps={VALUE}
      />
      {amounts.map(([key, value, symbol]) => (
        <KeyValue
          key={key}
          label={text(key)}
          labelProps={LABEL}
          value={value}
          valueProps={NUMBER}
          postfix={symbol}
        />
      ))}
      <KeyValue
        label={text('headerTable.status')}
        labelProps={LABEL}
        valueComponent={<OrderStatusText status={order.status} />}
      />
      {order.reason && (
        <KeyValue
          label={text('description')}
          labelProps={LABEL}
          value={order.reason.text}
          valueProps={{ ...VALUE, style: GlobalStyles.flexShrink }}
          gap={4}
        />
      )}
    </SvView>
  );
};
