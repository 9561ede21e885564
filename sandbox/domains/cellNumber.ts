/*
 * Changes a mobile number in three steps: the number is noted, a code is sent, and the right code
 * moves the number to the person. Both sets of paths share the handlers, the waiting numbers and
 * the code purpose.
 */
import type { FastifyInstance } from 'fastify';
import { findPerson, readAddressee } from '../addressee';
import { checkCode, sendCode } from '../codes';
import { auth, fields, ok, refuse } from '../envelope';
import { MAIN } from '../paths';
import { domainState } from '../state';

/** Adds the user's first mobile number or replaces the current one. */
export default function register(app: FastifyInstance) {
  const { state } = app.sandbox;

  // Maps a person's id to the number that waits for its code. Each person has one entry, so a
  // second request replaces the first.
  const numbers = () => domainState(state, 'newNumbers', () => new Map<number, string>());
  for (const [path, verify] of [
    ['fill_cell_number', 'verify_cell_number'],
    ['edit_cell_number', 'verify_edited_cell_number'],
  ]) {
    app.post(`${MAIN}/users/me/${path}`, async (request) => {
      const person = auth(request);
      const cellNumber = readAddressee({ cell_number: fields(request.body).text('cell_number') });
      // Checked when the number is noted, not again when the code arrives.
      if (findPerson(state, cellNumber)) {
        throw refuse({
          en: 'This number belongs to another account',
          fa: 'این شماره به حساب دیگری تعلق دارد',
        });
      }
      numbers().set(person.id, cellNumber);
      return ok();
    });
    app.get(`${MAIN}/users/me/${path}/send_otp`, async (request) =>
      ok({ remained: sendCode(state, `number:${auth(request).id}`) }),
    );
    app.post(`${MAIN}/users/me/${verify}`, async (request) => {
      const person = auth(request);
      checkCode(state, `number:${person.id}`, fields(request.body).text('sms_code'), person.code);
      // If no number is waiting, the code confirms the current one and just `ownsNumber` changes.
      person.cellNumber = numbers().get(person.id) ?? person.cellNumber;
      person.ownsNumber = true;
      return ok();
    });
  }
}
