/**
 * Holds the Persian texts about transactions. Tab titles are read by their full path, such as
 * 'margin.tabs.debt'; findText given only 'margin.tabs' reaches a sub-tree and returns the key
 * itself.
 */
export default {
  withdrawCoin: 'برداشت {{coin}}',
  depositCoin: 'واریز {{coin}}',
  txid: 'TxID',
  status: 'وضعیت',
  currencyName: 'نام ارز',
  transactionDate: 'تاریخ تراکنش',
  asset: 'دارایی',
  trackingCode: 'کد پیگیری',
  margin: {
    tabs: {
      openOrders: 'سفارش‌های باز',
      ordersHistory: 'تاریخچه سفارش‌ها',
      tradesHistory: 'تاریخچه معاملات',
      debt: 'اعتبار',
      repayment: 'بازپرداخت',
      transfer: 'انتقال‌ها',
      interest: 'کارمزد',
      liquidationOrders: 'سفارش‌های لیکوئید',
      liquidationHistory: 'تاریخچه لیکوئید',
    },
  },
};
