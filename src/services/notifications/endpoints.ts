/**
 * Paths for notifications; deleting registration 7 uses 'user/message/settings/push-tokens/7/'.
 */
export const GET_NOTIFICATIONS_CATEGORIES = 'user/message/category/unread';
export const FIREBASE_EP = 'user/message/settings/push-tokens/';
export const DELETE_FIREBASE_EP = (id: number): string => `${FIREBASE_EP}${id}/`;
