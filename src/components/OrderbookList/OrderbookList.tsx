import { memo, useCallback, useMemo } from 'react';
import { FlatList, type FlatListProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { useLatest } from '#/data/ui/timing';
import { SvView } from '#/kit';
import type { OrderbookRow as OrderbookLevel } from '#/services/core/types';
import { OrderbookLoading, type OrderbookLoadingProps } from './OrderbookLoading';
import { ORDERBOOK_ROW_HEIGHT, OrderbookRow } from './OrderbookRow';

const LOADING_ROWS = 5;
const FIRST_ROWS = 10;

type RowProps = { style?: StyleProp<ViewStyle> };

type OrderbookListProps = {
  /** One side of the order book, in display order. */
  orderbooks?: OrderbookLevel[];
  baseCurrencyPrecision: number;
  quoteCurrencyPrecision: number;
  reverse?: boolean;
  loading?: boolean;
  rowProps?: RowProps;
  loadingProps?: Omit<OrderbookLoadingProps, 'length'>;
  flatListProps?: Partial<FlatListProps<OrderbookLevel>>;
  style?: StyleProp<ViewStyle>;
  onPress?: (price: number) => void;
};

const idOf = ({ id }: OrderbookLevel) => id;

/** The rows have a fixed height, so the list need not measure them. */
const placeOf = (_: unknown, index: number) => ({
  index,
  length: ORDERBOOK_ROW_HEIGHT,
  offset: ORDERBOOK_ROW_HEIGHT * index,
});

type LevelProps = Omit<React.ComponentProps<typeof OrderbookRow>, 'onRowClick'> & {
  onPress?: (price: number) => void;
};

/** An order book changes several times a second: only the rows that changed are re-rendered. */
const Level = memo(({ onPress, ...rowProps }: LevelProps) => (
  <OrderbookRow {...rowProps} onRowClick={onPress && (() => onPress(rowProps.orderbook.price))} />
));

export const OrderbookList = memo(
  ({
    orderbooks,
    baseCurrencyPrecision,
    quoteCurrencyPrecision,
    reverse,
    loading,
    rowProps,
    loadingProps,
    flatListProps,
    style,
    onPress,
  }: OrderbookListProps) => {
    const latest = useLatest(onPress);
    const press = useCallback((price: number) => latest.current?.(price), [latest]);
    const pressOf = onPress && press;
    // Callers pass a new style object at each render: equal content must not re-render all rows.
    const styleText = JSON.stringify(rowProps?.style);
    // biome-ignore lint/correctness/useExhaustiveDependencies: `styleText` represents the style
    const rowStyle = useMemo(() => rowProps?.style, [styleText]);
    const renderItem = useCallback(
      ({ item }: { item: OrderbookLevel }) => (
        <Level
          key={item.id}
          orderbook={item}
          basePrecision={baseCurrencyPrecision}
          quotePrecision={quoteCurrencyPrecision}
          reverse={reverse}
          style={rowStyle}
          onPress={pressOf}
        />
      ),
      [baseCurrencyPrecision, quoteCurrencyPrecision, reverse, rowStyle, pressOf],
    );

    const list = () => {
      if (loading) return <OrderbookLoading {...loadingProps} length={LOADING_ROWS} />;
      if (!orderbooks) return null;
      // For a few visible rows, plain views are cheaper than a virtualized list.
      if (!flatListProps?.scrollEnabled) {
        return (
          <View style={{ flexDirection: flatListProps?.inverted ? 'column-reverse' : 'column' }}>
            {orderbooks.map((item) => renderItem({ item }))}
          </View>
        );
      }
      return (
        <FlatList
          data={orderbooks}
          keyExtractor={idOf}
          renderItem={renderItem}
          getItemLayout={placeOf}
          removeClippedSubviews
          initialNumToRender={Math.min(FIRST_ROWS, orderbooks.length)}
          maxToRenderPerBatch={10}
          updateCellsBatchingPeriod={16}
          windowSize={3}
          {...flatListProps}
        />
      );
    };
    return <SvView style={[{ flex: 1 }, style]}>{list()}</SvView>;
  },
);
