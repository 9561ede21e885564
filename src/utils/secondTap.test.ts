import { renderHook } from '#/testing/renderHook';
import { useStillList } from './secondTap';

test('a row takes no press just after it has moved, whatever happens below it', async () => {
  let clock = 0;
  const now = jest.spyOn(Date, 'now').mockImplementation(() => clock);
  let list = [1, 2, 3].map((id) => ({ id }));
  const rows = renderHook(() => useStillList(list));
  const pressed: number[] = [];
  const press = (id: number) => rows.run(() => rows.current()(id, async () => pressed.push(id)));

  await rows.draw();
  await press(1);
  expect(pressed).toEqual([]);

  clock += 1000;
  list = [1, 3].map((id) => ({ id }));
  await rows.draw();
  await press(3);
  await press(1);
  expect(pressed).toEqual([1]);

  clock += 1000;
  await press(3);
  expect(pressed).toEqual([1, 3]);
  await rows.unmount();
  now.mockRestore();
});
