/** @jest-environment ./src/testing/exchangeEnvironment.ts */

import { act, type ComponentType } from 'react';
import { CodePushBundleFunctions } from '#/data/app/update/codePushModule';
import { isSessionChanging } from '#/data/person/session/sessionChange';
import * as cameraView from '#/platform/cameraView';
import { CredentialManager } from '#/platform/credentials';
import * as pickers from '#/platform/pickers';
import { SVCodePushModule } from '#/platform/updateModule';
import { AuthChapar } from '#/services/auth/authChapar';
import { KYCChapar } from '#/services/kyc/kycChapar';
import { store } from '#/state/store';
import { findControl } from '#/testing/findControl';
import {
  disturb,
  eventually,
  exchange,
  openScreens,
  personOf,
  press,
  quiet,
  type Step,
  see,
  seeMessage,
  signInAs,
  signOut,
  take,
  type,
} from '#/testing/openScreens';
import { setCodeLifetime } from '../../sandbox/codes';
import { AUTHENTICATOR_CODE, CODE, PASSWORD } from '../../sandbox/people';
import { AuthenticationBaseScreen } from './Authentication/base/AuthenticationBaseScreen';
import { AuthenticationScreen } from './Authentication/levels/AuthenticationScreen';
import { AuthenticationProScreen } from './Authentication/pro/AuthenticationProScreen';
import {
  ChangePasswordConfirmScreen,
  ChangePasswordScreen,
} from './ChangePassword/ChangePasswordScreen';
import { DevicesScreen } from './Devices/DevicesScreen';
import {
  EnableGAForthScreen,
  EnableGASecondScreen,
  EnableGAThirdScreen,
} from './EnableGA/EnableGAScreens';
import { ForgetPasswordScreen } from './ForgetPassword/ForgetPasswordScreen';
import { GADeactivationInfoScreen } from './GADeactivation/GADeactivationInfoScreen';
import { GADeactivationScreen } from './GADeactivation/GADeactivationScreen';
import { GADeactivationVideoScreen } from './GADeactivation/GADeactivationVideoScreen';
import { LoginSignupScreen } from './LoginSignup/LoginSignupScreen';
import { LoginSignupGAScreen } from './LoginSignupGA/LoginSignupGAScreen';
import { LoginSignupOTPScreen } from './LoginSignupOTP/LoginSignupOTPScreen';
import { PinCodeScreen } from './PinCode/PinCodeScreen';
import { ReferralScreen } from './Referral';
import { SecurityScreen } from './Security/SecurityScreen';
import { SettingsScreen } from './Settings/SettingsScreen';

// Jest hoists these calls above the imports, so the screens imported earlier in the text already
// get the replaced modules. For the same reason the factories use `require` instead of an imported
// name.
jest.mock('#/utils/secondTap', () => require('#/testing/stillButtons'));
// Pressing Record hands over an empty object as the finished video, which is why the video test
// expects `{ video: {} }` in the request.
jest.mock('#/kit/recorder/RecorderCamera', () => ({
  RecorderCamera: ({ setVideo }: { setVideo: (video: object) => void }) => (
    <button aria-label="Record" type="button" onClick={() => setVideo({})} />
  ),
}));
jest.mock('#/components/CaptchaModal/ArCaptcha', () => require('#/testing/passedCaptcha'));

/**
 * Rendered wherever a flow should end, also under route names other than `MAIN_TAB`. Seeing its
 * text proves that the screen under test has navigated.
 */
const Tabs = () => 'The tabs';
const SIGN_IN = {
  LOGIN_SIGNUP: LoginSignupScreen,
  LOGIN_SIGNUP_OTP: LoginSignupOTPScreen,
  LOGIN_SIGNUP_GA: LoginSignupGAScreen,
  MAIN_TAB: Tabs,
};

const currentUser = () => store.getState().Prefs.currentUser;
/** The session at the exchange whose token the app uses. */
const session = () => exchange.state.sessions.get(store.getState().User.userToken?.token ?? '');

test('a pin has to be entered twice alike, and gives way to the next one', async () => {
  const enter = async (pin: string) => {
    for (const digit of pin) await press(digit);
  };
  await openScreens({ SECURITY: SecurityScreen, PIN_CODE: PinCodeScreen });
  await press('Pin Code');
  await enter('1111');
  await see('Please repeat you code');
  // The mismatch discards just the second entry. The next 1111 is compared with the first one and
  // turns the pin on without another repetition.
  await enter('1112');
  await see('Incorrect Pass Code');
  expect(store.getState().Prefs.pinCode).toBe(false);
  await enter('1111');
  await eventually(() => expect(store.getState().Prefs.pinCode).toBe(true));

  // While a pin is set, the same button asks for it once and turns it off. The second round does
  // this with 2222, which shows that nothing of 1111 is left.
  await press('Pin Code');
  await enter('1111');
  await eventually(() => expect(store.getState().Prefs.pinCode).toBe(false));
  await press('Pin Code');
  await enter('2222');
  await see('Please repeat you code');
  await enter('2222');
  await eventually(() => expect(store.getState().Prefs.pinCode).toBe(true));
  await press('Pin Code');
  await enter('2222');
  await eventually(() => expect(store.getState().Prefs.pinCode).toBe(false));
});

/**
 * In a list of steps, a plain label is pressed, a pair is a field and its text, and a function is
 * run. The first and last labels differ just in their capitals: one opens the password form, the
 * other submits it.
 */
const passwordOf = (key: string): Step[] => [
  'Login with constant password',
  ['Email or Mobile Number', personOf(key).cellNumber],
  ['Constant Password', PASSWORD],
  'Login with Constant Password',
];
const enterPassword = async (key: string) => {
  signOut();
  await openScreens(SIGN_IN);
  await take(passwordOf(key));
};
/**
 * The tabs have to be visible before the rest is read, because the checks after that don't wait.
 * They compare both sides: the user that the app has stored, and the session at the exchange,
 * which must have passed both factors.
 */
const expectSignedIn = async (key: string) => {
  await see('The tabs');
  expect(currentUser()).toBe(personOf(key).cellNumber);
  expect(session()).toMatchObject({ smsPassed: true, authenticatorPassed: true });
  // Otherwise the app would ignore the end of the session.
  expect(isSessionChanging()).toBe(false);
};

test('after a wrong code, the authenticator is asked again', async () => {
  await enterPassword('authenticator');
  // The complete code is sent without a press on the button. After the wrong one, the test
  // confirms the right code with the button.
  await type('Google Authenticator Code', '999999');
  await seeMessage('code is wrong');
  expect(currentUser()).toBeNull();
  await type('Google Authenticator Code', AUTHENTICATOR_CODE);
  await press('Google Authenticator Confirmation');
  await expectSignedIn('authenticator');
});

test('a saved password is replaced by the one that was valid', async () => {
  const username = personOf('verified').cellNumber;
  const read = jest.spyOn(CredentialManager, 'getSavedPassword');
  // The form is filled from this saved pair, so the first login needs no typing and fails with the
  // former password. After that only the password is typed again, since the username is still
  // there.
  read.mockResolvedValueOnce({ username, password: 'Former1' });
  const save = jest.spyOn(CredentialManager, 'savePassword').mockResolvedValue();
  signOut();
  await openScreens(SIGN_IN);
  await take(['Login with Constant Password', () => seeMessage('wrong')]);
  expect(save).not.toHaveBeenCalled();
  await take([['Constant Password', PASSWORD], 'Login with Constant Password']);
  await expectSignedIn('verified');
  // Comparing the whole list of calls also proves that the password was saved once, and not again
  // at a later step.
  expect(save.mock.calls).toEqual([[{ username, password: PASSWORD }]]);
});

test('the second factor by SMS is sent again after it has expired', async () => {
  // The short lifetime lets the first code expire during the test. It is raised before the resend,
  // so that the second code is still valid when it is typed.
  setCodeLifetime(exchange.state, 1);
  await enterPassword('sms');
  await see('Resend Code');
  setCodeLifetime(exchange.state, 120);
  await press('Resend Code');
  // The code is read from the person after the resend, because a value taken earlier would be the
  // expired one.
  await type('Verification Code', personOf('sms').code);
  await expectSignedIn('sms');
});

test.each([
  ['a person', false, '09351234567', [], 'Signup / Login'],
  ['a company', true, '09351234568', ['Sign up for legal entities'], 'Legal Entity Signup'],
])('%s that signs up by an invitation is registered with its code', async (...row) => {
  const [, isLegal, info, steps, submit] = row;
  signOut();
  // Spying on a method that is already spied on returns the same mock, so the calls of an earlier
  // row are cleared. Otherwise the exact comparison at the end would count them too.
  const send = jest.spyOn(AuthChapar, 'postLoginSignupOTP').mockClear();
  await openScreens(SIGN_IN);
  await take(steps);
  await type(/Mobile Number$/, info);
  // The press unfolds the optional field, which has the same label as the button and can be typed
  // into only then.
  await press('Referral Code (Optional)');
  await type('Referral Code (Optional)', '4321');
  await press(submit);
  await type('Verification Code', CODE);
  await see('The tabs');
  expect(currentUser()).toBe(info);
  const captchaToken = expect.stringMatching('captcha');
  const request = { info, type: 'phone', isLegal, refCode: '4321', captchaToken };
  expect(send.mock.calls).toEqual([[request]]);
});

/** A gateway responds to the code, so the app can't know whether the exchange has received it. */
const loseCode = async () => {
  await see('Resend Code');
  // The disturbance has to be set before the code is typed, because some of these screens send a
  // complete code without another press.
  disturb('gateway');
  await type(/^Verification Code|6-digit code/, CODE);
};

const [recover, goOn] = ['Password Recovery', 'Confirm and Continue'];
// The steps of each row lead up to the lost response. Where the code isn't sent on typing, or is
// checked with a later form, the row goes on with the press that submits it.
test.each<[string, Parameters<typeof openScreens>[0], Step[]]>([
  ['signs in', SIGN_IN, [['Email or Mobile Number', '09351234569'], 'Signup / Login', loseCode]],
  ['sets the first password', { SECURITY: SecurityScreen }, ['Set Password', loseCode, 'Confirm']],
  ['passes the second factor', SIGN_IN, [...passwordOf('sms'), loseCode]],
  [
    'has forgotten the password',
    { FORGET_PASSWORD: ForgetPasswordScreen },
    [['Email or Mobile Number', '09120000002'], recover, loseCode, recover],
  ],
  [
    'changes the phone number',
    { AUTHENTICATION_PRO: AuthenticationProScreen },
    [['Mobile Number', '09371112244'], goOn, loseCode, goOn],
  ],
])('who %s gets another code at once if a response is lost', async (_name, screens, steps) => {
  await signInAs('new');
  // Without a password at the exchange, the security screen offers to set a first one, as the
  // second row needs.
  personOf('new').password = null;
  await openScreens(screens, { editPhoneNumberView: true });
  // The final press is the check itself: it can succeed only if the button is offered without
  // waiting for the lifetime of the first code to pass.
  await take([...steps, 'Resend Code']);
});

/** Milliseconds after which the user can request another code to change the password. */
const CODE_LIFETIME = 300_000;

test('after a change of the password, the user signs in again', async () => {
  const person = personOf('authenticator');
  await signInAs('authenticator');
  await openScreens({
    SECURITY: SecurityScreen,
    CHANGE_PASSWORD: ChangePasswordScreen,
    CHANGE_PASSWORD_CONFIRM: ChangePasswordConfirmScreen,
    LOGIN_SIGNUP: Tabs,
  });
  await press('Login Password');
  await type('Current Password', PASSWORD);
  await type('New Password', 'Abcdefg1');
  await type('Repeat New Password', 'Abcdefg2');
  expect(findControl('Continue').getAttribute('aria-disabled')).toBe('true');
  await type('Repeat New Password', 'Abcdefg1');
  await press('Continue');
  await see('Resend Code');
  // The real function is kept before the spy replaces it; calling `Date.now` inside the mock would
  // recurse without end. The shifted clock makes the 300,000 milliseconds pass at once.
  const { now } = Date;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + CODE_LIFETIME);
  disturb('refuse');
  // The first request is refused and the second goes through, so a failed resend must not start
  // the waiting time again.
  await take(['Resend Code', () => seeMessage('Refused'), 'Resend Code']);
  clock.mockRestore();
  await type(/^Enter the 6-digit code sent/, CODE);
  await type('Enter the 6-digit Google Authenticator code', AUTHENTICATOR_CODE);
  await press('Confirm');
  // The password is read from the person at the exchange, so this shows that the change has
  // arrived there. The sign-out follows separately and is waited for by itself.
  await eventually(() => expect(person.password).toBe('Abcdefg1'));
  await eventually(() => expect(currentUser()).toBeNull());
});

test('a phone number that the exchange refuses gets no code', async () => {
  await signInAs('verified');
  const sendCode = jest.spyOn(AuthChapar, 'sendEditPhoneNumberOTP');
  await openScreens({ AUTHENTICATION_PRO: AuthenticationProScreen }, { editPhoneNumberView: true });
  await type('Mobile Number', personOf('cards').cellNumber);
  await press('Confirm and Continue');
  await seeMessage('belongs to another account');
  await type('Mobile Number', '09371112233');
  await press('Confirm and Continue');
  await see(/code sent to 09371112233/);
  // Two numbers were submitted but one code was requested, so the refusal of the first number came
  // before any request for a code.
  expect(sendCode).toHaveBeenCalledTimes(1);
});

test('a finished step is not asked for again while the exchange returns the former status', async () => {
  await signInAs('new');
  const accepted = { success: true, statusCode: 200 };
  // The app is told that the data was accepted, but the exchange never receives it and keeps
  // reporting the former status. The level shown at the end therefore can't come from the
  // exchange's own record.
  jest.spyOn(KYCChapar, 'setPersonalInfo').mockResolvedValueOnce(accepted);
  await openScreens({
    AUTHENTICATION_BASE: AuthenticationBaseScreen,
    AUTHENTICATION: AuthenticationScreen,
  });
  await take([
    ['First and Last Name', 'نیما کریمی'],
    ['National ID', '0012345671'],
    ...[/^Date of Birth/, 'Confirm', 'Confirm and Continue', quiet],
  ]);
  await see('Your current verification level is Basic');
});

test('who refuses the camera can send documents instead of a video', async () => {
  await signInAs('verified');
  await openScreens({ AUTHENTICATION_PRO: AuthenticationProScreen });
  await take(['Confirm and Continue', 'Open Camera', 'Submit Documents']);
  await see('Upload your desired image');
});

test('who is verified by a video sends it once', async () => {
  await signInAs('verified');
  const send = jest.spyOn(KYCChapar, 'sendUserVideo');
  send.mockResolvedValue({ success: true, statusCode: 200 });
  jest.spyOn(cameraView, 'requestCameraPermission').mockResolvedValueOnce('granted');
  await openScreens({ AUTHENTICATION_PRO: AuthenticationProScreen, AUTHENTICATION: Tabs });
  const next = 'Confirm and Continue';
  await take([next, 'Open Camera', 'Record', next, () => see('The tabs')]);
  expect(send.mock.calls).toEqual([[{ video: {} }]]);
});

test('who is verified by photos sends a document and a selfie, but no replaced picture', async () => {
  await signInAs('verified');
  let finish = () => {};
  // Picking has two phases here: `onCopy` is called at once, while the picture arrives when
  // `finish` is called. The number of calls so far names the pictures 1.png, 2.png and 3.png, so
  // the requests reveal which one was sent.
  const pick = jest.spyOn(pickers, 'pickImage').mockImplementation(({ onCopy }) => {
    onCopy();
    const picture = { name: `${pick.mock.calls.length}.png`, uri: '', type: 'image/png', size: 1 };
    return new Promise((resolve) => {
      finish = () => resolve(picture);
    });
  });
  // `finish` is looked up at the time of the call, so this completes the latest pick. `act` lets
  // React apply the resulting updates before the next step.
  const prepared = () => act(async () => finish());
  const done = { success: true, statusCode: 200 };
  const sendId = jest.spyOn(KYCChapar, 'sendUserId').mockResolvedValue(done);
  const sendSelfie = jest.spyOn(KYCChapar, 'sendUserSelfie').mockResolvedValue(done);
  const [upload, next] = [/^Upload your desired image/, 'Confirm and Continue'];
  /** The field ignores a second press that follows at once. */
  const replace = async () => {
    // Presses are repeated until a second pick has really started, since a single one may be
    // ignored.
    while (pick.mock.calls.length < 2) await press(/1.png$/);
  };
  await openScreens({ AUTHENTICATION_PRO: AuthenticationProScreen, AUTHENTICATION: Tabs });
  // The last press comes while 2.png is still being prepared. Nothing may be sent at that moment,
  // neither the unfinished picture nor 1.png, which it replaces.
  await take([/^Submit Documents/, next, upload, prepared, replace, next]);
  expect(sendId).not.toHaveBeenCalled();
  await take([prepared, next, upload, prepared, next]);
  await see('The tabs');
  expect(sendId.mock.calls).toMatchObject([[{ idType: 1, idImage: { name: '2.png' } }]]);
  expect(sendSelfie.mock.calls).toMatchObject([[{ image: { name: '3.png' } }]]);
});

test('a required version of the app can only be installed', async () => {
  const offer = { type: 'native_update', native_force: true };
  exchange.state.domainStates.set('update', { offer });
  jest.spyOn(SVCodePushModule, 'verifyUpdate').mockResolvedValue(true);
  await openScreens({ SETTINGS: SettingsScreen });
  // The pattern ends with the label of the update button, so any further text after it, such as a
  // button to dismiss the message, would fail the test.
  await take([/^Check Update/, () => see(/please update the app.Update$/)]);
});

test('the button that looks for an update installs the one that is offered now', async () => {
  await openScreens({ SETTINGS: SettingsScreen });
  await see('Check Update');
  // The lookup on opening has to finish before the offer exists. Then the update can be found only
  // by the press, not by an earlier answer.
  await quiet();
  const offer = {
    type: 'js_update',
    latest_js_version: 2,
    bundle_url: 'new',
    bundle_signature: '1',
  };
  exchange.state.domainStates.set('update', { offer });
  // jsdom can't verify signatures.
  jest.spyOn(SVCodePushModule, 'verifyUpdate').mockResolvedValue(true);
  const install = jest.spyOn(CodePushBundleFunctions, 'checkForUpdatesWithUrl').mockResolvedValue();
  await press(/^Check Update/);
  await eventually(() => expect(install).toHaveBeenCalledWith('new', '1', 2));
});

test.each<[string, ComponentType, Step[], string]>([
  [
    'an invitation by SMS',
    ReferralScreen,
    ['Send Code by SMS', ["Enter your friend's mobile number", '09351234567']],
    'Confirm',
  ],
  ['the end of a session', DevicesScreen, ['Logout Device'], 'Logout'],
  ['the end of all other sessions', DevicesScreen, [], 'Logout From All Other Devices'],
])('%s that the exchange refuses is not reported as done', async (_name, page, steps, last) => {
  await signInAs('verified');
  await openScreens({ MAIN_TAB: page });
  // The refusal is set just before the last press, so it hits the request that matters and not one
  // from the preceding steps.
  await take([...steps, () => disturb('refuse'), last, () => seeMessage('Refused'), quiet]);
  // After everything has settled, the message must be exactly this text, so a report of success
  // beside or after it would be noticed.
  await seeMessage(/^Refused$/);
});

test('the authenticator is on although the response to its code is lost', async () => {
  await signInAs('verified');
  await openScreens({
    ENABLE_GA_SECOND: EnableGASecondScreen,
    ENABLE_GA_THIRD: EnableGAThirdScreen,
    ENABLE_GA_FORTH: EnableGAForthScreen,
    LOGIN_SIGNUP: Tabs,
  });
  await take(['Next Step', 'Confirm']);
  await type('Enter the 6-digit Google Authenticator code', AUTHENTICATOR_CODE);
  // Only the response to this request is lost. The exchange still handles the code, so the app has
  // to find out that the authenticator is on.
  disturb('lose', 'confirm_ga2fa');
  await press('Next Step');
  await see('Google Authenticator is enabled');
  await press('Confirm');
  await eventually(() => expect(currentUser()).toBeNull());
});

test('who has lost the authenticator is signed out after asking for its removal', async () => {
  const person = personOf('authenticator');
  // The date that the wheels show first.
  person.birthday = '1375/06/15';
  await signInAs('authenticator');
  // jsdom can't upload files.
  const upload = jest.spyOn(AuthChapar, 'authenticateGADeactivationVideo');
  upload.mockResolvedValue({ success: true, statusCode: 200 });
  await openScreens({
    SECURITY: SecurityScreen,
    GA_DEACTIVATION: GADeactivationScreen,
    GA_DEACTIVATION_INFO: GADeactivationInfoScreen,
    GA_DEACTIVATION_VIDEO: GADeactivationVideoScreen,
    LOGIN_SIGNUP: Tabs,
  });
  await take([/^Google Authenticator/, 'Disable', 'Google Authenticator']);
  // Another person's number is entered first and then edited, so the request has to go on with the
  // corrected number and not with the first one.
  await take([
    ['Email or Mobile Number', personOf('cards').cellNumber],
    'Next Step',
    'Edit Phone Number',
  ]);
  await take([['Email or Mobile Number', person.cellNumber], 'Next Step']);
  await type('Verification Code', CODE);
  await type('National ID', person.nationalCode);
  // Confirming the wheels without turning them picks the date they show first, which equals the
  // birthday set above.
  await take([/^Date of Birth/, 'Confirm', 'Confirm and Continue']);
  jest.spyOn(cameraView, 'requestCameraPermission').mockResolvedValueOnce('granted');
  await take(['Open Camera', 'Record', 'Confirm and Continue', 'Understood']);
  await see('The tabs');
  await eventually(() => expect(currentUser()).toBeNull());
});
