/**
 * English labels for the notification list and its filters, plus the introduction to the
 * notification settings.
 */
export default {
  all: 'All Notifications',
  unread: 'Unread',
  readAll: 'Read All',
  showAll: 'Show All',
  setting: {
    title: 'On this page, you can change the notification settings for each section.',
  },
};
