/*
 * Sends the requests for signing in, the second factor, passwords, phone numbers and the removal
 * of an authenticator. Methods translate their arguments into the server's field names and pass
 * them to `chapar.sendChapar`, with a `dto` where the answer is converted; the video goes through
 * `fetchFormData` instead. Several tasks take more than one call, and nothing is remembered here
 * in between. The caller has to carry the token or `uuid` from one step to the next and repeat the
 * identifier where a step asks for it.
 */
import type { PickedFile } from '#/platform/pickers';
import { toEnNumber } from '#/utils/numberUtils';
import { chapar, setToken } from '../chapar/chapar';
import { fetchFormData } from '../chapar/upload';
import {
  AUTHENTICATE_BASIC_INFORMATION,
  AUTHENTICATE_VIDEO,
  CHANGE_PASSWORD_EP,
  CONFIRM_CHANGE_PASSWORD_EP,
  CONFIRM_TWO_FA_GA_EP,
  FORGET_PASSWORD_CHECK_CODE_EP,
  FORGET_PASSWORD_SEND_CODE_EP,
  GET_PASSWORD_STATUS_EP,
  GET_PASSWORD_STATUS_WITHOUT_TOKEN_EP,
  LOGIN_PASS_EP,
  POST_LOGIN_SIGNUP_OTP,
  RESET_PASSWORD_EP,
  SEND_GA_DEACTIVATION_OTP,
  SEND_PHONE_NUMBER_OTP_EP,
  SEND_TWO_FA_SMS_EP,
  SET_PASSWORD_CONFIRM_CODE_EP,
  SET_PASSWORD_EP,
  SET_PASSWORD_SEND_CODE_EP,
  SET_PHONE_NUMBER_EP,
  TWO_FA_STATUS_EP,
  VERIFY_GA_DEACTIVATION_OTP,
  VERIFY_LOGIN_SIGNUP_OTP,
  VERIFY_PHONE_NUMBER_EP,
  VERIFY_TWO_FA_OTP,
} from './endpoints';
import {
  forgetPasswordSendCode,
  loginWithPassDTO,
  postLoginSignupOTPDTO,
  sendGADeactivationOTPDTO,
  sendPhoneNumberOTPDTO,
  sendTwoFaSMSDTO,
  setPasswordSendCodeDTO,
  twoFaStatusDTO,
  verifyLoginSignupOTPDTO,
} from './transformers';
import type { PhoneOrEmail, SignInIdentifier } from './types';

/**
 * Sent as the whole body or spread among other fields.
 */
const NATIVE_CLIENT = { sorvena_client_type: 'native' };

/**
 * Produces exactly one field: `{ type: 'phone', info }` becomes `cell_number`, and any other type
 * becomes `email`. `recoveryBody` differs in that it names both.
 */
const identifierBody = ({ type, info }: SignInIdentifier) => ({
  [type === 'phone' ? 'cell_number' : 'email']: toEnNumber(info),
});

/** Password recovery always sends `cell_number`; it is empty if the user gave an e-mail address. */
const recoveryBody = ({ phone, email }: PhoneOrEmail) => ({
  email,
  cell_number: toEnNumber(phone),
});

/** Requests between the first and the second factor use the new token before it is stored. */
const withFreshToken = (token: string) => ({ headers: { Authorization: setToken(token) } });

/** Setting the first phone number and changing it take the same three steps. */
function phoneNumberCalls() {
  // The first call fixes the kind and returns the actual method. The kind only selects the
  // endpoint, so setting and changing a number can't drift apart in what they send.
  const setNumber =
    (kind: 'set' | 'edit') =>
    ({ phoneNumber }: { phoneNumber: string }) =>
      chapar.sendChapar(SET_PHONE_NUMBER_EP(kind), {
        method: 'post',
        setToken: true,
        body: { cell_number: toEnNumber(phoneNumber) },
        callTimingFn: true,
      });
  // Neither this request nor the verification contains the number, so `setNumber` has to come
  // first.
  const sendCode = (kind: 'set' | 'edit') => () =>
    chapar.sendChapar(SEND_PHONE_NUMBER_OTP_EP(kind), {
      method: 'get',
      setToken: true,
      callTimingFn: true,
      dto: sendPhoneNumberOTPDTO,
    });
  const verify =
    (kind: 'set' | 'edit') =>
    ({ code }: { code: string }) =>
      chapar.sendChapar(VERIFY_PHONE_NUMBER_EP(kind), {
        method: 'post',
        setToken: true,
        body: { sms_code: toEnNumber(code) },
        callTimingFn: true,
      });
  // These names become methods of `AuthChapar`, where the object is spread.
  return {
    setPhoneNumber: setNumber('set'),
    sendSetPhoneNumberOTP: sendCode('set'),
    verifySetPhoneNumber: verify('set'),
    editPhoneNumber: setNumber('edit'),
    sendEditPhoneNumberOTP: sendCode('edit'),
    verifyEditPhoneNumber: verify('edit'),
  };
}

export const AuthChapar = {
  // Without a phone number, `cell_number` is `undefined` and not an empty string, unlike in
  // password recovery.
  loginWithPass: ({ password, phone, email }: PhoneOrEmail & { password: string }) =>
    chapar.sendChapar(LOGIN_PASS_EP, {
      method: 'post',
      baseUrlType: 'API_MAIN_API_URL_V1',
      body: { password, cell_number: phone ? toEnNumber(phone) : undefined, email },
      dto: loginWithPassDTO,
    }),

  // `|| undefined` turns `false` and an empty referral code into an absent value, so `is_legal` is
  // either `true` or not given. The remaining properties are the identifier.
  postLoginSignupOTP: ({
    isLegal,
    refCode,
    captchaToken,
    ...identifier
  }: SignInIdentifier & { isLegal?: boolean; refCode?: string; captchaToken?: string }) =>
    chapar.sendChapar(POST_LOGIN_SIGNUP_OTP, {
      method: 'post',
      readsOnly: true,
      baseUrlType: 'API_MAIN_API_URL_V2',
      setToken: true,
      body: {
        ...identifierBody(identifier),
        is_legal: isLegal || undefined,
        ref_code: toEnNumber(refCode) || undefined,
        captcha_token: captchaToken,
      },
      dto: postLoginSignupOTPDTO,
    }),

  // Takes the same identifier as `postLoginSignupOTP`, since the request names the person and the
  // code together.
  verifyLoginSignupOTP: ({
    activationCode,
    ...identifier
  }: SignInIdentifier & { activationCode: string }) =>
    chapar.sendChapar(VERIFY_LOGIN_SIGNUP_OTP, {
      method: 'post',
      baseUrlType: 'API_MAIN_API_URL_V2',
      setToken: true,
      body: { ...identifierBody(identifier), activation_code: toEnNumber(activationCode) },
      dto: verifyLoginSignupOTPDTO,
    }),

  // During sign-in the caller passes the new token, which then goes into the header directly.
  // Without one, or with an empty one, the request relies on `setToken` instead; the two are never
  // combined.
  twoFaStatus: (fresh?: { token?: string }) =>
    chapar.sendChapar(TWO_FA_STATUS_EP, {
      method: 'get',
      ...(fresh?.token ? withFreshToken(fresh.token) : { setToken: true }),
      dto: twoFaStatusDTO,
    }),

  // `token` is the one from the first factor; it goes into the header and not into the body.
  sendTwoFaSMS: ({ token }: { token: string }) =>
    chapar.sendChapar(SEND_TWO_FA_SMS_EP, {
      method: 'post',
      readsOnly: true,
      baseUrlType: 'API_MAIN_API_URL_V1',
      ...withFreshToken(token),
      body: NATIVE_CLIENT,
      callTimingFn: true,
      dto: sendTwoFaSMSDTO,
    }),

  // Two different things are called `token`: the argument authorizes the request in the header,
  // while the body's `token` is the code that the user typed.
  confirmTwoFaSMS: ({ code, token }: { code: string; token: string }) =>
    chapar.sendChapar(VERIFY_TWO_FA_OTP, {
      method: 'post',
      ...withFreshToken(token),
      body: { token: toEnNumber(code) },
    }),

  // The same form as `confirmTwoFaSMS`, including the double meaning of `token`, but with its own
  // endpoint and base address.
  confirmGA: ({ code, token }: { code: string; token: string }) =>
    chapar.sendChapar(CONFIRM_TWO_FA_GA_EP, {
      method: 'post',
      baseUrlType: 'API_MAIN_API_URL_V1',
      ...withFreshToken(token),
      body: { token: toEnNumber(code) },
    }),

  /** Whether the account has a password. */
  getPasswordStatus: () =>
    chapar.sendChapar<{ active: boolean }>(GET_PASSWORD_STATUS_EP, {
      method: 'get',
      setToken: true,
    }),

  // For a person who isn't signed in: no token is sent, so the identifier travels in the query.
  getPasswordStatusWithoutToken: ({ phone, email }: PhoneOrEmail) =>
    chapar.sendChapar<{ active: boolean }>(
      {
        url: GET_PASSWORD_STATUS_WITHOUT_TOKEN_EP,
        queries: { cell_number: toEnNumber(phone), email },
      },
      { method: 'get', callTimingFn: true },
    ),

  // The first of three steps, followed by `setPasswordConfirmCode` and `setPassword`.
  setPasswordSendCode: () =>
    chapar.sendChapar(SET_PASSWORD_SEND_CODE_EP, {
      method: 'post',
      readsOnly: true,
      setToken: true,
      body: NATIVE_CLIENT,
      callTimingFn: true,
      dto: setPasswordSendCodeDTO,
    }),

  setPasswordConfirmCode: ({ code }: { code: string }) =>
    chapar.sendChapar(SET_PASSWORD_CONFIRM_CODE_EP, {
      method: 'post',
      setToken: true,
      body: { ...NATIVE_CLIENT, token: code },
      callTimingFn: true,
    }),

  // Carries neither the code nor a result of the confirmation, so the steps are connected only
  // through the signed-in account.
  setPassword: ({ password }: { password: string }) =>
    chapar.sendChapar(SET_PASSWORD_EP, {
      method: 'post',
      setToken: true,
      body: { password },
      callTimingFn: true,
    }),

  // Sends the old password and both entries of the new one; the codes of the second factor follow
  // separately in `confirmChangePassword`.
  changePassword: ({
    password,
    newPassword,
    newPasswordConfirm,
  }: {
    password: string;
    newPassword: string;
    newPasswordConfirm: string;
  }) =>
    chapar.sendChapar(CHANGE_PASSWORD_EP, {
      method: 'post',
      setToken: true,
      body: {
        password,
        new_password: newPassword,
        password_confirm: newPasswordConfirm,
        ...NATIVE_CLIENT,
      },
      callTimingFn: true,
    }),

  // Each kind of second factor has its own field, and one that isn't used stays `undefined`.
  confirmChangePassword: ({ ga2fa, sms2fa }: { ga2fa?: string; sms2fa?: string }) =>
    chapar.sendChapar(CONFIRM_CHANGE_PASSWORD_EP, {
      method: 'post',
      setToken: true,
      body: { ga2fa, sms2fa },
      callTimingFn: true,
    }),

  // Starts the recovery. The user has no session here, so all three steps repeat the identifier in
  // the body and none asks for the stored token.
  forgetPasswordSendCode: (identifier: PhoneOrEmail) =>
    chapar.sendChapar(FORGET_PASSWORD_SEND_CODE_EP, {
      method: 'post',
      readsOnly: true,
      body: { ...recoveryBody(identifier), ...NATIVE_CLIENT },
      callTimingFn: true,
      dto: forgetPasswordSendCode,
    }),

  /** Returns the token that `resetPassword` needs. */
  forgetPasswordCheckCode: ({ code, ...identifier }: PhoneOrEmail & { code: string }) =>
    chapar.sendChapar<{ token: string }>(FORGET_PASSWORD_CHECK_CODE_EP, {
      method: 'post',
      body: { ...recoveryBody(identifier), activation_code: code },
      callTimingFn: true,
    }),

  // The token from `forgetPasswordCheckCode` belongs in the body here, next to the same
  // identifier, and not in the header.
  resetPassword: ({
    password,
    token,
    ...identifier
  }: PhoneOrEmail & { password: string; token: string }) =>
    chapar.sendChapar(RESET_PASSWORD_EP, {
      method: 'post',
      body: { ...recoveryBody(identifier), password, token },
      callTimingFn: true,
    }),

  ...phoneNumberCalls(),

  // The captcha field is called `arcaptcha_token` here, whereas signing in uses `captcha_token`.
  sendGADeactivationOTP: ({
    captchaToken,
    ...identifier
  }: SignInIdentifier & { captchaToken?: string }) =>
    chapar.sendChapar(SEND_GA_DEACTIVATION_OTP, {
      method: 'post',
      readsOnly: true,
      baseUrlType: 'KYC_URL',
      setToken: true,
      body: { ...identifierBody(identifier), arcaptcha_token: captchaToken },
      dto: sendGADeactivationOTPDTO,
    }),

  /** The returned `uuid` identifies the removal request in the next two steps. */
  verifyGADeactivationOTP: ({
    verificationCode,
    ...identifier
  }: SignInIdentifier & { verificationCode: string }) =>
    chapar.sendChapar<{ verify: boolean; uuid: string }>(VERIFY_GA_DEACTIVATION_OTP, {
      method: 'post',
      baseUrlType: 'KYC_URL',
      setToken: true,
      body: {
        ...identifierBody(identifier),
        activation_code: verificationCode,
        operation_type: 'REMOVE_GOOGLE_AUTH',
      },
    }),

  // `uuid` comes from `verifyGADeactivationOTP` and ties the personal details to that removal
  // request.
  authenticateGADeactivationInfo: ({
    uuid,
    birthDate,
    nationalCode,
  }: {
    uuid: string;
    birthDate: string;
    nationalCode: string;
  }) =>
    chapar.sendChapar(AUTHENTICATE_BASIC_INFORMATION, {
      method: 'post',
      baseUrlType: 'KYC_URL',
      setToken: true,
      body: { uuid, birth_date: birthDate, national_code: nationalCode },
    }),

  // Repeats the `uuid` and the personal details along with the video. The body is a list of name
  // and value pairs, as a file has to travel in a form.
  authenticateGADeactivationVideo: ({
    uuid,
    birthDate,
    nationalCode,
    video,
  }: {
    uuid: string;
    birthDate: string;
    nationalCode: string;
    video: PickedFile;
  }) =>
    fetchFormData({
      baseUrl: 'KYC_URL',
      endpoint: AUTHENTICATE_VIDEO,
      method: 'POST',
      setToken: true,
      body: [
        ['uuid', uuid],
        ['birth_date', birthDate],
        ['national_code', nationalCode],
        ['video', video],
      ],
    }),
};
