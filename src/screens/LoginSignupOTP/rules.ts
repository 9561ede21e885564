export const LOGIN_SIGNUP_OTP_ERROR_MESSAGES = {
  REQUIRED: 'errors.requiredField',
  WRONG_LENGTH: 'errors.wrongLength',
} as const;

/** Validates only after a code has failed: until then, complete codes submit themselves. */
export const checkOTPCodeLengthValidation = (submissionError: boolean, code: string) =>
  submissionError && code.length < 6 ? LOGIN_SIGNUP_OTP_ERROR_MESSAGES.WRONG_LENGTH : undefined;
