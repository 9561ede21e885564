/*
 * Runs a browser through identity checks for several kinds of user: a new person, a verified one,
 * a foreigner, someone without their authenticator and a company. The helpers perform steps that
 * tests share, such as opening the levels, choosing a file or recording a video. Calls to sandbox
 * change a stored person or spoil a coming answer, so each has to stand before the press that
 * sends the request in question. Results are read from the page and, where an answer was lost or
 * data was converted, also from the people stored by the sandbox.
 */
import { readFileSync } from 'node:fs';
import { CODE } from '../sandbox/people';
import {
  codeField,
  enterPassword,
  identifierField,
  openApp,
  openSignIn,
  sandbox,
  signIn,
} from './steps';
import { expect, type Page, test } from './test';

/**
 * The content is 2048 bytes of the value 1, so it cannot be decoded as an image. The tests depend
 * on the file name, which the upload button shows after a choice.
 */
const PICTURE = { name: 'card.png', mimeType: 'image/png', buffer: Buffer.alloc(2048, 1) };
/** Larger than the exchange accepts, like the photos of a phone. */
const PHOTO = {
  ...PICTURE,
  buffer: Buffer.concat([readFileSync('src/assets/app/icon.png'), Buffer.alloc(3e6)]),
};

/**
 * Has to differ from CODE, or the steps that expect a refusal would go through.
 */
const WRONG_CODE = '999999';
/**
 * Shared by route and unroute, because unroute removes a handler by the pattern it was registered
 * with.
 */
const KYC_STATUS = /kyc\/kyc_status/;

/** The button's name also contains the user's verification level. */
const openLevels = async (page: Page) => {
  await page.getByTestId('tab-PROFILE').click();
  await page.getByRole('button', { name: /^Authentication/ }).click();
};

const choosePicture = async (page: Page, button: string, picture = PICTURE) => {
  // The wait starts before the click, since the event fires during the click and a later wait
  // could miss it. It is awaited only afterwards, as nothing opens the chooser until then.
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button }).click();
  await (await choosing).setFiles(picture);
};

/** Records a video, from the instructions until it can be sent. */
const recordVideo = async (page: Page) => {
  await page.getByRole('button', { name: 'Got it' }).click();
  await page.getByRole('button', { name: 'Open Camera' }).click();
  await page.getByRole('button', { name: 'Capture' }).click();
  // The button becomes usable when the recording is finished, which takes longer than the usual
  // timeout of an assertion. Pressing it is left to the caller, who may first have to prepare an
  // answer.
  await expect(page.getByRole('button', { name: 'Confirm and Continue' })).toBeEnabled({
    timeout: 20_000,
  });
};

/** Turns the date wheels by some steps from their initial date, 1375/06/15. */
const chooseBirthday = async (page: Page, years: number, months: number, days: number) => {
  await page.getByRole('button', { name: 'Date of Birth' }).click();
  const sheet = page.getByRole('dialog');
  for (const [wheel, steps] of [
    ['Year', years],
    ['Month', months],
    ['Day', days],
  ] as const) {
    // Key presses go to the focused element, so each wheel needs the focus before its steps. With
    // 0 steps a wheel keeps its value: chooseBirthday(page, 0, 0, 0) confirms 1375/06/15
    // unchanged.
    await sheet.getByRole('spinbutton', { name: wheel }).focus();
    for (let i = 0; i < steps; i++) await page.keyboard.press('ArrowUp');
  }
  await sheet.getByRole('button', { name: 'Confirm' }).click();
};

test('a new person reaches the base level, though the answer gets lost', async ({ page }) => {
  await openApp(page, 'EN');
  await sandbox(page, 'people/new', { ownsNumber: false });
  await signIn(page, 'new');
  await openLevels(page);
  await page.getByRole('button', { name: 'Upgrade to this level' }).click();
  await page.getByLabel('First and Last Name').fill('نیما کریمی');
  // Typed in Persian digits; the stored person must have 0012345671 in Latin ones.
  await page.getByLabel('National ID').fill('۰۰۱۲۳۴۵۶۷۱');
  await chooseBirthday(page, 0, 0, 0);
  // The exchange accepts the data, but its response is lost.
  await sandbox(page, 'answers', { path: 'kyc/personal_info', method: 'POST', action: 'lose' });
  await page.getByRole('button', { name: 'Confirm and Continue' }).click();
  const sheet = page.getByRole('dialog', { name: 'Authentication is done' });
  await expect(sheet).toContainText('Rial Withdrawal');
  // The page alone can't prove that the data arrived, because the answer was lost. The stored
  // person shows it.
  const people = await (await page.request.get('/sandbox/people')).json();
  expect(people.data[0]).toMatchObject({ nationalCode: '0012345671', birthday: '1375/06/15' });

  // The number is not registered in the user's name, so the user replaces it.
  await sheet.getByRole('button', { name: 'Edit Phone Number' }).click();
  // A locator is resolved anew at each use, so this one also finds the button of the same name on
  // the pages that follow.
  const next = page.getByRole('button', { name: 'Confirm and Continue' });
  await page.getByRole('textbox', { name: 'Mobile Number' }).fill('09371112233');
  await next.click();
  // The account now has a verified number, but another one than the code was sent to.
  await sandbox(page, 'people/new', { ownsNumber: true });
  // The wrong code comes after the account has got a verified number. The app must report the
  // refusal and not take that number as proof that this code was accepted.
  await codeField(page).fill(WRONG_CODE);
  await next.click();
  await expect(page.getByTestId('snackbar')).toContainText('This code is wrong');
  await codeField(page).fill(CODE);
  await expect(page.getByRole('button', { name: 'Resend Code' })).toBeHidden();
  // The exchange accepts the code, but the responses to it and to the first look at the status are
  // lost.
  await sandbox(page, 'answers', { path: 'verify_edited_cell_number', action: 'lose' });
  await sandbox(page, 'answers', { path: 'kyc/kyc_status', action: 'gateway' });
  await next.click();
  // Reaching this choice shows that the app found out about the accepted code in spite of both
  // failures.
  await page.getByText('Select Verification Method').waitFor();
  await page.goBack();
  await page.goBack();
  await page.getByTestId('tab-PROFILE').click();
  // The replaced number is shown with its middle masked: 09371112233 becomes 0937***2233.
  await expect(page.getByText('0937***2233')).toBeVisible();
});

test('who is refused the pro level is told why', async ({ page }) => {
  // Triples the timeout of the test, as the recording runs in real time.
  test.slow(true, 'records a video');
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await openLevels(page);
  await page.getByRole('button', { name: 'Upgrade to this level' }).click();
  const next = page.getByRole('button', { name: 'Confirm and Continue' });
  await next.click();
  await recordVideo(page);
  // If the verification status can't be loaded, the user must not be able to send the video again.
  await sandbox(page, 'answers', { path: 'kyc/kyc_status', method: 'GET', action: 'refuse' });
  await next.click();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  // Closing the dialog must not bring back a usable button, although the status is still unknown
  // to the app.
  await expect(page.getByRole('button', { name: 'Under Review...' })).toBeDisabled();

  await sandbox(page, 'people/verified/review', { refusal: 'The face cannot be seen' });
  // The page was open when the review was changed. Leaving and reopening it shows whether the app
  // picks up the new result.
  await page.goBack();
  await openLevels(page);
  await expect(page.getByText('The face cannot be seen')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Retry' })).toBeEnabled();
});

test('an empty recording has failed, and the person records again', async ({ page }) => {
  test.slow(true, 'records a video');
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await openLevels(page);
  await page.getByRole('button', { name: 'Upgrade to this level' }).click();
  const next = page.getByRole('button', { name: 'Confirm and Continue' });
  await next.click();
  // These steps of recordVideo are repeated here because the recorder has to be replaced before
  // Capture is pressed.
  await page.getByRole('button', { name: 'Got it' }).click();
  await page.getByRole('button', { name: 'Open Camera' }).click();
  // The first recording delivers no data.
  const recorders = await page.evaluateHandle(() => {
    const made: MediaRecorderOptions[] = [];
    // The name after "extends" is evaluated before the assignment, so the class extends the
    // browser's own recorder and not itself.
    window.MediaRecorder = class extends MediaRecorder {
      constructor(stream: MediaStream, options: MediaRecorderOptions = {}) {
        super(stream, options);
        // push returns the new length: 1 for the first recorder, which goes on to be silenced, and
        // 2 for the second, which returns here and works normally.
        if (made.push(options) > 1) return;
        // Added in the constructor, this listener precedes those that the app can add later, and
        // therefore keeps the event from them.
        this.addEventListener('dataavailable', (event) => event.stopImmediatePropagation());
      }
    };
    // evaluateHandle refers to the live array in the page. Options pushed after this call are
    // still seen when jsonValue reads it; a copy made now would stay empty.
    return made;
  });
  const capture = page.getByRole('button', { name: 'Capture' });
  await capture.click();
  await expect(page.getByText('An error occurred while recording the video')).toBeVisible({
    timeout: 20_000,
  });
  await expect(next).toBeDisabled();

  // This makes the second recorder, whose options are at index 1 in the array read below.
  await capture.click();
  await expect(next).toBeEnabled({ timeout: 20_000 });
  // The default bit rate of WebKit is four times as high.
  expect((await recorders.jsonValue())[1]?.videoBitsPerSecond).toBe(2_500_000);
});

test('a foreigner without a phone number sends a number, a document and a selfie', async ({
  page,
}) => {
  await openApp(page);
  // Two requests for the list are refused before one succeeds. This is set before signing in, so
  // that no earlier request can slip through.
  const noDocuments = { path: 'foreigner/identity_type', action: 'refuse', times: 2 };
  await sandbox(page, 'answers', noDocuments);
  await openSignIn(page);
  await identifierField(page).fill('guest@sandbox.test');
  await page.getByRole('button', { name: 'ثبت‌نام / ورود' }).click();
  await codeField(page).fill(CODE);
  await page.getByText('سطح فعلی شما').waitFor();
  await page.getByRole('button', { name: 'ارتقا به این سطح' }).click();

  const next = page.getByRole('button', { name: 'تایید و ادامه' });
  const number = page.getByRole('textbox', { name: 'شماره موبایل' });
  // This number belongs to another account, as the message expected below says.
  await number.fill('09120000002');
  await next.click();
  await expect(page.getByTestId('snackbar')).toContainText('به حساب دیگری تعلق دارد');
  // Entered in Persian digits, the number has to appear in Latin digits on the next page.
  await number.fill('۰۹۳۵۱۲۳۴۵۶۷');
  await next.click();
  await expect(page.getByText('09351234567')).toBeVisible();
  // The account already has another verified number.
  await page.route(KYC_STATUS, async (route) => {
    const response = await route.fetch();
    const { data, ...rest } = await response.json();
    // Only verify_cell_number is changed; the rest of the real answer is passed on. The app then
    // sees a verified number and must still report the wrong code as wrong.
    await route.fulfill({
      response,
      json: { ...rest, data: { ...data, verify_cell_number: true } },
    });
  });
  await codeField(page).fill(WRONG_CODE);
  await next.click();
  await expect(page.getByTestId('snackbar')).toContainText('کد واردشده درست نیست');
  // The real status has to be back before the right code is sent, or the step would succeed on the
  // altered answer.
  await page.unroute(KYC_STATUS);
  await codeField(page).fill(CODE);
  await expect(page.getByRole('button', { name: 'ارسال دوباره کد' })).toBeHidden();
  await next.click();
  await page.getByLabel('نام و نام خانوادگی').waitFor();
  // The number stays confirmed when the user leaves the page and returns.
  await page.goBack();
  await page.getByRole('button', { name: 'ارتقا به این سطح' }).click();
  await page.getByLabel('نام و نام خانوادگی').fill('جان اسمیت');
  await page.getByRole('checkbox', { name: 'تبعه خارجی هستم' }).click();
  const upload = 'تصویر مورد نظر را بارگذاری کنید';
  await choosePicture(page, upload);
  // The list of documents only loads after a retry, and the chosen picture is kept.
  await page.getByRole('button', { name: 'تلاش دوباره' }).click();
  // This locator hides the global document of the same name within the test.
  const document = page.getByText('گذرنامه', { exact: true });
  await document.waitFor();
  const picture = page.getByRole('button', { name: upload });
  // The file name is added to the button's name. The locator still matches, because it looks for a
  // part of the name.
  await expect(picture).toHaveAccessibleName(/card.png$/);
  await document.click();
  await page.getByText('کارت اقامت', { exact: true }).click();
  // A string is compared with the whole name here, so no file name may follow: changing the
  // document has dropped the picture chosen for the other one.
  await expect(picture).toHaveAccessibleName(upload);
  await choosePicture(page, upload);
  await next.click();
  await page.getByText('گذرنامه ... و شماره موبایل').waitFor();
  await choosePicture(page, upload, PHOTO);
  // The file chosen was card.png, so card.jpg shows that the app has replaced it. PHOTO begins
  // with a real PNG to be decodable and gets its size from 3 MB of zeros at the end.
  await page.getByRole('button', { name: 'card.jpg' }).waitFor();
  await next.click();
  await expect(page.getByRole('dialog', { name: 'در حال بررسی اطلاعات' })).toBeVisible();
  const people = await (await page.request.get('/sandbox/people')).json();
  // The account was created in this test and is expected at the end of the list.
  expect(people.data.at(-1)).toMatchObject({ cellNumber: '09351234567', name: 'جان اسمیت' });
});

test('who has lost the authenticator signs in without it', async ({ page }) => {
  test.slow(true, 'records a video');
  await openApp(page, 'EN');
  await openSignIn(page);
  await enterPassword(page, '09120000004');
  await codeField(page).waitFor();
  await page.getByRole('link', { name: 'Google Authenticator' }).click();
  // From here on, last() picks the final match, as the sign-in page also has such fields.
  await identifierField(page).last().fill('۰۹۱۲۰۰۰۰۰۰۴');
  await page.getByRole('button', { name: 'Next Step' }).click();
  await page.getByText('Enter the code sent to phone number 09120000004').waitFor();
  await codeField(page).last().fill(WRONG_CODE);
  await expect(page.getByTestId('snackbar')).toContainText('This code is wrong');
  await expect(page.getByRole('button', { name: 'Resend Code' })).toBeHidden();
  await codeField(page).last().fill(CODE);

  const next = page.getByRole('button', { name: 'Confirm and Continue' }).last();
  await page.getByLabel('National ID').fill('۰۰۱۲۳۴۵۶۷۴');
  await chooseBirthday(page, 5, 1, 1);
  await next.click();
  await recordVideo(page);
  await next.click();
  await page.getByRole('button', { name: 'Understood' }).click();

  await enterPassword(page, '09120000004');
  // The password alone is enough now: no code is entered between it and the home page.
  await page.getByTestId('tab-HOME').waitFor();
});

test('a company sends its documents, and the next step back leaves its verification', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await signIn(page, 'company');
  // Signing in opens the verification; the home page behind it has the same button.
  await expect(page.getByRole('heading', { name: 'Authentication' })).toBeVisible();
  await page.getByRole('button', { name: 'Complete Information' }).last().click();
  const section = (name: string) => page.frameLocator('iframe').getByText(`legal/${name}`);
  const send = page.frameLocator('iframe').getByRole('button', { name: 'Send this section' });
  await expect(section('card-information')).toBeVisible();
  // Starting the app in another tab must not sign out the page in this one.
  const other = await page.context().newPage();
  await other.goto('/');
  await other.getByTestId('tab-HOME').waitFor();
  await send.click();
  await expect(section('upload-documents')).toBeVisible();
  // The top page and its iframe share one session history. Going back from the top page therefore
  // undoes the latest step inside the iframe and shows the previous section.
  await page.evaluate(() => history.back());
  await expect(section('card-information')).toBeVisible();
  // The section has to be sent again after the step back, and then the documents, which ends the
  // verification and removes the iframe.
  await send.click();
  await expect(section('upload-documents')).toBeVisible();
  await send.click();

  await expect(page.locator('iframe')).toHaveCount(0);
  const home = page.getByTestId('tab-HOME');
  await expect(home).toBeHidden();
  // Leaves time for changes to the history after the iframe is gone. The single step back must
  // then reach the home page and not an entry left by one of the sections.
  await page.waitForTimeout(500);
  await page.goBack();
  await expect(home).toBeVisible();
  await expect(page.getByRole('button', { name: 'Waiting' })).toBeDisabled();
});
