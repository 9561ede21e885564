/*
 * Shows how the value of an order book divides between buyers and sellers, as a two-coloured bar
 * with a percentage at either end. `OrdersWeight` chooses between nothing, a placeholder and the
 * bar; `WeightBar` takes its numbers from `orderShares`. The widths use the exact share and the
 * labels the rounded one, so the two can differ by less than one percent.
 */
import { memo, useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvShimmer, SvText, SvTooltip, SvView } from '#/kit';
import type { OrderbookRow } from '#/services/core/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { orderShares } from './orderShares';

const HEIGHT = 20;

type OrdersWeightProps = {
  buyOrders: OrderbookRow[];
  sellOrders: OrderbookRow[];
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * Has the same height as the bar, so the layout below does not jump when the orders arrive.
 */
const Loading = () => (
  <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp1]}>
    <SvView flex={1}>
      <SvShimmer height={HEIGHT} />
    </SvView>
    <SvView flex={1}>
      <SvShimmer height={HEIGHT} />
    </SvView>
  </SvView>
);

const WeightBar = ({ buyOrders, sellOrders }: OrdersWeightProps) => {
  const { colors } = useAppTheme();
  // The sums are taken again only when one of the arrays is replaced; changing an array in place
  // would leave the old shares on screen.
  const { share, buyLabel, sellLabel } = useMemo(
    () => orderShares(buyOrders, sellOrders),
    [buyOrders, sellOrders],
  );
  // With a `flexBasis` of 0 the width depends on the weight alone, and a weight of 0 leaves no
  // width.
  const segment = (weight: number, color: string) => (
    <SvView style={{ flexGrow: weight, flexBasis: 0, borderRadius: 4, backgroundColor: color }} />
  );
  // The two weights add up to 10. A share of 33.2 gives 3.32 and 6.68, under the labels 34% and
  // 66%. The labels lie in an absolute layer, so they do not affect the widths.
  return (
    <SvView style={{ width: '100%', height: HEIGHT }}>
      <SvView style={[GlobalStyles.flexRow, { height: HEIGHT }]}>
        {segment(share / 10, colors.success400)}
        {segment(10 - share / 10, colors.error400)}
      </SvView>
      <SvView
        style={[
          GlobalStyles.flexRowBetween,
          GlobalStyles.px2,
          { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0 },
        ]}
      >
        <SvText ltr variant="caption-regular">
          {`${buyLabel}%`}
        </SvText>
        <SvText ltr variant="caption-regular">
          {`${sellLabel}%`}
        </SvText>
      </SvView>
    </SvView>
  );
};

/** Compares the values of the buy and sell orders, counting up to 100 price levels of each. */
export const OrdersWeight = memo((props: OrdersWeightProps) => {
  const text = useText({ namespace: 'market' });
  const { buyOrders, sellOrders, loading, style } = props;
  // Only a book with no orders at all is left out. If one side has orders, the bar is still drawn,
  // for example as 100% and 0%.
  if (!loading && !buyOrders.length && !sellOrders.length) return null;
  return (
    <SvView style={[GlobalStyles.gp1, style]}>
      <SvView style={GlobalStyles.flexRowBetween}>
        <SvText variant="subtitle2-regular">{text('buy')}</SvText>
        <SvText variant="subtitle2-regular">{text('sell')}</SvText>
      </SvView>
      {loading ? (
        <Loading />
      ) : (
        <SvTooltip title={text('orderbookWeightNote')}>
          <WeightBar {...props} />
        </SvTooltip>
      )}
    </SvView>
  );
});
