export const LOGIN_SIGNUP_OTP_ERROR_MESSAGES = {
  REQUIRED: 'errors.requiredField',
  WRONG_LENGTH: 'errors.wrongLength',
} as const;

/** Until a code has been refused, the step sends each whole code by itself and marks nothing. */
export const checkOTPCodeLengthValidation = (submissionError: boolean, code: string) =>
  submissionError && code.length < 6 ? LOGIN_SIGNUP_OTP_ERROR_MESSAGES.WRONG_LENGTH : undefined;
