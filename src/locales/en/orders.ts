/**
 * English texts for the order lists, for cancelling orders in bulk and for the Excel export. Under
 * `cancelAllOrders`, the numbers in `note` and `cta` go together: 1 is for all markets and 2 for a
 * single one, so a dialog must take both texts under the same number. The notes carry a `<0>` tag,
 * which `RichText` draws with `components[0]`; drawn as plain text, the tag itself would show. In
 * note 2 the placeholder `name` sits inside the tag, so the inserted name takes on the style of
 * that element.
 */
export default {
  openOrders: 'Open orders',
  ordersHistory: 'Orders history',
  tradesHistory: 'Trades history',
  exportDownloaded: 'The file was successfully downloaded and saved',
  exportOpenError: 'Error opening the file',
  cancelAllOrders: {
    t: 'Cancel All Orders',
    alert: 'Attention!',
    note: {
      1: "By selecting 'Cancel All', all your open spot orders in <0>all markets</0> will be canceled.",
      2: "By selecting 'Cancel All', all your open spot orders in <0>'{{name}}'</0> will be canceled.",
    },
    cta: {
      1: 'Cancel All Open Orders in All Markets',
      2: 'Cancel All Open Orders in This Market',
    },
  },
  exportConfirm: {
    t: 'Excel Export',
    d: 'You are exporting an Excel file of your trade history. This process may take a few minutes.',
  },
};
