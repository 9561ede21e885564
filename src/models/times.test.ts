/*
 * Checks that five models bring a UTC text, milliseconds or seconds to the same moment in device
 * time. The expected texts hold for a device at UTC+3:30 that shows Persian dates.
 */
import '#/state/store';
import { Convert } from '#/screens/Convert/convertOrder';
import { LoginHistory } from './logins';
import { Notification } from './notification';
import { Trade } from './trade';
import { UserOrder } from './userOrder';

/**
 * Date.UTC counts months from 0, so 2 is March. 10:00:05 UTC is 13:30:05 at UTC+3:30.
 */
const MS = Date.UTC(2024, 2, 20, 10, 0, 5);
const NAME = { en: '', fa: '' };

test('times are those of the device, whatever unit or form the exchange sends', () => {
  const times = [
    new Trade({ date: '2024-03-20T10:00:05' } as never).timeStr(),
    new UserOrder({ createdAtMS: MS } as never).date('HH:mm:ss'),
    new Convert({ createdAt: MS / 1000 } as never).createdAtStr(),
    new LoginHistory({ createdAt: MS / 1000, status: NAME } as never).date(),
    new Notification({ createdAt: MS / 1000, title: NAME, text: NAME } as never).date(),
  ];
  expect(times).toEqual([
    '13:30:05',
    '13:30:05',
    '1403.01.01 - 13:30:05',
    '1403/01/01 13:30',
    '1403/01/01 - 13:30',
  ]);
});
