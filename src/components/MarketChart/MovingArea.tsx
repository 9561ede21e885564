import { useEffect, useRef } from 'react';
import { MovingPath } from './MovingPath';

export type PlacedPoint = { x: number; y: number };

/** The interpolated height of a line at `x`; beyond its ends, the height of the nearest end. */
const heightAt = (points: PlacedPoint[], x: number, fallback: number): number => {
  const next = points.findIndex((point) => point.x >= x);
  const after = points[next];
  const before = points[next - 1];
  if (!after) return points.at(-1)?.y ?? fallback;
  if (!before || after.x === before.x) return after.y;
  return before.y + ((after.y - before.y) * (x - before.x)) / (after.x - before.x);
};

const outline = (points: PlacedPoint[], bottom: number): string => {
  const [first, last] = [points[0], points.at(-1)];
  if (!first || !last) return 'M0 0';
  return `M${first.x} ${bottom}${points.map(({ x, y }) => `L${x} ${y}`).join('')}L${last.x} ${bottom}Z`;
};

type MovingAreaProps = {
  /** Sorted from left to right. */
  points: PlacedPoint[];
  bottom: number;
  color: string;
  opacity: number;
  edgeColor: string;
};

/** An animated area below a line. New points start on the previous line. */
export const MovingArea = ({ points, bottom, color, opacity, edgeColor }: MovingAreaProps) => {
  const shown = useRef<PlacedPoint[]>([]);
  const start = points.map(({ x }) => ({ x, y: heightAt(shown.current, x, bottom) }));
  useEffect(() => {
    shown.current = points;
  }, [points]);
  return (
    <MovingPath
      d={outline(points, bottom)}
      from={outline(start, bottom)}
      fill={color}
      fillOpacity={opacity}
      stroke={edgeColor}
      strokeWidth={1}
    />
  );
};
