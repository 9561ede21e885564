import type { ScaleLinear } from 'd3-scale';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { G, Line, Text } from 'react-native-svg';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useChartFont } from './useChartFont';

export const X_LABELS_HEIGHT = 18;

type Scale = ScaleLinear<number, number>;

type ChartAxesProps = {
  /** Width of the value labels left of the chart. */
  labelsWidth: number;
  x: Scale;
  y: Scale;
  ticks: number;
  /** The values that are labelled below the chart; by default the ticks of the scale. */
  xTicks?: number[];
  xLabel: (value: number) => string;
  yLabel: (value: number) => string;
};

/** The grid lines of a chart and their labels. Charts run from left to right in both languages. */
export const ChartAxes = memo(
  ({ labelsWidth, x, y, ticks, xTicks, xLabel, yLabel }: ChartAxesProps) => {
    const { colors } = useAppTheme();
    const font = useChartFont();
    const [left = 0, right = 0] = x.range();
    const [bottom = 0, top = 0] = y.range();
    const line = {
      stroke: colors.textDisabled,
      strokeOpacity: 0.5,
      strokeWidth: StyleSheet.hairlineWidth,
    };
    const label = { ...font, fill: colors.textSecondary, textAnchor: 'middle' } as const;
    return (
      <G>
        {y.ticks(ticks).map((value) => (
          <G key={`y${value}`}>
            <Line {...line} x1={left} x2={right} y1={y(value)} y2={y(value)} />
            <Text {...label} x={left - labelsWidth / 2} y={y(value) + 3}>
              {yLabel(value)}
            </Text>
          </G>
        ))}
        {(xTicks ?? x.ticks(ticks)).map((value) => (
          <G key={`x${value}`}>
            <Line {...line} x1={x(value)} x2={x(value)} y1={bottom} y2={top} />
            <Text {...label} x={x(value)} y={bottom + X_LABELS_HEIGHT - 5}>
              {xLabel(value)}
            </Text>
          </G>
        ))}
      </G>
    );
  },
);
