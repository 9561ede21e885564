/*
 * Simulates identity verification: submissions set flags on a per-person record and start a review
 * that raises the person's level when it ends. No timer runs; `fileOf` finishes an overdue review
 * the next time the record is read, so handlers call it before they look at the level. `endReview`
 * can also be called from elsewhere to end a review early or to reject the user. Companies go
 * through a separate chain of form pages that ends in the same kind of review.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Bilingual } from '../dictionary';
import { auth, fields, ok, refuse } from '../envelope';
import { visitor } from '../pages/webApp';
import { KYC } from '../paths';
import type { Person } from '../people';
import { accountOf, domainState, OrderStatus, type State } from '../state';

/** What a user has submitted for verification, and when its review ends. */
type File = {
  isForeigner: boolean;
  hasIdentityImage: boolean;
  hasForeignerSelfie: boolean;
  hasVideo: boolean;
  /**
   * Present only while a review is running. `level` is what the person gets when it succeeds, and
   * `endsAt` is in milliseconds.
   */
  review?: { level: 2 | 3; endsAt: number };
  /** The reason if the last review rejected the user. */
  refusal?: Bilingual;
};

/**
 * In milliseconds, so a review lasts 45 seconds.
 */
const REVIEW_TIME = 45_000;

/** Rights of verification levels. `open` below is how many of them a level has, in this order. */
const ACCESSES = ['crypto_deposit', 'rial_deposit', 'rial_withdraw', 'crypto_withdraw'];
const LEVELS = [
  { id: 1, title_en: 'Level 1', title_fa: 'سطح یک', open: 1 },
  { id: 2, title_en: 'Basic', title_fa: 'سطح پایه', open: 3 },
  { id: 3, title_en: 'Pro', title_fa: 'سطح حرفه‌ای', open: 4 },
];

/**
 * `sample` names the example picture; it is turned into a URL and not sent itself.
 */
const USER_DOCUMENTS = [
  { id: 1, title_en: 'National card', title_fa: 'کارت ملی', sample: 'national-card' },
  { id: 2, title_en: 'Birth certificate', title_fa: 'شناسنامه', sample: 'birth-certificate' },
];
const FOREIGNER_DOCUMENTS = [
  { id: 11, title_en: 'Passport', title_fa: 'گذرنامه', sample: 'passport' },
  { id: 12, title_en: 'Residence card', title_fa: 'کارت اقامت', sample: 'residence-card' },
];

/** The sections of a company's form, and the company's `legalStatus` after each. */
const COMPANY_SECTIONS = [
  ['base-information', 'BASIC_INFO'],
  ['contact-information', 'CONTACT_INFO'],
  ['card-information', 'CARD_INFO'],
  ['upload-documents', 'PENDING'],
] as const;

/**
 * Creates the record on first use. Someone already at level 3 starts with the image and video
 * marked as present, so the status agrees with the level. It leaves overdue reviews alone, which
 * `endReview` relies on.
 */
const recordOf = (state: State, person: Person): File => {
  const files = domainState(state, 'identityFiles', () => new Map<number, File>());
  const file = files.get(person.id) ?? {
    isForeigner: false,
    hasIdentityImage: person.kycLevel === 3,
    hasForeignerSelfie: false,
    hasVideo: person.kycLevel === 3,
  };
  files.set(person.id, file);
  return file;
};

export const endReview = (state: State, person: Person, refusal?: Bilingual) => {
  // Must be `recordOf`: `fileOf` would find the same overdue review still set and call back here
  // without end.
  const file = recordOf(state, person);
  // Has to come before the review is cleared below, as the new level is read from it. Without a
  // running review, or with a refusal, the level stays as it is.
  if (file.review && !refusal) person.kycLevel = file.review.level;
  if (person.isLegal) person.legalStatus = refusal ? 'REJECTED' : 'VERIFIED';
  // Sets both fields, so a success also wipes the reason of an earlier rejection.
  Object.assign(file, { review: undefined, refusal });
};

/** The user's verification record, after completing a review whose time has passed. */
const fileOf = (state: State, person: Person): File => {
  const file = recordOf(state, person);
  // `endReview` changes the same stored object, so the `file` returned below already shows the
  // outcome. A review ending exactly now counts as over.
  if (file.review && file.review.endsAt <= Date.now()) endReview(state, person);
  return file;
};

const formOf = (request: FastifyRequest) => {
  // A body that is not multipart becomes an empty form, so the caller gets the usual refusal for a
  // missing field instead of a type error.
  const form = request.body instanceof FormData ? request.body : new FormData();
  const missing = (name: string) =>
    refuse({ en: `"${name}" is missing`, fa: 'اطلاعات فرستاده‌شده کامل نیست' }, 400);
  return {
    has: (name: string) => form.has(name),
    text: (name: string): string => {
      const value = form.get(name);
      // An uploaded file under this name, or text made of spaces alone, counts as missing too.
      if (typeof value !== 'string' || !value.trim()) throw missing(name);
      return value.trim();
    },
    checkFile: (name: string) => {
      const value = form.get(name);
      // The reverse of `text`: a plain string or a file of zero bytes is refused. The content is
      // not kept; callers record just a flag.
      if (!value || typeof value === 'string' || value.size === 0) throw missing(name);
    },
  };
};

export default function register(app: FastifyInstance) {
  const { state } = app.sandbox;

  app.get(`${KYC}/kyc/personal_info`, async (request) => {
    const person = auth(request);
    // Called for its effect: finishing an overdue review may change `kycLevel` and `legalStatus`,
    // which are read below.
    fileOf(state, person);
    return ok({
      name: person.name,
      birthday: person.birthday,
      sid: person.sId,
      email: person.email,
      national_code: person.nationalCode,
      cell_number: person.cellNumber,
      full_address: person.kycLevel > 1 ? 'تهران، خیابان آزادی، پلاک ۱۲' : '',
      city: person.kycLevel > 1 ? 'تهران' : '',
      email_verify: Boolean(person.email),
      portfolio_activated: person.services.portfolio_v2,
      is_legal: person.isLegal,
      legal_verification_status: person.legalStatus,
    });
  });

  app.get(`${KYC}/kyc/kyc_status`, async (request) => {
    const person = auth(request);
    // Has to run before the answer is built, because it may raise the level. `personal_info` is
    // also true for a foreigner who has sent a document but is still at level 1.
    const file = fileOf(state, person);
    return ok({
      verify_email_or_cell_number: Boolean(person.email || person.cellNumber),
      verify_cell_number: Boolean(person.cellNumber),
      personal_info: person.kycLevel > 1 || (file.isForeigner && file.hasIdentityImage),
      user_owns_cell_number: Boolean(person.cellNumber) && person.ownsNumber,
      identity_image: file.hasIdentityImage,
      completed_kyc_levels: person.kycLevel === 3,
      video_uploaded: file.hasVideo,
      status_id: person.kycLevel,
      foreigner_selfie_image: file.hasForeignerSelfie,
      is_foreigner: file.isForeigner,
      is_rejected: Boolean(file.refusal),
      upgrade_pending: Boolean(file.review),
      previous_kyc: false,
    });
  });

  app.get(`${KYC}/kyc/kyc_status/access`, async (request) => {
    auth(request);
    // The position in `ACCESSES` decides: level 2 has `open` 3, so indexes 0 to 2 are true and
    // `crypto_withdraw`, at index 3, is false.
    return ok(
      LEVELS.map(({ open, ...level }) => ({
        ...level,
        accesses: Object.fromEntries(ACCESSES.map((access, i) => [access, i < open])),
      })),
    );
  });

  app.get(`${KYC}/kyc/kyc_result`, async (request) => {
    const { review, hasVideo, refusal } = fileOf(state, auth(request));
    // A refusal gives -1 and comes first. 0 means a review is running and a video has been sent;
    // everything else gives 1, including a review started by a selfie without a video.
    return ok({ result: refusal ? -1 : review && hasVideo ? 0 : 1, reason: refusal ?? null });
  });

  app.get(`${KYC}/club/check_user_actions`, async (request) => {
    const person = auth(request);
    const { id } = accountOf(state, person);
    // Deposits are matched by account and trades by person, so an executed order counts whichever
    // of the person's accounts it used.
    return ok({
      user_deposit_check: state.ledger.some(
        (one) => one.accountId === id && one.kind === 'DEPOSIT',
      ),
      user_trade_check: [...state.orders.values()].some(
        (order) => order.personId === person.id && order.status === OrderStatus.EXECUTED,
      ),
    });
  });

  for (const [path, documents] of [
    ['kyc/identity_type', USER_DOCUMENTS],
    ['kyc/foreigner/identity_type', FOREIGNER_DOCUMENTS],
  ] as const) {
    app.get(`${KYC}/${path}`, async (request) => {
      auth(request);
      const root = `http://${request.headers.host}/statics/app/v1/images/kyc`;
      return ok(documents.map(({ sample, ...one }) => ({ ...one, url: `${root}/${sample}.png` })));
    });
  }

  app.post(`${KYC}/kyc/personal_info`, async (request) => {
    const person = auth(request);
    // Finishes an overdue review first, so that its late completion cannot undo what this form is
    // about to set.
    const file = fileOf(state, person);
    const form = formOf(request);
    const name = form.text('name');
    // The presence of the field picks the branch, not its value. A foreigner's level does not rise
    // here; that takes the review started by the selfie route.
    if (form.has('is_foreigner')) {
      form.checkFile('identity_image');
      Object.assign(file, { isForeigner: true, hasIdentityImage: true });
    } else {
      const [nationalCode, birthday] = [form.text('national_code'), form.text('birth_date')];
      // Checks the shape alone: ten digits, and a year starting with 13 or 14, as in 1375/04/12.
      if (!/^\d{10}$/.test(nationalCode) || !/^1[34]\d\d\/\d\d\/\d\d$/.test(birthday)) {
        throw refuse({
          en: 'The national code and the birth date do not match',
          fa: 'کد ملی و تاریخ تولد با هم مطابقت ندارند',
        });
      }
      Object.assign(person, { nationalCode, birthday });
      Object.assign(file, { isForeigner: false, refusal: undefined });
      // Raises but never lowers, so someone at level 3 who sends the form again keeps that level.
      if (person.kycLevel < 2) person.kycLevel = 2;
    }
    // Stored last, so a form refused above leaves the old name in place.
    person.name = name;
    return ok();
  });

  // Replaces any review still running, deadline included: a selfie at second 0 and a video at
  // second 20 end the review at second 65. A new submission also clears the last refusal.
  const startReview = (file: File, level: 2 | 3) => {
    Object.assign(file, {
      review: { level, endsAt: Date.now() + REVIEW_TIME },
      refusal: undefined,
    });
    return ok();
  };
  const baseLevelOnly = (person: Person): File => {
    if (person.kycLevel < 2) {
      throw refuse({ en: 'The base level comes first', fa: 'ابتدا سطح پایه را کامل کنید' });
    }
    return fileOf(state, person);
  };

  // Open to level 1, unlike the three routes below, because this is how a foreigner reaches level
  // 2.
  app.post(`${KYC}/kyc/foreigner/selfie`, async (request) => {
    const file = fileOf(state, auth(request));
    formOf(request).checkFile('selfie_image');
    file.hasForeignerSelfie = true;
    return startReview(file, 2);
  });
  // Records the document without starting a review; the selfie route below depends on this flag.
  app.post(`${KYC}/kyc/upgrade_gold_level`, async (request) => {
    const file = baseLevelOnly(auth(request));
    formOf(request).checkFile('identity_image');
    file.hasIdentityImage = true;
    return ok();
  });
  app.post(`${KYC}/kyc/user_selfie`, async (request) => {
    const file = baseLevelOnly(auth(request));
    formOf(request).checkFile('image');
    if (!file.hasIdentityImage) {
      throw refuse({ en: 'The document comes first', fa: 'ابتدا تصویر مدرک را بفرستید' });
    }
    return startReview(file, 3);
  });
  app.post(`${KYC}/kyc/upload_video`, async (request) => {
    const file = baseLevelOnly(auth(request));
    formOf(request).checkFile('video');
    // This flag moves `kyc_result` from 1 to 0 while the review runs.
    file.hasVideo = true;
    return startReview(file, 3);
  });

  app.post('/app/authentication/legal/:section', async (request, reply) => {
    const person = visitor(request);
    const section = fields(request.params).text('section');
    // An unknown section gives -1, for which the lookup below finds nothing, so `status` is
    // undefined and the request is refused just like one without a visitor.
    const index = COMPANY_SECTIONS.findIndex(([name]) => name === section);
    const [, status] = COMPANY_SECTIONS[index] ?? [];
    if (!person || !status)
      throw refuse({ en: 'Please sign in again', fa: 'دوباره وارد شوید' }, 401);
    person.legalStatus = status;
    // Only the last section has this status, so the earlier ones merely record progress. When the
    // review ends, a company's `legalStatus` becomes VERIFIED.
    if (status === 'PENDING') startReview(fileOf(state, person), 3);
    // `base-information` leads to `contact-information`, and so on; the last section has no
    // successor and leads back to itself.
    const [next] = COMPANY_SECTIONS[index + 1] ?? [section];
    // Carries the query over to the next page, which would otherwise lose its parameters in the
    // redirect.
    const query = request.url.split('?')[1] ?? '';
    // Status 303 makes the browser fetch the next page with GET instead of posting the form again.
    return reply.redirect(`/app/authentication/legal/${next}?${query}`, 303);
  });
}
