import { chapar, setPaginationQueries } from '../chapar/chapar';
import { paginationDTO } from '../chapar/mappings';
import type { ChaparMeta, PageArgs, PagedList } from '../chapar/types';

export const GET_NOTIFICATIONS_EP = 'user/message';
export const SEEN_NOTIFICATION_EP = 'user/message/seen';
export const READ_ALL_NOTIFICATION_EP = 'user/message/read/all';

export interface ServerNotification {
  id: number;
  title: string;
  plain_text: string;
  /** May hold markup. */
  text: string;
  pwa_link?: string | null;
  is_seen: boolean;
  link_title?: string | null;
  created_at: string;
  detail?: string | null;
}

export interface NotificationRecord {
  id: number;
  title: string;
  plainText: string;
  text: string;
  pwaLink?: string | null;
  isSeen: boolean;
  linkTitle?: string | null;
  createdAt: string;
  detail?: string | null;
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

export const getNotificationsDTO = (
  messages: ServerNotification[],
  { pagination }: ChaparMeta,
): PagedList<NotificationRecord> => ({
  dataList: messages.map(notificationTransformer),
  pagination: paginationDTO(pagination),
});

export const userNotificationOperations = {
  /** Without a `limit` the server's own page size applies. */
  getNotifications: ({ offset, unread, limit }: PageArgs & { unread?: boolean }) =>
    chapar.sendChapar(
      {
        url: GET_NOTIFICATIONS_EP,
        queries: {
          is_seen: unread ? '0' : undefined,
          offset: setPaginationQueries({ offset, limit }).offset,
          limit,
        },
      },
      { method: 'get', setToken: true, dto: getNotificationsDTO },
    ),

  seenNotification: ({ id }: { id: number }) =>
    chapar.sendChapar(SEEN_NOTIFICATION_EP, {
      method: 'post',
      setToken: true,
      body: { is_seen: true, message_id: id },
    }),

  readAllNotification: () =>
    chapar.sendChapar(READ_ALL_NOTIFICATION_EP, { method: 'get', setToken: true }),
};
