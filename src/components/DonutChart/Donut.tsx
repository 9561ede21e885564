import { arc, pie } from 'd3-shape';
import { G, Path, Svg } from 'react-native-svg';
import { useAppTheme } from '#/data/ui/useAppTheme';

export type DonutSlice = { value: number; color: string; label: string };

export type DonutChartProps = { data: DonutSlice[]; size: number; innerRadius: number };

/** A donut chart, clockwise from the top. Without positive values it is a grey ring. */
export const Donut = ({ data, size, innerRadius }: DonutChartProps) => {
  const { colors } = useAppTheme();
  // Debts are negative and have no slice.
  const held = data.filter(({ value }) => value > 0);
  const slices = held.length > 0 ? held : [{ value: 100, color: colors.border, label: '' }];

  const angles = pie<DonutSlice>()
    .value(({ value }) => value)
    .sort(null)(slices);
  const outline = arc<(typeof angles)[number]>()
    .innerRadius(innerRadius)
    .outerRadius(size / 2);

  return (
    <Svg aria-hidden width={size} height={size}>
      <G x={size / 2} y={size / 2}>
        {angles.map((slice) => (
          <Path key={slice.data.label} d={outline(slice) ?? undefined} fill={slice.data.color} />
        ))}
      </G>
    </Svg>
  );
};
