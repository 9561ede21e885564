/*
 * Runs one table of outcomes through `submitCode` and compares both the result and the displayed
 * texts.
 */
import type { ChaparResult } from '#/services/chapar/types';
import '#/state/store';
import { setToastHost } from '#/utils/toastHost';
import { submitCode } from './submitCode';

const REFUSED: ChaparResult = { success: false, message: 'The code has expired' };
const LOST: ChaparResult = { success: false, noReply: 'nothing', mayBeDone: true };
const UNKNOWN: ChaparResult = { success: false, noReply: 'unreadable', mayBeDone: true };
const UNSENT: ChaparResult = { success: false, noReply: 'unsent' };

// UNSENT returns before `isAccepted` is called, so the `true` in its row has no effect. With
// undefined, the refusal is replaced by UNKNOWN and its message is withheld, as the code may have
// been accepted before. LOST stays silent because it has a `noReply`.
test.each([
  ['refused, but has been accepted before', REFUSED, true, { success: true }, []],
  ['refused', REFUSED, false, REFUSED, ['The code has expired']],
  ['accepted without a response', LOST, true, { success: true }, []],
  ['lost', LOST, false, LOST, []],
  ['refused, without a known outcome', REFUSED, undefined, UNKNOWN, []],
  ['not sent', UNSENT, true, UNSENT, []],
])('a code that is %s', async (_name, result, isAccepted, expected, messages) => {
  const shown: string[] = [];
  setToastHost({ show: ({ text1 }) => shown.push(text1) });
  const answer = await submitCode(
    async () => result,
    async () => isAccepted,
  );
  expect(answer).toEqual(expected);
  expect(shown).toEqual(messages);
});
