/*
 * Checks that missing values split the chart into separate pieces and that no NaN reaches the
 * markup. The mocks supply a fixed size and plain `path` elements, so the test can read the drawn
 * paths directly.
 */
import type { ReactNode } from 'react';
import { renderInApp } from '#/testing/renderInApp';
import { CartesianChart } from './CartesianChart';
import type { ChartSize } from './ChartBox';

// jsdom has no layout and runs no animations.
jest.mock('./ChartBox', () => ({
  ChartBox: ({ children }: { children: (size: ChartSize) => ReactNode }) => (
    <svg aria-label="chart">{children({ width: 390, height: 300 })}</svg>
  ),
}));
jest.mock('./MovingPath', () => ({ MovingPath: ({ d }: { d: string }) => <path d={d} /> }));

const DAY = 86_400_000;

test.each([
  // `pieces`: the number of separate areas, of separate curves and of dots.
  { values: [5, 6, 7, 6, 8], pieces: [1, 1, 5] },
  { values: [5, 6, Number.NaN, 6, 8], pieces: [2, 2, 4] },
  { values: [Number.NaN, 6, Number.NaN], pieces: [1, 1, 1] },
  { values: [Number.NaN, Number.NaN], pieces: [] },
])('a day without a value is a gap: $values', async ({ values, pieces }) => {
  const data = values.map((y, day) => ({ x: Date.UTC(2026, 0, 1) + day * DAY, y }));
  const { page, remove } = await renderInApp(<CartesianChart data={data} padding={16} />);
  const paths = [...page.querySelectorAll('path')].map((path) => path.getAttribute('d'));
  expect(page.innerHTML).not.toContain('NaN');
  // Each piece starts with one `M` command, and the paths come in the order area, curve, dots.
  // `[5, 6, NaN, 6, 8]` has two runs and four known points, hence `[2, 2, 4]`. Without any known
  // value the chart renders nothing, hence `[]`.
  expect(paths.map((path) => path?.match(/M/g)?.length ?? 0)).toEqual(pieces);
  await remove();
});
