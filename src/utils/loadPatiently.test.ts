import { loadPatiently } from './loadPatiently';

jest.mock('#/platform/appControl', () => ({ needsRestart: async () => true }));

test.each([
  [1, 0],
  [2, 1],
])('code that fails to load %i times causes %i restarts', async (failures, restarts) => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const load = jest.fn(async () => 'code');
  for (let i = 0; i < failures; i += 1) load.mockRejectedValueOnce(new Error('Not loaded'));
  const restart = jest.fn();
  const loaded = loadPatiently(load, restart);
  await jest.runAllTimersAsync();
  expect(await loaded).toBe('code');
  expect(restart).toHaveBeenCalledTimes(restarts);
});

test('code that fails to load and is no longer wanted causes neither a retry nor a restart', async () => {
  const load = jest.fn().mockRejectedValue(new Error('Not loaded'));
  const restart = jest.fn();
  await expect(loadPatiently(load, restart, () => false)).rejects.toThrow('Not loaded');
  expect(load).toHaveBeenCalledTimes(1);
  expect(restart).not.toHaveBeenCalled();
});
