/**
 * Holds the Persian texts for switching accounts; the reader of sId supplies {{id}}.
 */
export default {
  current: 'حساب فعلی',
  sId: 'شناسه کاربری: {{id}}',
  add: 'افزودن حساب جدید',
  change: 'تغییر حساب',
};
