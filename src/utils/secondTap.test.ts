/*
 * Replays five successive lists against a mocked clock and checks which rows take a press right
 * after each draw.
 */
import { renderHook } from '#/testing/renderHook';
import { useIsRowStill } from './secondTap';

test('a row takes no press just after it may have moved', async () => {
  let clock = 0;
  const now = jest.spyOn(Date, 'now').mockImplementation(() => clock);
  let list: { id: number }[] = [];
  const rows = renderHook(() => useIsRowStill(list));

  const steps: [what: string, ids: number[], taken: number[]][] = [
    ['all are new', [1, 2, 3], []],
    ['the last one is new', [1, 2, 3, 4], [1, 2, 3]],
    ['another one stands in the place of the second', [1, 5, 3, 4], [1, 3, 4]],
    ['the page may have scrolled', [6, 1, 3, 4], []],
    ['the page may have got shorter', [1, 3, 4], []],
  ];
  for (const [what, ids, taken] of steps) {
    list = ids.map((id) => ({ id }));
    await rows.draw();
    expect([what, ids.filter(rows.current())]).toEqual([what, taken]);
    // A second exceeds SECOND_TAP, so rows that keep their place in the next step are already
    // still, and only that step's changes are refused.
    clock += 1000;
  }
  expect(rows.current()(3)).toBe(true);
  await rows.unmount();
  now.mockRestore();
});
