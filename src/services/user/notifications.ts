/*
 * Lists the user's notifications page by page and marks one or all of them as read. A list answer
 * passes through `getNotificationsDTO`, which takes the rows from the payload and the paging data
 * from the answer's meta part. The two marking calls have no DTO and return no updated records in
 * the app's form, so callers must refresh or adjust their own list.
 */
import { chapar, setPaginationQueries } from '../chapar/chapar';
import { paginationDTO } from '../chapar/mappings';
import { listOrEmpty, readRows } from '../chapar/readRows';
import type { BilingualText, ChaparMeta, PageArgs, PagedList } from '../chapar/types';

export const GET_NOTIFICATIONS_EP = 'user/message';
export const SEEN_NOTIFICATION_EP = 'user/message/seen';
export const READ_ALL_NOTIFICATION_EP = 'user/message/read/all';

/** Additional details of a message, as label and value per language. */
type NotificationDetail = Record<'en' | 'fa', Record<string, string>>;

export interface ServerNotification {
  id: number;
  title: BilingualText;
  plain_text?: BilingualText | null;
  text: BilingualText;
  pwa_link?: string | null;
  is_seen: boolean;
  link_title?: BilingualText | null;
  /**
   * In seconds, and copied unchanged to `createdAt`; multiply by 1000 before making a `Date` of
   * it.
   */
  created_at: number;
  detail?: NotificationDetail | null;
}

export interface NotificationRecord {
  id: number;
  title: BilingualText;
  /** The full text; `text` is the short one. */
  plainText?: BilingualText | null;
  text: BilingualText;
  pwaLink?: string | null;
  isSeen: boolean;
  linkTitle?: BilingualText | null;
  /** In seconds. */
  createdAt: number;
  detail?: NotificationDetail | null;
}

export const notificationTransformer = (message: ServerNotification): NotificationRecord => ({
  id: message.id,
  title: message.title,
  plainText: message.plain_text,
  text: message.text,
  pwaLink: message.pwa_link,
  isSeen: message.is_seen,
  linkTitle: message.link_title,
  createdAt: message.created_at,
  detail: message.detail,
});

/**
 * A null or missing list is accepted, since `listOrEmpty` stands before `readRows`; the pagination
 * is converted either way.
 */
export const getNotificationsDTO = (
  messages: ServerNotification[] | null | undefined,
  { pagination }: ChaparMeta,
): PagedList<NotificationRecord> => ({
  dataList: readRows(listOrEmpty(messages), notificationTransformer),
  pagination: paginationDTO(pagination),
});

/**
 * In `getNotifications`, an explicit `skip` wins over the one that `setPaginationQueries` works
 * out from `offset` and `limit`. `unread: true` sends `is_seen` as '0'; false and undefined both
 * leave it undefined, so false does not mean "only those already read".
 */
export const userNotificationOperations = {
  /**
   * Without a `limit`, the server's default page size applies. `skip` counts messages, not pages.
   */
  getNotifications: ({
    offset,
    unread,
    limit,
    skip = setPaginationQueries({ offset, limit }).offset,
  }: PageArgs & { unread?: boolean; skip?: number }) =>
    chapar.sendChapar(
      {
        url: GET_NOTIFICATIONS_EP,
        queries: {
          is_seen: unread ? '0' : undefined,
          offset: skip,
          limit,
        },
      },
      { method: 'get', setToken: true, dto: getNotificationsDTO },
    ),

  // Marks one message. The flag is fixed to true, so this call cannot set a message back to
  // unread.
  seenNotification: ({ id }: { id: number }) =>
    chapar.sendChapar(SEEN_NOTIFICATION_EP, {
      method: 'post',
      setToken: true,
      body: { is_seen: true, message_id: id },
    }),

  // Sent with `get` and without an id or body, unlike `seenNotification`.
  readAllNotification: () =>
    chapar.sendChapar(READ_ALL_NOTIFICATION_EP, { method: 'get', setToken: true }),
};
