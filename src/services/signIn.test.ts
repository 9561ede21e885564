/** @jest-environment ./src/testing/networkEnvironment.ts */
import { QuickActionEnum } from '#/constants/enums';
import { FRESH_TOKEN, testSandboxCalls } from '#/testing/sandboxCalls';
import { giveCaptchaToken } from '../../sandbox/captcha';
import { AUTHENTICATOR_CODE, CODE, PASSWORD } from '../../sandbox/people';
import type { State } from '../../sandbox/state';
import { AuthChapar } from './auth/authChapar';
import { UserChapar } from './user/userChapar';

/**
 * Extra body field expected on several requests below. No caller passes it in, so AuthChapar and
 * UserChapar have to add it themselves.
 */
const NATIVE = { sorvena_client_type: 'native' };
/**
 * Stays undefined until the callback at the bottom of the file assigns it. Helpers and table
 * entries may therefore read it only inside functions that run later, because a direct read while
 * the table is being built would throw.
 */
let exchange: State;

/**
 * The leading space and Persian digits are deliberate input. Requests built from it are expected
 * to carry the trimmed ASCII form in cell_number, so tidying this value would drop the
 * normalisation check.
 */
const identifier = { type: 'phone', info: ' ۰۹۱۲۰۰۰۰۰۰۵' } as const;
const cell_number = '09120000005';
/**
 * Wrapped in a function so that the exchange state is read at call time and each request asks for
 * its own captcha token.
 */
const captcha = () => giveCaptchaToken(exchange);
/**
 * Filled by verifyGADeactivationOTP and read by the two deactivation steps after it. If that entry
 * fails or is skipped, those steps send an empty uuid.
 */
let caseId = '';
let resetToken = '';
/**
 * Both values are expected on the wire unchanged. The national code is a string because a number
 * would lose its leading zeros.
 */
const person = { birthDate: '1370/05/14', nationalCode: '0012345675' };
/**
 * Looks up the id of the session stored under 'stored-margin' and falls back to 0 when there is
 * none. The lookup is repeated on every call, so it follows changes in the session map.
 */
const ownSession = () => exchange.sessions.get('stored-margin')?.id ?? 0;

// Each entry pairs a service call with the request it should send and, where given, the mapped
// result. Entry order matters: codes are confirmed after they are requested, resetToken and caseId
// pass from one entry to later ones, and the session entries build on which sessions still exist.
// Moving or running an entry alone can break those that depend on it.
testSandboxCalls(
  'margin',
  {
    'loginWithPass by phone': {
      call: () => AuthChapar.loginWithPass({ phone: identifier.info, password: PASSWORD }),
      sends: 'POST API_MAIN_API_URL_V1 auth/v4/login',
      token: 'none',
      body: { password: PASSWORD, cell_number },
      returns: { userToken: { token: expect.any(String), refreshToken: expect.any(String) } },
    },
    'loginWithPass by e-mail': {
      call: () => AuthChapar.loginWithPass({ email: 'margin@sandbox.test', password: PASSWORD }),
      sends: 'POST API_MAIN_API_URL_V1 auth/v4/login',
      token: 'none',
      body: { password: PASSWORD, email: 'margin@sandbox.test' },
    },
    postLoginSignupOTP: {
      // Persian digits are converted in the referral code too: 'SV۱' goes in and 'SV1' is expected
      // in ref_code, with the letters left alone.
      call: () =>
        AuthChapar.postLoginSignupOTP({ ...identifier, refCode: 'SV۱', captchaToken: captcha() }),
      sends: 'POST API_MAIN_API_URL_V2 auth/otp/send',
      body: { cell_number, ref_code: 'SV1', captcha_token: expect.any(String) },
      returns: { expireTime: 120 },
    },
    verifyLoginSignupOTP: {
      // Six Persian ones are typed here, and the body must equal CODE, so the activation code is
      // normalised as well as the phone number.
      call: () => AuthChapar.verifyLoginSignupOTP({ ...identifier, activationCode: '۱۱۱۱۱۱' }),
      sends: 'POST API_MAIN_API_URL_V2 auth/otp/verify',
      body: { cell_number, activation_code: CODE },
      returns: { token: expect.any(String), otpType: 'login' },
    },
    twoFaStatus: {
      call: () => AuthChapar.twoFaStatus({ token: '' }),
      sends: 'GET MAIN_API_URL users/me/2fa_status',
      returns: { twoFaStatus: { isTwoFaEnable: false, isGAuthEnable: false, isApproved: true } },
    },
    'twoFaStatus of a new token': {
      // The token given as an argument must be the one that authorises the request, which is why
      // this entry expects 'fresh'.
      call: () => AuthChapar.twoFaStatus({ token: FRESH_TOKEN }),
      sends: 'GET MAIN_API_URL users/me/2fa_status',
      token: 'fresh',
    },
    sendTwoFaSMS: {
      call: () => AuthChapar.sendTwoFaSMS({ token: FRESH_TOKEN }),
      sends: 'POST API_MAIN_API_URL_V1 users/me/resend_sms2fa_token',
      token: 'fresh',
      body: NATIVE,
      returns: { otp: { expireTime: 120 } },
    },
    confirmTwoFaSMS: {
      // Two different tokens meet here: the argument named token authorises the request, while the
      // body field named token carries the SMS code.
      call: () => AuthChapar.confirmTwoFaSMS({ code: CODE, token: FRESH_TOKEN }),
      sends: 'POST MAIN_API_URL users/me/confirm_sms2fa_token',
      token: 'fresh',
      body: { token: CODE },
    },
    confirmGA: {
      call: () => AuthChapar.confirmGA({ code: AUTHENTICATOR_CODE, token: FRESH_TOKEN }),
      sends: 'POST API_MAIN_API_URL_V1 users/me/confirm_ga2fa_token',
      token: 'fresh',
      body: { token: AUTHENTICATOR_CODE },
    },
    getPasswordStatus: {
      call: () => AuthChapar.getPasswordStatus(),
      sends: 'GET MAIN_API_URL auth/v4/password_status',
      returns: { active: true },
    },
    getPasswordStatusWithoutToken: {
      // With only an e-mail given, cell_number still appears in the query as an empty parameter,
      // and the @ is percent-encoded as %40.
      call: () => AuthChapar.getPasswordStatusWithoutToken({ email: 'margin@sandbox.test' }),
      sends:
        'GET MAIN_API_URL auth/v4/password_status_without_token?cell_number=&email=margin%40sandbox.test',
      token: 'none',
      returns: { active: true },
    },
    setPasswordSendCode: {
      call: () => AuthChapar.setPasswordSendCode(),
      sends: 'POST MAIN_API_URL auth/v4/send_code/set_password',
      body: NATIVE,
      returns: { otp: { expireTime: 120 }, username: cell_number },
    },
    setPasswordConfirmCode: {
      call: () => AuthChapar.setPasswordConfirmCode({ code: CODE }),
      sends: 'POST MAIN_API_URL auth/v4/send_code/confirm_otp',
      body: { ...NATIVE, token: CODE },
    },
    setPassword: {
      call: () => AuthChapar.setPassword({ password: 'First-one1' }),
      sends: 'POST MAIN_API_URL auth/v4/set_password',
      body: { password: 'First-one1' },
    },
    changePassword: {
      // The current password given here is the one setPassword submitted just before. The
      // camelCase newPasswordConfirm is renamed to password_confirm, not new_password_confirm.
      call: () =>
        AuthChapar.changePassword({
          password: 'First-one1',
          newPassword: 'Second-one1',
          newPasswordConfirm: 'Second-one1',
        }),
      sends: 'POST MAIN_API_URL users/me/change_password',
      body: {
        password: 'First-one1',
        new_password: 'Second-one1',
        password_confirm: 'Second-one1',
        ...NATIVE,
      },
    },
    confirmChangePassword: {
      call: () => AuthChapar.confirmChangePassword({ sms2fa: CODE, ga2fa: '5' }),
      sends: 'POST MAIN_API_URL users/me/confirm_change_password',
      body: { sms2fa: CODE, ga2fa: '5' },
    },
    forgetPasswordSendCode: {
      call: () => AuthChapar.forgetPasswordSendCode({ phone: '۰۹۱۲۰۰۰۰۰۰۵' }),
      sends: 'POST MAIN_API_URL auth/v4/send_code/forget_password',
      token: 'none',
      body: { cell_number: '09120000005', ...NATIVE },
      returns: { otp: { expireTime: 120 } },
    },
    forgetPasswordCheckCode: {
      // Besides checking the request, this call saves the returned token for resetPassword. The
      // answer is still returned so that it can be checked like any other; a missing token becomes
      // an empty string.
      call: async () => {
        const answer = await AuthChapar.forgetPasswordCheckCode({
          email: 'margin@sandbox.test',
          code: CODE,
        });
        resetToken = answer.data?.token ?? '';
        return answer;
      },
      sends: 'POST MAIN_API_URL auth/v4/check_code/forget_password',
      token: 'none',
      body: { email: 'margin@sandbox.test', cell_number: '', activation_code: CODE },
    },
    resetPassword: {
      call: () =>
        AuthChapar.resetPassword({
          email: 'margin@sandbox.test',
          password: PASSWORD,
          token: resetToken,
        }),
      sends: 'POST MAIN_API_URL auth/v4/reset_password',
      token: 'none',
      // A function, because resetToken is still empty while the table is being built. A plain
      // object would freeze that empty value and no longer match the token sent.
      body: () => ({
        email: 'margin@sandbox.test',
        cell_number: '',
        password: PASSWORD,
        token: resetToken,
      }),
    },
    editPhoneNumber: {
      call: () => AuthChapar.editPhoneNumber({ phoneNumber: '۰۹۳۵۰۰۰۰۰۰۱' }),
      sends: 'POST MAIN_API_URL users/me/edit_cell_number',
      body: { cell_number: '09350000001' },
    },
    sendEditPhoneNumberOTP: {
      // The result is the bare number of seconds, 120, unlike the other OTP calls, which wrap it
      // in expireTime.
      call: () => AuthChapar.sendEditPhoneNumberOTP(),
      sends: 'GET MAIN_API_URL users/me/edit_cell_number/send_otp',
      returns: 120,
    },
    verifyEditPhoneNumber: {
      call: () => AuthChapar.verifyEditPhoneNumber({ code: CODE }),
      sends: 'POST MAIN_API_URL users/me/verify_edited_cell_number',
      body: { sms_code: CODE },
    },
    setPhoneNumber: {
      call: () => AuthChapar.setPhoneNumber({ phoneNumber: cell_number }),
      sends: 'POST MAIN_API_URL users/me/fill_cell_number',
      body: { cell_number },
    },
    sendSetPhoneNumberOTP: {
      call: () => AuthChapar.sendSetPhoneNumberOTP(),
      sends: 'GET MAIN_API_URL users/me/fill_cell_number/send_otp',
      returns: 120,
    },
    verifySetPhoneNumber: {
      call: () => AuthChapar.verifySetPhoneNumber({ code: CODE }),
      sends: 'POST MAIN_API_URL users/me/verify_cell_number',
      body: { sms_code: CODE },
    },
    sendGADeactivationOTP: {
      // This endpoint expects the captcha under arcaptcha_token, whereas postLoginSignupOTP sends
      // it as captcha_token.
      call: () => AuthChapar.sendGADeactivationOTP({ ...identifier, captchaToken: captcha() }),
      sends: 'POST KYC_URL kyc/user-operations/otp/send',
      body: { cell_number, arcaptcha_token: expect.any(String) },
      returns: { expireTime: 120 },
    },
    verifyGADeactivationOTP: {
      // Keeps the returned uuid in caseId for the two authentication steps. The operation_type in
      // the expected body is not an argument, so the service supplies it.
      call: async () => {
        const answer = await AuthChapar.verifyGADeactivationOTP({
          ...identifier,
          verificationCode: CODE,
        });
        caseId = answer.data?.uuid ?? '';
        return answer;
      },
      sends: 'POST KYC_URL kyc/user-operations/otp/verify',
      body: { cell_number, activation_code: CODE, operation_type: 'REMOVE_GOOGLE_AUTH' },
    },
    authenticateGADeactivationInfo: {
      call: () => AuthChapar.authenticateGADeactivationInfo({ uuid: caseId, ...person }),
      sends: 'POST KYC_URL kyc/user-operations/basic-authentication',
      // Built late for the same reason as the resetPassword body: caseId has no value until the
      // OTP has been verified.
      body: () => ({
        uuid: caseId,
        birth_date: person.birthDate,
        national_code: person.nationalCode,
      }),
    },
    authenticateGADeactivationVideo: {
      // The video is expected to go out as a form rather than a JSON body, and it reuses the uuid
      // and personal details of the previous step.
      call: () =>
        AuthChapar.authenticateGADeactivationVideo({
          uuid: caseId,
          ...person,
          video: { name: 'me.mp4', type: 'video/mp4', uri: 'data:video/mp4;base64,AAAA' },
        }),
      sends: 'POST KYC_URL kyc/user-operations/video-authentication',
      isForm: true,
    },

    getLoginHistory: {
      call: () => UserChapar.getLoginHistory({ offset: 1, limit: 1 }),
      sends: 'GET MAIN_API_URL users/me/login_history?offset=1&limit=1',
      // The clock is read when the expectation is evaluated, not when the table is built. A
      // precision of -2 in closeTo accepts a difference below 10^2 / 2 = 50, so the login must be
      // within 50 seconds of now. The division by 1000 shows that createdAt is in seconds.
      returns: () => ({
        dataList: { 0: { ip: '127.0.0.1', createdAt: expect.closeTo(Date.now() / 1000, -2) } },
        pagination: { count: 5 },
      }),
    },
    getActiveSessions: {
      call: () => UserChapar.getActiveSessions(),
      sends: 'GET MAIN_API_URL users/me/listSession',
      // Other sessions may be listed as well; arrayContaining only demands that the caller's own
      // session is present and marked as current.
      returns: () => ({
        activeSessions: expect.arrayContaining([
          expect.objectContaining({ id: ownSession(), current: true }),
        ]),
      }),
    },
    removeActiveSession: {
      call: () => UserChapar.removeActiveSession(exchange.sessions.get(FRESH_TOKEN)?.id ?? 0),
      sends: 'POST MAIN_API_URL users/me/deleteSessionById',
      // Expects the fresh session to have the id right after the stored one, for example 8 when
      // the own id is 7. If both sessions were missing, the call would send 0 against an expected
      // 1, so the fallback cannot hide the loss.
      body: () => ({ id: ownSession() + 1 }),
    },
    removeAllActiveSessions: {
      call: () => UserChapar.removeAllActiveSessions(),
      sends: 'POST MAIN_API_URL users/me/deleteSession',
    },
    'getActiveSessions when alone': {
      // Repeats the earlier listing after removeAllActiveSessions. The expected array now has a
      // single element, the current session, so this entry must stay behind the removal.
      call: () => UserChapar.getActiveSessions(),
      sends: 'GET MAIN_API_URL users/me/listSession',
      returns: { activeSessions: [{ current: true }] },
    },
    generateGAPrivate: {
      // The key is random, so only its shape is checked: 16 characters from the base32 alphabet, A
      // to Z and 2 to 7.
      call: () => UserChapar.generateGAPrivate(),
      sends: 'POST MAIN_API_URL users/me/get_new_ga_private_key2',
      returns: { privateKey: expect.stringMatching(/^[A-Z2-7]{16}$/) },
    },
    confirmGAToken: {
      // Despite its name, the secret field carries the code from the authenticator, not the
      // private key generated above.
      call: () => UserChapar.confirmGAToken({ secret: AUTHENTICATOR_CODE }),
      sends: 'POST MAIN_API_URL users/me/confirm_ga2fa_token2',
      body: { secret: AUTHENTICATOR_CODE },
    },
    toggleGA: {
      call: () => UserChapar.toggleGA({ secret: AUTHENTICATOR_CODE }),
      sends: 'POST MAIN_API_URL users/me/toggle_ga2fa_conf2',
      body: { secret: AUTHENTICATOR_CODE },
    },
    toggleTwoFa: {
      call: () => UserChapar.toggleTwoFa(),
      sends: 'POST MAIN_API_URL users/me/send_toggle_sms2fa',
      body: NATIVE,
      returns: { otp: { expireTime: 120 }, phoneNumber: cell_number },
    },
    confirmToggleTwoFa: {
      call: () => UserChapar.confirmToggleTwoFa({ code: CODE }),
      sends: 'POST MAIN_API_URL users/me/toggle_sms2fa_conf',
      body: { token: CODE },
    },
    setPreferenceFlagsService: {
      // The short key 'whitelist' is translated to the backend name disclaimer_whitelist_filled.
      // The next entry checks the opposite direction, reading the flag back as whitelist: true.
      call: () => UserChapar.setPreferenceFlagsService({ key: 'whitelist', value: true }),
      sends: 'POST MAIN_API_URL_V2 user/settings',
      body: { disclaimer_whitelist_filled: true },
    },
    getPreferenceFlagsService: {
      call: () => UserChapar.getPreferenceFlagsService(),
      sends: 'GET MAIN_API_URL_V2 user/settings',
      returns: { whitelist: true, ai: false, 'spot-trade': true },
    },
    createSubAccountService: {
      call: () => UserChapar.createSubAccountService(),
      sends: 'POST MAIN_API_URL users/me/wallet/enable/',
    },
    setUserFavActionsService: {
      // The expected body uses the raw numbers 10 and 12 instead of the enum members, so
      // renumbering deposit or convert in the enum makes this entry fail.
      call: () =>
        UserChapar.setUserFavActionsService({
          items: [QuickActionEnum.deposit, QuickActionEnum.convert],
        }),
      sends: 'POST MAIN_API_URL users/favorite-actions',
      body: { items: [10, 12] },
    },
    getUserFavActionsService: {
      call: () => UserChapar.getUserFavActionsService(),
      sends: 'GET MAIN_API_URL users/favorite-actions',
      returns: [QuickActionEnum.deposit, QuickActionEnum.convert],
    },
  },
  ({ state }) => {
    // Hands the sandbox state to the closures above, which all share this one reference.
    exchange = state;
  },
);
