/**
 * English texts for transaction lists and details. The two titles need a value named `coin`: with
 * 'BTC', `withdrawCoin` reads "BTC Withdrawal". The names under `margin.tabs` are keys and not
 * wording; `debt`, for instance, is shown as 'Credit', so a label can change without touching its
 * key.
 */
export default {
  withdrawCoin: '{{coin}} Withdrawal',
  depositCoin: '{{coin}} Deposit',
  txid: 'TxID',
  status: 'Status',
  currencyName: 'CurrencyName',
  transactionDate: 'Transaction Date',
  asset: 'Asset',
  trackingCode: 'Tracking Code',
  margin: {
    tabs: {
      openOrders: 'Open Orders',
      ordersHistory: 'Order History',
      tradesHistory: 'Trade History',
      debt: 'Credit',
      repayment: 'Repayment',
      transfer: 'Transfers',
      interest: 'Interest',
      liquidationOrders: 'Liquidation Orders',
      liquidationHistory: 'Liquidation History',
    },
  },
};
