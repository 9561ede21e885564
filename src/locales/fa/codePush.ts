/**
 * Holds the Persian texts about app updates. Readers have to pass version for isNotUpdate and date
 * for updateDeadline, because fillValues puts an empty string in place of a missing value.
 */
export default {
  isUpdate: 'به‌روز است',
  isNotUpdate: 'نسخه جدید در دسترس است ({{version}})',
  alreadyChecking: 'در حال بررسی به‌روزرسانی هستیم',
  nativeForce: 'برای ادامه، لطفاً برنامه را به‌روزرسانی کنید.',
  jsUpdateReady: 'تغییرات نسخه جدید آماده اعمال است.',
  update: 'به‌روزرسانی',
  applyUpdate: 'اعمال تغییرات',
  nativeUpdate:
    'برای استفاده از امکانات جدید و دسترسی بهتر، پیشنهاد می‌کنیم برنامه را به‌روزرسانی کنید.',
  remindLater: 'بعداً یادآوری کن',
  updateDeadline: 'مهلت به‌روزرسانی تا {{date}} است',
};
