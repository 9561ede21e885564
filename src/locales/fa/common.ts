/**
 * Holds the Persian texts shared by screens: useText looks here when the screen's own namespace
 * lacks the key.
 */
export default {
  home: 'خانه',
  markets: 'بازارها',
  trade: 'معامله',
  wallet: 'کیف پول',
  profile: 'پروفایل',
  lang: 'فارسی',
  copied: 'کپی شد!',
  messages: {
    exit: 'برای خروج، یک بار دیگر دکمه‌ی بازگشت را بزنید',
    vpn: 'برای تجربه‌ی بهتر، لطفاً فیلترشکن خود را خاموش کنید.',
  },
  netInfo: { noConnection: 'به اینترنت متصل نیستید' },
};
