import { setTimeout as wait } from 'node:timers/promises';
import { act } from 'react';
import { draw } from '#/testing/draw';
import { AppUtils } from '#/utils/appUtils';
import { SvButton2 } from './SvButton2';

test('the second press of a double tap sends nothing, also before the overlay is drawn', async () => {
  const send = jest.fn(AppUtils.showLoading);
  const { press, remove } = await draw(<SvButton2 onPress={() => send()}>Send</SvButton2>);
  await act(() => wait(600));
  await press('Send', 2);
  expect(send).toHaveBeenCalledTimes(1);
  AppUtils.hideLoading();
  await press('Send');
  expect(send).toHaveBeenCalledTimes(2);
  await remove();
});
