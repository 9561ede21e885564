/*
 * Loads notifications page by page, either all or only the unread ones, and marks single ones as
 * read in the cache. The two parts depend on each other: `markSeen` leaves read rows in the cached
 * unread list, and the page offset leaves them out of its count.
 */
import type { InfiniteData } from '@tanstack/react-query';
import { NOTIFICATIONS_QUERY_KEY } from '#/constants/keys';
import { useChaparPagination } from '#/data/requests/useChaparPagination';
import { Notification } from '#/models/notification';
import type { ChaparResult, PagedList } from '#/services/chapar/types';
import type { NotificationRecord } from '#/services/user/notifications';
import { UserChapar } from '#/services/user/userChapar';
import { queryClient } from '#/state/queryClient';

type Page = ChaparResult<PagedList<NotificationRecord>>;

const rowsOf = (pages: Page[]) => pages.flatMap(({ data }) => data?.dataList ?? []);

/**
 * Both lists share the first part of the key, by which `markSeen` reaches them together.
 */
export const notificationsKey = (unread: boolean) => [
  NOTIFICATIONS_QUERY_KEY,
  unread ? 'unread' : 'all',
];

/**
 * With 30 rows loaded and 3 of them read since, the unread list goes on at offset 27, the list of
 * all at 30.
 */
export const useNotifications = (unread: boolean) =>
  useChaparPagination({
    queryKey: notificationsKey(unread),
    queryFn: ({ pageParam }) => UserChapar.getNotifications({ skip: pageParam, unread }),
    // Notifications that were read since are no longer in the server's unread list, so the offset
    // excludes them.
    nextPageParam: (pages) => rowsOf(pages).filter(({ isSeen }) => !(unread && isSeen)).length,
    uniqueBy: 'id',
    select: (message) => new Notification(message),
  });

/** Updates the cached lists, so that the notification keeps its place until they are refetched. */
export const markSeen = (id: number) => {
  // Copies the row instead of changing it, and the pages around it are copied too, so that the
  // change shows as new references. A query without cached data stays untouched.
  const mark = (row: NotificationRecord) => (row.id === id ? { ...row, isSeen: true } : row);
  queryClient.setQueriesData<InfiniteData<Page>>(
    { queryKey: [NOTIFICATIONS_QUERY_KEY] },
    (held) =>
      held && {
        ...held,
        pages: held.pages.map((page) =>
          page.data
            ? { ...page, data: { ...page.data, dataList: page.data.dataList.map(mark) } }
            : page,
        ),
      },
  );
};
