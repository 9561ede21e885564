export default {
  infoHint: 'The information entered is incorrect.',
  infoEmptyHint: 'This field is required.',
  fileSize: 'The file size exceeds the allowed limit.',
  fileError: 'Error loading the file.',
  minAmountError: 'The entered amount is below the allowed minimum.',
  notEnoughFunds: 'Insufficient balance.',
  minWithdrawAmountError: 'The entered amount is below the minimum withdrawal limit.',
  maxAmountError:
    'To deposit <0>more than 25 million Tomans</0> please create a deposit ID in the <1>Deposit ID Section</1>',
  videoRecordError: 'An error occurred while recording the video. Please try again.',
  titleTooLong: 'Title is too long.',
  invalidPhone: 'The entered phone number is not valid!',
  invalidEmail: 'The entered email is not valid!',
  invalidSid: 'The SID is not valid!',
};
