/*
 * Uses a handler that raises the loading overlay and steps fake timers past the periods in which
 * the button drops presses.
 */
import { act } from 'react';
import { renderInApp } from '#/testing/renderInApp';
import { AppUtils } from '#/utils/appUtils';
import { SvButton2 } from './SvButton2';

beforeEach(() => jest.useFakeTimers());

test('an impatient press sends nothing: before the overlay is drawn, under it and right after it', async () => {
  const send = jest.fn(AppUtils.showLoading);
  const { press, remove } = await renderInApp(<SvButton2 onPress={() => send()}>Send</SvButton2>);
  // A freshly mounted button doesn't take presses yet, so time has to pass before the first one
  // can count.
  await act(() => jest.advanceTimersByTimeAsync(600));
  await press('Send', 2);
  expect(send).toHaveBeenCalledTimes(1);
  await act(async () => AppUtils.hideLoading());
  await press('Send');
  expect(send).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(600));
  await press('Send');
  expect(send).toHaveBeenCalledTimes(2);
  await remove();
  // The second accepted press raised the overlay again; lowering it keeps this shared state from
  // leaking into a later test.
  AppUtils.hideLoading();
});
