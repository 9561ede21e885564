/*
 * Walks a user through four requests that end with `authenticator` set to false: send a code,
 * verify it, match identity details, upload a video. Verification hands out a UUID, and the last
 * two requests must carry it, because it is the key of the pending removal kept in the sandbox
 * state. The identity request has to succeed before the video is accepted.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { knownPerson } from '../addressee';
import { checkCaptcha } from '../captcha';
import { checkCode, sendCode } from '../codes';
import { fields, ok, refuse } from '../envelope';
import { KYC } from '../paths';
import type { Person } from '../people';
import { domainState } from '../state';

type Removal = { personId: number; isKnown: boolean };

/** Lets users who have lost their authenticator switch it off after proving their identity. */
export default function register(app: FastifyInstance) {
  const { state } = app.sandbox;

  const removals = () => domainState(state, 'removals', () => new Map<string, Removal>());
  // Takes a reader function so that a JSON body and a multipart form go through the same checks.
  // The identity details are compared on each call, so the video request must repeat them beside
  // the UUID.
  const removalOf = (read: (name: string) => unknown): Removal & { person: Person } => {
    const removal = removals().get(String(read('uuid')));
    const person = state.people.find((one) => one.id === removal?.personId);
    // Drops everything but ASCII digits, so dates that differ only in separators match:
    // "1990/01/02" and "1990-01-02" both become "19900102".
    const digits = (text: unknown) => String(text).replace(/\D/g, '');
    if (!removal || !person) {
      throw refuse({ en: 'Please start again', fa: 'لطفاً از نو شروع کنید' });
    }
    if (
      read('national_code') !== person.nationalCode ||
      digits(read('birth_date')) !== digits(person.birthday)
    ) {
      throw refuse({
        en: 'This does not match what we know about you',
        fa: 'این اطلاعات با مشخصات حساب یکسان نیست',
      });
    }
    // Writes into the stored object and returns that same object, which is why setting `isKnown`
    // on the result is still visible to the next request.
    return Object.assign(removal, { person });
  };
  app.post(`${KYC}/kyc/user-operations/otp/send`, async (request) => {
    checkCaptcha(state, fields(request.body).optionalText('arcaptcha_token'));
    return ok({ expire_time: sendCode(state, `removal:${knownPerson(state, request.body).id}`) });
  });
  app.post(`${KYC}/kyc/user-operations/otp/verify`, async (request) => {
    const person = knownPerson(state, request.body);
    checkCode(
      state,
      `removal:${person.id}`,
      fields(request.body).text('activation_code'),
      person.code,
    );
    const uuid = randomUUID();
    removals().set(uuid, { personId: person.id, isKnown: false });
    return ok({ verify: true, uuid });
  });
  app.post(`${KYC}/kyc/user-operations/basic-authentication`, async (request) => {
    removalOf(fields(request.body).raw).isKnown = true;
    return ok();
  });
  app.post(`${KYC}/kyc/user-operations/video-authentication`, async (request) => {
    // A body that is not a form becomes an empty one, so its lookup finds no removal and the user
    // is told to start again.
    const form = request.body instanceof FormData ? request.body : new FormData();
    const removal = removalOf((name) => form.get(name));
    if (!removal.isKnown || !form.get('video')) {
      throw refuse({ en: 'The video is missing', fa: 'ویدیو فرستاده نشده است' });
    }
    removal.person.authenticator = false;
    return ok();
  });
}
