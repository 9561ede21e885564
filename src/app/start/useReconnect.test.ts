import { focusManager, onlineManager } from '@tanstack/react-query';
import { renderHook } from '#/testing/renderHook';
import { useReconnect } from './useReconnect';

const mockSetup = jest.fn();
// The other loaders import font files.
jest.mock('./loaders', () => ({ useCoreLoad: () => ({ setup: mockSetup }) }));

test('the requests of the start are repeated on reconnect, for a hidden app on its return', async () => {
  const hook = renderHook(useReconnect);
  await hook.draw();
  const reconnect = () => {
    onlineManager.setOnline(false);
    onlineManager.setOnline(true);
  };
  await hook.run(reconnect);
  expect(mockSetup).toHaveBeenCalledTimes(1);

  focusManager.setFocused(false);
  await hook.run(reconnect);
  await hook.run(reconnect);
  expect(mockSetup).toHaveBeenCalledTimes(1);
  await hook.run(() => focusManager.setFocused(true));
  expect(mockSetup).toHaveBeenCalledTimes(2);
  await hook.unmount();
});
