/*
 * Turns dated values into an area, a curve and dots above labelled axes. `CartesianChart` first
 * makes sure that there is a value to draw, then `ChartBox` supplies the size, and `Drawing`
 * computes scales and paths from both. The lowest and highest value are taken from the known
 * points, so at least one must exist.
 */
import { scaleLinear } from 'd3-scale';
import { area, curveCatmullRom, line } from 'd3-shape';
import { useMemo } from 'react';
import { G } from 'react-native-svg';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { formatDate } from '#/utils/dateUtils';
import { addComma } from '#/utils/numberUtils';
import { ChartAxes, X_LABELS_HEIGHT } from './ChartAxes';
import { ChartBox, type ChartSize } from './ChartBox';
import { MovingPath } from './MovingPath';

export type ChartPoint = { x: number; y: number };

const TICKS = 7;
const LABELS_WIDTH = 64;
/** Space between the ends of the chart and its first and last point. */
const [BEFORE, AFTER] = [5, 15];
const DOT = 3;
/** Free space below the lowest point, as a share of the range of values. */
const GROUND = 0.1;
const CURVE = curveCatmullRom.alpha(1);

/** A day without a value is a gap in the chart: NaN in a path crashes the app on Android. */
const isKnown = (point: ChartPoint) => Number.isFinite(point.y);
const dayLabel = (time: number) => formatDate(time, 'MM/DD');
/**
 * Two half circles that start at the left edge: `dot(10, 20)` gives `M7 20a3 3 0 1 0 6 0a3 3 0 1 0
 * -6 0`. As a path, all dots can be joined into one element.
 */
const dot = (x: number, y: number) =>
  `M${x - DOT} ${y}a${DOT} ${DOT} 0 1 0 ${2 * DOT} 0a${DOT} ${DOT} 0 1 0 ${-2 * DOT} 0`;
const valueLabel = (value: number) => addComma(value);

type CartesianChartProps = { data: ChartPoint[]; padding: number };

const Drawing = ({ data, padding, width, height }: CartesianChartProps & ChartSize) => {
  const { colors } = useAppTheme();
  // `ChartAxes` is memoised, so the scales and `days` must keep their identity between renders.
  const { x, y, days, curve, ground, dots } = useMemo(() => {
    const known = data.filter(isKnown);
    // Days without a value are included, so a gap keeps its width and its date label.
    const times = data.map((point) => point.x);
    const values = known.map((point) => point.y);
    const bottom = height - X_LABELS_HEIGHT;
    const ends = [LABELS_WIDTH, width - padding] as const;
    // A helper scale that puts the first and last day inside the ends. With a width of 390 and a
    // padding of 16, the ends are 64 and 374 and the days run from 69 to 359.
    const between = scaleLinear(
      [Math.min(...times), Math.max(...times)],
      [ends[0] + BEFORE, ends[1] - AFTER],
    );
    // Inverting the ends extends the time range to the full width, so the grid lines reach 64 and
    // 374 while the points stay where `between` puts them.
    const toX = scaleLinear(ends.map(between.invert), ends);
    const highest = Math.max(...values);
    const lowest = Math.min(...values);
    // Values from 5 to 8 give a scale that starts at 4.7. If all values are equal, d3 places them
    // halfway up.
    const toY = scaleLinear([lowest - GROUND * (highest - lowest), highest], [bottom, padding]);
    const across = (point: ChartPoint) => toX(point.x);
    const up = (point: ChartPoint) => toY(point.y);
    return {
      x: toX,
      y: toY,
      days: times,
      curve: line<ChartPoint>(across, up).defined(isKnown).curve(CURVE)(data) ?? '',
      ground: area<ChartPoint>(across, bottom, up).defined(isKnown).curve(CURVE)(data) ?? '',
      dots: known.map((point) => dot(across(point), up(point))).join(''),
    };
  }, [data, padding, width, height]);

  return (
    <G>
      <ChartAxes
        labelsWidth={LABELS_WIDTH}
        x={x}
        y={y}
        ticks={TICKS}
        xTicks={days}
        xLabel={dayLabel}
        yLabel={valueLabel}
      />
      <MovingPath d={ground} fill={colors.primary} fillOpacity={0.2} />
      <MovingPath d={curve} fill="none" stroke={colors.primary} strokeWidth={1} />
      <MovingPath d={dots} fill={colors.primary} />
    </G>
  );
};

/** A curve of daily values with a filled area below it. */
export const CartesianChart = ({ data, padding }: CartesianChartProps) =>
  data.some(isKnown) ? (
    <ChartBox>{(size) => <Drawing {...size} data={data} padding={padding} />}</ChartBox>
  ) : null;
