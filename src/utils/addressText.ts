import { toEnDigits } from './numberUtils';

/** Blanks, line breaks and unseen marks, such as those of direction: messengers put them into texts. */
const UNSEEN = String.raw`[\s\p{Cc}\p{Cf}]`;
const EVERYWHERE = new RegExp(UNSEEN, 'gu');
const AT_THE_ENDS = new RegExp(`^${UNSEEN}+|${UNSEEN}+$`, 'gu');

/** An address as it is compared, shown and sent. */
export const cleanAddress = (text?: string | null): string =>
  toEnDigits(text ?? '').replace(EVERYWHERE, '');

/** Within a memo, blanks can belong to it. */
export const cleanMemo = (text?: string | null): string =>
  toEnDigits(text ?? '').replace(AT_THE_ENDS, '');
