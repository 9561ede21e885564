/*
 * Draws the order book as two areas, buys and sells, with a marker at the last traded price.
 * `MarketDepthChart` combines the live lists and the price into one series, `ChartBox` adds the
 * size, and `DepthDrawing` converts the series to screen positions. In the series, `y1` belongs to
 * the buys, `y2` to the sells and `y3` to the marker, and a point may lack some of them.
 */
import { type ScaleLinear, scaleLinear } from 'd3-scale';
import { useMemo } from 'react';
import { G, Text } from 'react-native-svg';
import { useOrderbook } from '#/data/markets/orderbook';
import { usePairLastTradePrice } from '#/data/markets/pairs';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import type { Pair } from '#/models/pair';
import { abstractValue, addComma } from '#/utils/numberUtils';
import { ChartAxes, X_LABELS_HEIGHT } from './ChartAxes';
import { ChartBox, type ChartSize } from './ChartBox';
import { type DepthPoint, depthSeries } from './depthSeries';
import { ChartLoading } from './LazyChart';
import { MovingArea, type PlacedPoint } from './MovingArea';
import { MovingPath } from './MovingPath';
import { useChartFont } from './useChartFont';

const TICKS = 6;
/**
 * Complete labels are longer than abbreviated ones, so fewer of them are requested.
 */
const LONG_TICKS = 3;
const LABELS_WIDTH = 44;
const END = 24;
/** Space above the curves for the marker's label. */
const TOP = 18;
/**
 * Half the width reserved for the marker's label, used to keep it inside the chart.
 */
const LABEL_HALF = 36;

/**
 * Drops the points that lack the given side and sorts the rest by price, because `MovingArea`
 * needs them from left to right. The sort works on a new array and leaves the series unchanged.
 */
const pointsOf = (series: DepthPoint[], key: 'y1' | 'y2'): PlacedPoint[] =>
  series
    .flatMap((point) => (point[key] === undefined ? [] : [{ x: point.x, y: point[key] }]))
    .sort((a, b) => a.x - b.x);

/** Uses complete labels if the abbreviated ones are equal, since the prices can be very close. */
const priceAxis = (x: ScaleLinear<number, number>) => {
  // d3 treats the count as a hint, so the number of ticks can differ from it.
  const ticks = x.ticks(TICKS);
  // Duplicates shrink the set: six ticks with only four different labels give 4 instead of 6, and
  // the complete labels are used.
  const isTold = new Set(ticks.map(abstractValue)).size === ticks.length;
  return isTold
    ? { xTicks: ticks, xLabel: abstractValue }
    : { xTicks: x.ticks(LONG_TICKS), xLabel: (price: number) => addComma(price) };
};

const DepthDrawing = ({ series, width, height }: ChartSize & { series: DepthPoint[] }) => {
  const { colors } = useAppTheme();
  const text = useText({ namespace: 'market' });
  const font = useChartFont();

  const { x, prices, y, buys, sells, marker } = useMemo(() => {
    const places = series.map((point) => point.x);
    // Missing heights count as 0; an undefined one would turn the maximum into NaN.
    const highest = Math.max(...series.map(({ y1 = 0, y2 = 0, y3 = 0 }) => Math.max(y1, y2, y3)));
    const toX = scaleLinear(
      [Math.min(...places), Math.max(...places)],
      [LABELS_WIDTH, width - END],
    );
    // Amounts start at 0 on the bottom line. With a height of 300, 0 lies at 282, the highest
    // amount at 18 and half of it at 150.
    const toY = scaleLinear([0, highest], [height - X_LABELS_HEIGHT, TOP]);
    const place = (key: 'y1' | 'y2') =>
      pointsOf(series, key).map((point) => ({ x: toX(point.x), y: toY(point.y) }));
    // Without a point that has `y3` there is no marker, and the line and its label are left out.
    const last = series.find(({ y3 }) => y3 !== undefined);
    return {
      x: toX,
      prices: priceAxis(toX),
      y: toY,
      buys: place('y1'),
      sells: place('y2'),
      marker: last && { x: toX(last.x), y: toY(last.y3 ?? 0) },
    };
  }, [series, width, height]);

  // The same height as 0 on the `y` scale, so the areas and the marker line stand on the axis. The
  // label is centred on the marker but kept 36 from both sides: at a width of 390, a marker at 366
  // gets its label at 354.
  const bottom = height - X_LABELS_HEIGHT;
  return (
    <G>
      <ChartAxes
        labelsWidth={LABELS_WIDTH}
        x={x}
        y={y}
        ticks={TICKS}
        {...prices}
        yLabel={abstractValue}
      />
      <MovingArea
        points={buys}
        bottom={bottom}
        color={colors.success100}
        edgeColor={colors.success}
        opacity={0.5}
      />
      <MovingArea
        points={sells}
        bottom={bottom}
        color={colors.error100}
        edgeColor={colors.error}
        opacity={0.5}
      />
      {marker && (
        <G>
          <MovingPath
            d={`M${marker.x} ${bottom}L${marker.x} ${marker.y}`}
            stroke={colors.textDisabled}
            strokeWidth={1.5}
          />
          <Text
            {...font}
            x={Math.min(Math.max(marker.x, LABEL_HALF), width - LABEL_HALF)}
            y={marker.y - 6}
            textAnchor="middle"
            fill={colors.textSecondary}
          >
            {text('marketPrice')}
          </Text>
        </G>
      )}
    </G>
  );
};

/** A live chart of the amounts that are offered for sale and purchase up to each price. */
export const MarketDepthChart = ({ pair }: { pair: Pair }) => {
  const { buyList, sellList, isLoading } = useOrderbook({ pair });
  const lastPrice = usePairLastTradePrice(pair.pairId);
  // Memoised so that an unrelated render keeps the series, and with it the scales and points
  // computed from it.
  const series = useMemo(
    () => depthSeries(buyList, sellList, lastPrice),
    [buyList, sellList, lastPrice],
  );
  // An empty series must not reach the drawing, since the minimum and maximum of no prices are
  // infinite. Once loading has ended, an empty order book shows nothing.
  if (!series.length) return isLoading ? <ChartLoading /> : null;
  return <ChartBox>{(size) => <DepthDrawing {...size} series={series} />}</ChartBox>;
};
