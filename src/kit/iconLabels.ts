/*
 * Turns an icon name into an accessible name in the language of the app. The hook takes the
 * language from the theme and picks one half of the pair stored for the icon. Filled and outlined
 * forms of an icon share an entry, and an icon without an entry yields undefined instead of its
 * raw name.
 */
import { useAppTheme } from '#/data/ui/useAppTheme';

/** Accessible names, in English and Persian, for elements without text such as icon buttons. */
const LABELS: Record<string, [en: string, fa: string]> = {
  add: ['Add', 'افزودن'],
  arrow_back: ['Back', 'بازگشت'],
  arrow_upward: ['To the top', 'به بالای صفحه'],
  autorenew: ['Again', 'دوباره'],
  backspace: ['Delete the last digit', 'پاک کردن آخرین رقم'],
  chart_data: ['Chart', 'نمودار'],
  close: ['Close', 'بستن'],
  content_copy: ['Copy', 'کپی'],
  content_paste: ['Paste', 'چسباندن'],
  decrease: ['Decrease', 'کاهش'],
  delete: ['Delete', 'حذف'],
  edit: ['Edit', 'ویرایش'],
  expand_circle_up: ['To the top', 'به بالای صفحه'],
  export_notes: ['Export', 'خروجی'],
  filter_alt: ['Filter', 'فیلتر'],
  fingerprint: ['Unlock with fingerprint or face', 'باز کردن با اثر انگشت یا چهره'],
  fullscreen: ['Full screen', 'تمام‌صفحه'],
  fullscreen_exit: ['Leave full screen', 'خروج از تمام‌صفحه'],
  grade: ['Favourite', 'نشان کردن'],
  help: ['Help', 'راهنما'],
  history: ['History', 'تاریخچه'],
  increase: ['Increase', 'افزایش'],
  info: ['More information', 'اطلاعات بیشتر'],
  insert_chart: ['Chart', 'نمودار'],
  leaderboard: ['Leaderboard', 'برترین‌ها'],
  list: ['All', 'همه'],
  list_alt: ['Orders', 'سفارش‌ها'],
  loading: ['Loading', 'در حال بارگذاری'],
  more_vert: ['More', 'بیشتر'],
  navigate_next: ['Back', 'بازگشت'],
  notifications: ['Notifications', 'اعلان‌ها'],
  play_circle: ['Play', 'پخش'],
  qr_code: ['QR code', 'کد QR'],
  qr_code_scanner: ['Scan a QR code', 'اسکن کد QR'],
  refresh: ['Refresh', 'بازخوانی'],
  remove: ['Less', 'کمتر'],
  school: ['Tutorial', 'آموزش'],
  search: ['Search', 'جستجو'],
  settings: ['Settings', 'تنظیمات'],
  share: ['Share', 'اشتراک‌گذاری'],
  swap_vert: ['Swap', 'جابه‌جا کردن'],
  visibility: ['Show', 'نمایش'],
  visibility_off: ['Hide', 'پنهان کردن'],
};

/**
 * Accepts undefined, so a control without an icon can still call the hook on each render, as the
 * rules of hooks require.
 */
export const useIconLabel = (icon: string | undefined): string | undefined => {
  const { appLang } = useAppTheme();
  // The ending is removed only at the end of the name: `grade_Fill` is looked up as `grade`. Any
  // `appLang` other than 'EN' selects the Persian name.
  return LABELS[(icon ?? '').replace(/_Fill$/, '')]?.[appLang === 'EN' ? 0 : 1];
};
