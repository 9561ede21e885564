/** @jest-environment ./src/testing/networkEnvironment.ts */
import { testSandboxCalls } from '#/testing/sandboxCalls';
import { KYCChapar } from './kyc/kycChapar';

/**
 * A tiny inline data URI serves as the upload, so the tests need no file on disk.
 */
const picture = { name: 'me.png', type: 'image/png', uri: 'data:image/png;base64,AAAA' };

// The entries form one story and their order matters: `getKYCStatus` is called three times with
// the same arguments, and its expected result changes with the uploads made in between.
testSandboxCalls('new', {
  getKYCLevel: {
    // Numeric keys address list items by position, so key 1 is the second of three levels, the one
    // with id 2.
    call: () => KYCChapar.getKYCLevel(),
    sends: 'GET KYC_URL kyc/kyc_status/access',
    returns: { levels: { length: 3, 1: { id: 2, accesses: { rialDeposit: true } } } },
  },
  getUserActions: {
    call: () => KYCChapar.getUserActions(),
    sends: 'GET KYC_URL club/check_user_actions',
    returns: { hasFirstDeposit: false, hasFirstTrade: false },
  },
  getForeignerIdTypes: {
    call: () => KYCChapar.getForeignerIdTypes(),
    sends: 'GET KYC_URL kyc/foreigner/identity_type',
    returns: { 0: { title: expect.any(String), sampleImage: expect.stringContaining('http') } },
  },
  getUserIdTypes: {
    // The first type has id 1, which `sendUserId` submits further down.
    call: () => KYCChapar.getUserIdTypes(),
    sends: 'GET KYC_URL kyc/identity_type',
    returns: { 0: { id: 1 } },
  },
  setPersonalInfo: {
    // The name has spaces around it and the national code uses Persian digits on purpose;
    // `getPersonalInfo` below expects the trimmed name and Latin digits.
    call: () =>
      KYCChapar.setPersonalInfo({
        name: ' نیما نو ',
        nationalCode: '۰۰۱۲۳۴۵۶۷۱',
        birthDate: new Date('1996-09-05T00:00:00Z'),
      }),
    sends: 'POST KYC_URL kyc/personal_info',
    isForm: true,
  },
  getPersonalInfo: {
    // Reads back what `setPersonalInfo` stored. The birthday is expected in the Solar Hijri
    // calendar, where 5 September 1996 is 1375/06/15.
    call: () => KYCChapar.getPersonalInfo(),
    sends: 'GET KYC_URL kyc/personal_info',
    returns: {
      user: { name: 'نیما نو', nationalCode: '0012345671', birthday: '1375/06/15' },
    },
  },
  sendUserId: {
    call: () => KYCChapar.sendUserId({ idType: 1, idImage: picture, oldNationalCard: true }),
    sends: 'POST KYC_URL kyc/upgrade_gold_level',
    isForm: true,
  },
  'getKYCStatus after the base level': {
    // At this point the identity image has been sent but no selfie or video, so `pending` is still
    // false.
    call: () => KYCChapar.getKYCStatus(),
    sends: 'GET KYC_URL kyc/kyc_status',
    returns: { kyc: { statusId: 2, verifyIdentityImage: true, pending: false } },
  },
  sendUserSelfie: {
    call: () => KYCChapar.sendUserSelfie({ image: picture }),
    sends: 'POST KYC_URL kyc/user_selfie',
    isForm: true,
  },
  sendUserVideo: {
    // Reuses the picture and overrides just its MIME type; the content is still the same short
    // data URI.
    call: () => KYCChapar.sendUserVideo({ video: { ...picture, type: 'video/mp4' } }),
    sends: 'POST KYC_URL kyc/upload_video',
    isForm: true,
  },
  'getKYCStatus under review': {
    // After the selfie and the video, `pending` turns true while `statusId` stays 2. Code that
    // waits for a decision cannot rely on `statusId` alone.
    call: () => KYCChapar.getKYCStatus(),
    sends: 'GET KYC_URL kyc/kyc_status',
    returns: { kyc: { statusId: 2, videoUploaded: true, pending: true } },
  },
  getKYCVideoResult: {
    call: () => KYCChapar.getKYCVideoResult(),
    sends: 'GET KYC_URL kyc/kyc_result',
    returns: { result: { result: 0, reason: null } },
  },
  'setPersonalInfo of a foreign national': {
    // A foreign national sends an id type and image along with the name, and neither a national
    // code nor a birth date.
    call: () =>
      KYCChapar.setPersonalInfo({ name: 'Ada', isForeigner: true, idType: 11, idImage: picture }),
    sends: 'POST KYC_URL kyc/personal_info',
    isForm: true,
  },
  sendForeignerSelfie: {
    call: () => KYCChapar.sendForeignerSelfie({ selfieImage: picture }),
    sends: 'POST KYC_URL kyc/foreigner/selfie',
    isForm: true,
  },
  'getKYCStatus of a foreign national': {
    // Both flags follow from the two calls before: the personal info sets `isForeigner`, the
    // selfie sets `foreignerSelfieImage`.
    call: () => KYCChapar.getKYCStatus(),
    sends: 'GET KYC_URL kyc/kyc_status',
    returns: { kyc: { isForeigner: true, foreignerSelfieImage: true, pending: true } },
  },
});
