/*
 * Builds a table of four figures from an order and its pair, then renders each as a row labelled
 * with the currency it is measured in. Most of the logic is the choice of currency and precision:
 * prices, amounts and sums of money are rounded differently.
 */
import { NextIcon } from '#/components/NextIcon/NextIcon';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { FundFunctions } from '#/models/currencyLookup';
import { GlobalStyles } from '#/theme/globalStyles';
import {
  OrderCardFrame,
  type OrderCardVariantProps,
  OrderDate,
  OrderFigure,
} from './OrderCardFrame';
import { useOrderLabels } from './orderLabels';

const FIGURE_TEXT = { variant: 'caption-regular' } as const;
/** Lets the label shrink before the value, because currencies can have long names. */
const FIGURE_LABEL = { ...FIGURE_TEXT, style: GlobalStyles.flexShrink };

/** The result of an order: the totals and the average price of its trades. */
export const OrderCardTraded = ({
  order,
  pair,
  bgColor = 'surface',
  onPress,
}: OrderCardVariantProps) => {
  const text = useText({ namespace: 'trade' });
  const labels = useOrderLabels(order);
  const base = { name: pair.baseCurrencyName(), precision: pair.baseCurrency.precision };
  const quote = { name: pair.quoteCurrencyName(), precision: pair.quoteCurrency.precision };
  // The quote currency again, but with the precision for sums of money. The fee of a sale and the
  // total use it, while the average price keeps the precision of the pair's quote currency.
  const money = { ...quote, precision: FundFunctions.moneyPrecision(pair.quoteCurrency) };
  // The fee is shown in the currency that the user receives: the quote currency for a sale, the
  // base currency for a purchase. An order without a side is treated like a purchase.
  const feeCurrency = order.side === 'SELL' ? money : base;

  // Each entry holds a translation key, the currency named in the label and the formatted value.
  // The value must be formatted with the precision of that same currency. `as const` keeps the
  // keys literal, and they also serve as React keys.
  const figures = [
    ['headerTable.averagePrice', quote, order.averagePriceStr(quote.precision)],
    ['headerTable.filled', base, order.filledStr(base.precision)],
    ['headerTable.fee', feeCurrency, order.commissionStr(feeCurrency.precision)],
    ['headerTable.totalPrice', money, order.totalStr(money.precision)],
  ] as const;

  // The chevron appears only with `onPress`, so a card that can't be pressed doesn't promise
  // details.
  return (
    <OrderCardFrame bgColor={bgColor} onPress={onPress}>
      <SvView style={GlobalStyles.gp2}>
        <SvView row style={[GlobalStyles.justifyContentBetween, GlobalStyles.gp2]}>
          <SvView style={GlobalStyles.flexShrink}>
            <SvText variant="caption-bold" numberOfLines={1}>
              {pair.fullName()}
            </SvText>
            <SvText variant="caption-regular" color={order.orderTypeColor()}>
              {labels.side}
            </SvText>
          </SvView>
          <SvView row style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
            <OrderDate order={order} />
            {onPress && <NextIcon size={20} active={false} />}
          </SvView>
        </SvView>
        {figures.map(([key, { name }, value]) => (
          <OrderFigure
            key={key}
            label={`${text(key)} (${name})`}
            labelProps={FIGURE_LABEL}
            value={value}
            ValueProps={FIGURE_TEXT}
          />
        ))}
      </SvView>
    </OrderCardFrame>
  );
};
