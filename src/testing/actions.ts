/*
 * Gives tests ready-made steps for `take`, which performs them in order: a pair types its text
 * into a field, a lone text or pattern presses a control. Texts must match a whole label, patterns
 * only part.
 */
import { CODE } from '../../sandbox/people';
import { type Step, seeMessage } from './openScreens';

/* What users press and type on the pages of the sandbox's user "margin". */

export const order: Step[] = [
  ['order-price', '500000'],
  ['order-amount', '10'],
  ...['submit-BUY', 'Confirm'],
];
export const untilCancelled = () => seeMessage('Order cancelled');
/**
 * The pattern finds the order by the price that `order` types, 500000.
 */
export const cancelOnItsPage: Step[] = [
  ...['Orders history', /500,000/, 'Cancel Order'],
  untilCancelled,
];
export const position: Step[] = [['position-guarantee', '10000000'], 'position-submit'];
export const convert: Step[] = [
  ['Convert From:', '50000000'],
  ...['Final Conversion Review', /^Convert \(/, 'Understood'],
];
export const transfer: Step[] = [
  ...['Transfer', 'Currency, Rial', /^RialIRR/],
  ['Transfer Amount', '100000'],
  'Transfer',
];
export const withdraw = [/^Maximum Balance: IRR \d/, 'Request Withdrawal', 'Confirm & Withdraw'];
export const enterCode: Step[] = [[/^Enter the 6-digit code/, CODE], 'Confirm'];
