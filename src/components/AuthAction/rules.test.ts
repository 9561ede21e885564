/*
 * Pins down both rule sets and the choice of the next level as tables of cases. Each case starts
 * from the same new user, changes a few fields and builds a real `KYCStatus`, so the model's own
 * methods are tested along with the rules. `toMatchObject` compares just the listed properties, so
 * a row names only what matters for it.
 */
import { KYCStatus } from '#/models/kycStatus';
import type { KYCStatusRecord } from '#/services/kyc/types';
import * as badge from './badgeRules';
import * as button from './buttonRules';
import { findLevel } from './levelAction';

/**
 * A user who has only registered. Every other status here is this record with some fields
 * replaced.
 */
const NEW: KYCStatusRecord = {
  verifyEmailOrPhone: true,
  verifyPhone: false,
  verifyPersonalInfo: false,
  ownerOfPhone: false,
  verifyIdentityImage: false,
  completedKYC: false,
  videoUploaded: false,
  statusId: 1,
  foreignerSelfieImage: false,
  isForeigner: false,
  isRejected: false,
  pending: false,
  previousKYC: false,
};
/**
 * The changed `statusId` is enough for the base level, although the verification flags of `NEW`
 * stay false.
 */
const BASE = { statusId: 2 };
const PRO = { statusId: 3, completedKYC: true };
/**
 * A foreigner counts as waiting only with all three fields. The cases below drop the picture to
 * show the difference.
 */
const FOREIGN_WAIT = { isForeigner: true, foreignerSelfieImage: true, pending: true };
/**
 * Later fields win, so `status(BASE)` is `NEW` with `statusId` 2.
 */
const status = (changes: Partial<KYCStatusRecord> = {}) => new KYCStatus({ ...NEW, ...changes });

// 'CARD_INFO' stands for a status that the rule has no branch for. It must give the same label as
// a missing status.
test.each([
  ['VERIFIED', { isCurrent: true, disable: false }],
  ['PENDING', { text: 'actions.pending', disable: true, icon: undefined }],
  ['REJECTED', { text: 'actions.retry', disable: false, icon: 'autorenew' }],
  ['CARD_INFO', { text: 'actions.completeData', isCurrent: false, icon: 'arrow_back' }],
  [undefined, { text: 'actions.completeData', link: 'AUTHENTICATION_LEGAL' }],
])('a company whose verification is %s', (legalStatus, expected) => {
  expect(button.legalActionButton(legalStatus)).toMatchObject(expected);
});

// The rejected case also sets `pending`, to prove that the retry wins. The last three cases
// separate the label from the lock: a waiting foreigner is locked, but without the last picture
// the button must stay usable so that the picture can still be sent. Somebody else who is waiting
// sees the pending label on an enabled button.
test.each([
  ['new', {}, { text: 'actions.upgrade', isCurrent: false, disable: false, icon: 'arrow_upward' }],
  ['base', BASE, { isCurrent: true, hidden: false }],
  ['pro', PRO, { hidden: true }],
  ['rejected', { isRejected: true, pending: true }, { text: 'actions.retry', icon: 'autorenew' }],
  [
    'foreign and waiting',
    FOREIGN_WAIT,
    { text: 'actions.pending', disable: true, icon: undefined },
  ],
  [
    'foreign, without the last picture',
    { ...FOREIGN_WAIT, foreignerSelfieImage: false },
    { disable: false, icon: 'arrow_upward' },
  ],
  ['waiting', { pending: true }, { text: 'actions.pending', disable: false, icon: 'arrow_upward' }],
])('the base level for somebody %s', (_, changes, expected) => {
  expect(button.baseLevelActionButton(status(changes))).toMatchObject(expected);
});

// A new user is locked out because the base level is missing, while 'base' is the state in which
// the button opens. The waiting cases build on `BASE`, so their lock can come only from the
// pending request.
test.each([
  ['new', {}, { disable: true }],
  ['base', BASE, { text: 'actions.upgrade', disable: false, icon: 'arrow_upward' }],
  ['pro', PRO, { isCurrent: true }],
  [
    'waiting',
    { ...BASE, pending: true },
    { text: 'actions.pending', disable: true, icon: undefined },
  ],
  ['foreign and waiting', { ...BASE, ...FOREIGN_WAIT }, { disable: true, icon: undefined }],
  ['rejected', { ...BASE, isRejected: true }, { text: 'actions.retry', disable: false }],
])('the pro level for somebody %s', (_, changes, expected) => {
  expect(button.proLevelActionButton(status(changes))).toMatchObject(expected);
});

// The flag changes only the upgrade labels. Without it both levels read 'actions.upgrade', as the
// tables above expect.
test('labels name the level when they are asked to', () => {
  expect(button.baseLevelActionButton(status(), true).text).toBe('actions.upgradeBase');
  expect(button.proLevelActionButton(status(BASE), true).text).toBe('actions.upgradePro');
});

// The steps follow the order of the form: no phone, then a phone, then personal data. The same two
// flags lead to 'documents' only for a foreigner. The last two cases differ in `previousKYC`
// alone, which turns a current level back into one to be renewed.
test.each([
  ['new', {}, { text: 'actions.upgradeBase', params: { step: 'phone-number' } }],
  ['with a phone', { verifyPhone: true }, { params: { step: 'information' } }],
  [
    'with a phone and data',
    { verifyPhone: true, verifyPersonalInfo: true },
    { params: { step: 'information' } },
  ],
  [
    'foreign, with a phone and data',
    { isForeigner: true, verifyPhone: true, verifyPersonalInfo: true },
    { params: { step: 'documents' } },
  ],
  ['base', BASE, { isCurrent: true, text: 'currentLevel' }],
  ['base by the old rules', { ...BASE, previousKYC: true }, { isCurrent: false, disable: false }],
])('the badge of the base level for somebody %s', (_, changes, expected) => {
  expect(badge.baseLevelActionButton(status(changes))).toMatchObject(expected);
});

// The two base cases form a pair: `previousKYC` locks the pro level, which is open to the same
// user without it.
test.each([
  ['new', {}, { disable: true }],
  ['base', BASE, { disable: false, text: 'actions.upgradePro', link: 'AUTHENTICATION' }],
  ['base by the old rules', { ...BASE, previousKYC: true }, { disable: true }],
  ['pro', PRO, { isCurrent: true, text: 'currentLevel' }],
])('the badge of the pro level for somebody %s', (_, changes, expected) => {
  expect(badge.proLevelActionButton(status(changes))).toMatchObject(expected);
});

// The first three lines walk through the default choice, from 2 to 3 to none. In the last two a
// given level wins over the status, even one the user has passed or cannot reach yet.
test('without a level the next one counts, and after the last there is none', () => {
  expect(findLevel(status())).toBe(2);
  expect(findLevel(status(BASE))).toBe(3);
  expect(findLevel(status(PRO))).toBeUndefined();
  expect(findLevel(status(PRO), 1)).toBe(1);
  expect(findLevel(status(), 3)).toBe(3);
});
