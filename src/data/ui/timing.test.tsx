/*
 * Runs the countdown and interval hooks under fake timers and checks what they show and when they
 * call back. `own` mounts a hook in a bare component and keeps its newest result in `held`, `pass`
 * moves timers and clock together inside `act`, and `leave` unmounts. Where a test moves the clock
 * alone, it imitates an app in the background.
 */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { useCountdownTimer, useInterval } from './timing';

(globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean }).IS_REACT_ACT_ENVIRONMENT = true;

const Owner = ({ read }: { read: () => void }) => {
  read();
  return null;
};

const own = <T,>(useAccessor: () => T) => {
  const held = { current: undefined as T };
  const root = createRoot(document.createElement('div'));
  const read = () => {
    held.current = useAccessor();
  };
  act(() => root.render(<Owner read={read} />));
  return { held, leave: () => act(() => root.unmount()) };
};

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a countdown shows its time, completes late and can begin anew', () => {
  const onComplete = jest.fn();
  const { held, leave } = own(() => useCountdownTimer({ timer: 75, onComplete }));
  expect(held.current).toMatchObject({ timeStr: '01:15', seconds: 15 });
  pass(15_000);
  expect(held.current).toMatchObject({ minutesStr: '01', seconds: 0 });
  act(() => held.current.startCountdown());
  pass(75_000);
  expect(held.current.timeStr).toBe('00:00');
  // Zero is shown at 75 s. One more tick of 1000 ms and the delay of 200 ms follow, so completion
  // comes 1200 ms later.
  pass(1199);
  expect(onComplete).not.toHaveBeenCalled();
  pass(1);
  expect(onComplete).toHaveBeenCalledTimes(1);
  leave();
});

test('a countdown goes on while another app is in front', () => {
  const { held, leave } = own(() => useCountdownTimer({ timer: 120 }));
  pass(10_000);
  // In the background a phone runs no timers, but its clock goes on.
  jest.setSystemTime(Date.now() + 40_600);
  // 110 s were left. The tick comes 40.6 s late, so it takes off 1 + 40 and leaves 69; the next
  // one follows after 400 ms.
  pass(1000);
  expect(held.current.timeStr).toBe('01:09');
  pass(400);
  expect(held.current.timeStr).toBe('01:08');
  jest.setSystemTime(Date.now() + 600_000);
  pass(1000);
  expect(held.current.timeStr).toBe('00:00');
  leave();
});

test('a paused timer starts only after its interval, but resumes at once', () => {
  const call = jest.fn();
  const { held, leave } = own(() => useInterval(call, 10));
  expect(call).toHaveBeenCalledTimes(1);
  pass(10_000);
  expect(call).toHaveBeenCalledTimes(2);
  act(() => held.current.pause());
  act(() => held.current.start());
  pass(9_000);
  expect(call).toHaveBeenCalledTimes(2);
  act(() => held.current.resume());
  expect(call).toHaveBeenCalledTimes(3);
  act(() => held.current.pause());
  // `start` needs more than the period of 10,000 ms, hence the extra millisecond.
  pass(10_001);
  act(() => held.current.start());
  expect(call).toHaveBeenCalledTimes(4);
  leave();
  pass(60_000);
  expect(call).toHaveBeenCalledTimes(4);
});
