export const LOGIN_PASS_EP = 'auth/v4/login';
export const POST_LOGIN_SIGNUP_OTP = 'auth/otp/send';
export const VERIFY_LOGIN_SIGNUP_OTP = 'auth/otp/verify';

export const TWO_FA_STATUS_EP = 'users/me/2fa_status';
export const SEND_TWO_FA_SMS_EP = 'users/me/resend_sms2fa_token';
export const VERIFY_TWO_FA_OTP = 'users/me/confirm_sms2fa_token';
export const CONFIRM_TWO_FA_GA_EP = 'users/me/confirm_ga2fa_token';

export const GET_PASSWORD_STATUS_EP = 'auth/v4/password_status';
export const GET_PASSWORD_STATUS_WITHOUT_TOKEN_EP = 'auth/v4/password_status_without_token';
export const SET_PASSWORD_SEND_CODE_EP = 'auth/v4/send_code/set_password';
export const SET_PASSWORD_CONFIRM_CODE_EP = 'auth/v4/send_code/confirm_otp';
export const SET_PASSWORD_EP = 'auth/v4/set_password';
export const CHANGE_PASSWORD_EP = 'users/me/change_password';
export const CONFIRM_CHANGE_PASSWORD_EP = 'users/me/confirm_change_password';
export const FORGET_PASSWORD_SEND_CODE_EP = 'auth/v4/send_code/forget_password';
export const FORGET_PASSWORD_CHECK_CODE_EP = 'auth/v4/check_code/forget_password';
export const RESET_PASSWORD_EP = 'auth/v4/reset_password';

type PhoneNumberKind = 'set' | 'edit';

export const SET_PHONE_NUMBER_EP = (kind: PhoneNumberKind) =>
  `users/me/${kind === 'edit' ? 'edit_cell_number' : 'fill_cell_number'}`;
export const SEND_PHONE_NUMBER_OTP_EP = (kind: PhoneNumberKind) =>
  `${SET_PHONE_NUMBER_EP(kind)}/send_otp`;
export const VERIFY_PHONE_NUMBER_EP = (kind: PhoneNumberKind) =>
  `users/me/${kind === 'edit' ? 'verify_edited_cell_number' : 'verify_cell_number'}`;

export const SEND_GA_DEACTIVATION_OTP = 'kyc/user-operations/otp/send';
export const VERIFY_GA_DEACTIVATION_OTP = 'kyc/user-operations/otp/verify';
export const AUTHENTICATE_BASIC_INFORMATION = 'kyc/user-operations/basic-authentication';
export const AUTHENTICATE_VIDEO = 'kyc/user-operations/video-authentication';
