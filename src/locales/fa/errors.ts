/*
 * Holds the Persian messages for input that is refused, such as a wrong phone number, a file that
 * is too large or an amount that can't be read.
 */
import deposit from './deposit';

/**
 * The unclearAmount text needs all three of its values: typed '1,234', whole '1234' and decimal
 * '1.234' show the user the entry and both ways to rewrite it. A value left out becomes an empty
 * gap in the sentence.
 */
export default {
  infoHint: 'اطلاعات وارد شده اشتباه است.',
  infoEmptyHint: 'پر کردن این فیلد الزامی است.',
  fileSize: 'حجم فایل بیشتر از حد مجاز است.',
  fileError: 'بارگذاری فایل ناموفق بود.',
  minAmountError: 'مقدار وارد شده کمتر از حد مجاز است.',
  notEnoughFunds: 'موجودی کافی نیست.',
  minWithdrawAmountError: 'مبلغ وارد شده کمتر از حداقل برداشت مجاز است.',
  eatenByFee: 'کارمزد برداشت همه این مقدار را می‌گیرد.',
  unclearAmount: '{{typed}} دو معنا دارد؛ بنویسید {{whole}} یا {{decimal}}',
  unclearWhole: 'منظورتان {{whole}} است؟ آن را بدون جداکننده بنویسید',
  unreadableAmount: 'مبلغ را بدون جداکننده بنویسید',
  maxAmountError: deposit.depositMaxError,
  videoRecordError: 'هنگام ضبط ویدیو خطایی رخ داد. لطفاً دوباره تلاش کنید.',
  titleTooLong: 'عنوان بیش از حد طولانی است.',
  invalidPhone: 'شماره تلفن وارد شده معتبر نیست!',
  invalidEmail: 'ایمیل وارد شده معتبر نیست!',
  invalidSid: 'شناسه کاربری وارد شده معتبر نیست!',
};
