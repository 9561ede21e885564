import { toEnDigits } from './numberUtils';

/** Marks of direction and other signs without a shape: messengers put them into what is copied. */
const MARKS = String.raw`\u00ad\u061c\u200b-\u200f\u202a-\u202e\u2060-\u206f\ufeff`;
const EVERY_MARK = new RegExp(`[${MARKS}]`, 'g');
const EVERY_UNSEEN = new RegExp(`[\\s${MARKS}]`, 'g');
const UNSEEN_ENDS = new RegExp(`^[\\s${MARKS}]+|[\\s${MARKS}]+$`, 'g');

export const withoutMarks = (text: string): string => text.replace(EVERY_MARK, '');

/** An address as it is compared, shown and sent. */
export const cleanAddress = (text?: string | null): string =>
  toEnDigits(text ?? '').replace(EVERY_UNSEEN, '');

/** What is typed or pasted as one word; keyboards add a space after a word that they complete. */
export const trimUnseen = (text: string): string => text.replace(UNSEEN_ENDS, '');

/** Within a memo or the name of a receiver, blanks belong to it. */
export const cleanEnds = (text?: string | null): string => trimUnseen(toEnDigits(text ?? ''));
