/*
 * Holds the English messages for input that can't be accepted and for failed file and video steps.
 * Most are fixed sentences, but the ones about an ambiguous amount repeat the readings back to the
 * user, so they depend on values passed in by name.
 */
import deposit from './deposit';

/**
 * `unclearAmount` needs `typed`, `whole` and `decimal`: with '1,234', '1234' and '1.234' it reads
 * "1,234 can be read in two ways: write 1234 or 1.234". `unclearWhole` needs just `whole`, for
 * input with a single likely reading, and `unreadableAmount` takes no value because there is no
 * reading to offer. The general minimum and the withdrawal minimum have separate keys, so changing
 * the wording of one leaves the other as it is.
 */
export default {
  infoHint: 'The information entered is incorrect.',
  infoEmptyHint: 'This field is required.',
  fileSize: 'The file size exceeds the allowed limit.',
  fileError: 'Error loading the file.',
  minAmountError: 'The entered amount is below the allowed minimum.',
  notEnoughFunds: 'Insufficient balance.',
  minWithdrawAmountError: 'The entered amount is below the minimum withdrawal limit.',
  eatenByFee: 'The withdrawal fee takes the whole amount.',
  unclearAmount: '{{typed}} can be read in two ways: write {{whole}} or {{decimal}}',
  unclearWhole: 'Do you mean {{whole}}? Write it without separators',
  unreadableAmount: 'Write the amount without separators',
  maxAmountError: deposit.depositMaxError,
  videoRecordError: 'An error occurred while recording the video. Please try again.',
  titleTooLong: 'Title is too long.',
  invalidPhone: 'The entered phone number is not valid!',
  invalidEmail: 'The entered email is not valid!',
  invalidSid: 'The SID is not valid!',
};
