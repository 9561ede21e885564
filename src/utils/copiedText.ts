import { toEnDigits } from './numberUtils';

/** Direction marks and other invisible characters, which messengers add to copied text. */
const MARKS = String.raw`\u00ad\u061c\u200b-\u200f\u202a-\u202e\u2060-\u206f\ufeff`;
const EVERY_MARK = new RegExp(`[${MARKS}]`, 'g');
const EVERY_UNSEEN = new RegExp(`[\\s${MARKS}]`, 'g');
const UNSEEN_ENDS = new RegExp(`^[\\s${MARKS}]+|[\\s${MARKS}]+$`, 'g');

export const withoutMarks = (text: string): string => text.replace(EVERY_MARK, '');

/** Wallet addresses are compared, displayed and sent in this form. */
export const cleanAddress = (text?: string | null): string =>
  toEnDigits(text ?? '').replace(EVERY_UNSEEN, '');

/** Trims text from single-word fields: keyboards add a space after a word that they complete. */
export const trimUnseen = (text: string): string => text.replace(UNSEEN_ENDS, '');

/** For memos and names of receivers, which may contain spaces. */
export const trimWithEnDigits = (text?: string | null): string =>
  trimUnseen(toEnDigits(text ?? ''));
