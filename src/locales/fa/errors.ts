import deposit from './deposit';

export default {
  infoHint: 'اطلاعات واردشده اشتباه است.',
  infoEmptyHint: 'پر کردن این فیلد الزامی است.',
  fileSize: 'حجم فایل بیشتر از حد مجاز است.',
  fileError: 'بارگذاری فایل ناموفق بود.',
  minAmountError: 'مقدار واردشده کمتر از حد مجاز است.',
  notEnoughFunds: 'موجودی کافی نیست.',
  minWithdrawAmountError: 'مبلغ واردشده کمتر از حداقل برداشت مجاز است.',
  eatenByFee: 'کارمزد برداشت همه این مقدار را می‌گیرد.',
  unclearAmount: '{{typed}} دو معنا دارد؛ بنویسید {{whole}} یا {{decimal}}',
  unclearWhole: 'منظورتان {{whole}} است؟ آن را بدون جداکننده بنویسید',
  unreadableAmount: 'مبلغ را بدون جداکننده بنویسید',
  maxAmountError: deposit.depositMaxError,
  videoRecordError: 'هنگام ضبط ویدیو خطایی رخ داد. لطفاً دوباره تلاش کنید.',
  titleTooLong: 'عنوان بیش از حد طولانی است.',
  invalidPhone: 'شماره موبایل واردشده معتبر نیست!',
  invalidEmail: 'ایمیل واردشده معتبر نیست!',
  invalidSid: 'شناسه کاربری واردشده معتبر نیست!',
};
