/*
 * Checks when `useFocusCacheInterval` calls its service, with focus, sign-in and time under the
 * tests' control. `go` sets `inFront` and calls the screen's listeners, `setSignedIn` changes the
 * token in the store, and `pass` moves the timers. The tests share `refresh` and the store, so the
 * second one clears the mock and signs in again.
 */
import { NavigationContext } from '@react-navigation/native';
import { focusManager } from '@tanstack/react-query';
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { type IntervalOptions, useFocusCacheInterval } from './cacheInterval';

(globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean }).IS_REACT_ACT_ENVIRONMENT = true;

const listeners: Record<string, Set<() => void>> = { focus: new Set(), blur: new Set() };
let inFront = true;
const navigation = {
  isFocused: () => inFront,
  addListener: (event: string, listener: () => void) => {
    listeners[event]?.add(listener);
    return () => listeners[event]?.delete(listener);
  },
};

const refresh = jest.fn();
const Screen = ({ options }: { options?: IntervalOptions }) => {
  useFocusCacheInterval(refresh, { ...options, queryKey: ['data'] });
  return null;
};
const draw = async (options?: IntervalOptions) => {
  const root = createRoot(document.createElement('div'));
  await act(async () =>
    root.render(
      <Provider store={store}>
        <NavigationContext.Provider value={navigation as never}>
          <Screen options={options} />
        </NavigationContext.Provider>
      </Provider>,
    ),
  );
  return root;
};

const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
const go = async (event: 'focus' | 'blur') => {
  inFront = event === 'focus';
  await act(async () => {
    for (const listener of listeners[event] ?? []) listener();
  });
  // A focused screen refreshes through `afterInteractions`, so some time must pass before the call
  // shows.
  await pass(1);
};
const setSignedIn = (token: string) =>
  act(async () => {
    store.dispatch(UserSlice.setUserToken({ token, refreshToken: '' }));
  });

test("a user's data is refreshed while its screen is in front, and not in quick succession", async () => {
  jest.useFakeTimers();
  store.dispatch(UserSlice.setTwoFaStatus({} as never));
  const root = await draw();
  await pass(100);
  expect(refresh).toHaveBeenCalledTimes(0);

  await setSignedIn('token');
  await pass(1);
  expect(refresh).toHaveBeenCalledTimes(1);
  await go('blur');
  await go('focus');
  // The screen came back within 5 s of the last refresh, so no new one was made.
  expect(refresh).toHaveBeenCalledTimes(1);
  await pass(40);
  expect(refresh).toHaveBeenCalledTimes(2);

  await go('blur');
  await pass(100);
  expect(refresh).toHaveBeenCalledTimes(2);
  await go('focus');
  expect(refresh).toHaveBeenCalledTimes(3);

  // The app goes to the background while the screen stays focused: the interval goes on firing but
  // skips its turns.
  await act(async () => focusManager.setFocused(false));
  await pass(100);
  expect(refresh).toHaveBeenCalledTimes(3);
  await act(async () => focusManager.setFocused(true));
  expect(refresh).toHaveBeenCalledTimes(4);

  await setSignedIn('');
  await pass(100);
  expect(refresh).toHaveBeenCalledTimes(4);
  act(() => root.unmount());
});

test('a refresh every 5 seconds leaves out no turn, however late the one before came', async () => {
  jest.useFakeTimers();
  refresh.mockClear();
  await setSignedIn('token');
  const root = await draw({ interval: 5 });
  await pass(1);
  // A late turn records a late time, which shortens the gap to the next: 80 ms late leaves 4920
  // ms, and 120 ms leaves 4880 ms. A minimum of 5000 ms would skip those turns; the timer's 2500
  // ms lets them run.
  const lateness = [80, 0, 120, 0];
  for (const [turn, late] of lateness.entries()) {
    jest.setSystemTime(Date.now() + late);
    await pass(5);
    // Puts the clock back, so that one turn's lateness doesn't carry over to the next.
    jest.setSystemTime(Date.now() - late);
    // One call comes from the mount and one from each turn so far, and `turn` counts from 0.
    expect(refresh).toHaveBeenCalledTimes(turn + 2);
  }
  act(() => root.unmount());
});
