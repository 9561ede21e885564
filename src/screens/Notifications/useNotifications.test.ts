/*
 * Runs the unread list against a simulated server that leaves out a notification once it is read,
 * and checks that marking as read and loading further pages do not disturb each other.
 */
import type { NotificationRecord } from '#/services/user/notifications';
import { UserChapar } from '#/services/user/userChapar';
import { renderHook } from '#/testing/renderHook';
import { markSeen, useNotifications } from './useNotifications';

const TOTAL = 65;

test('what is read in the unread list keeps its place there, and the next page skips nothing', async () => {
  const read = new Set<number>();
  const text = { en: 'Text', fa: 'متن' };
  jest.spyOn(UserChapar, 'getNotifications').mockImplementation(async ({ skip = 0 }) => {
    const unread = Array.from({ length: TOTAL }, (_, id) => id).filter((id) => !read.has(id));
    const dataList = unread
      .slice(skip, skip + 30)
      .map((id): NotificationRecord => ({ id, title: text, text, isSeen: false, createdAt: id }));
    return { success: true, data: { dataList, pagination: { count: unread.length } } };
  });
  const hook = renderHook(() => useNotifications(true));
  const ids = () => hook.current().list.map(({ id }) => id);
  const everything = Array.from({ length: TOTAL }, (_, id) => id);
  await hook.draw();

  // `read` stands for the server's state and `markSeen` changes only the cache, so both have to be
  // told.
  await hook.run(async () => {
    for (const id of [0, 7, 29]) {
      read.add(id);
      markSeen(id);
    }
  });
  // The first page holds 0 to 29, three of them read, so the next offset is 27, where the server's
  // shortened list has 30. An offset of 30 would start at 33 and lose three. Two calls reach the
  // end; the other two must add nothing.
  for (let page = 0; page < 4; page++) await hook.run(() => hook.current().onFetchMore());
  expect(ids()).toEqual(everything);
  expect(hook.current().list.filter(({ isSeen }) => isSeen)).toHaveLength(3);

  // A refetch takes the server's list as it is now, so 62 remain.
  await hook.run(() => hook.current().refetch());
  expect(ids()).toEqual(everything.filter((id) => !read.has(id)));
  await hook.unmount();
});
