/*
 * Converts text and numbers for display, names the device behind a user agent, enciphers a cookie
 * and tells phone numbers from e-mail addresses. The functions share no changing state and can be
 * called in any order. Device names come from ordered pattern tables in which the first match
 * wins, while contacts are judged by the validators, so Persian digits count there too.
 */
import { ctr } from '@noble/ciphers/aes.js';
import { bytesToHex, utf8ToBytes } from '@noble/ciphers/utils.js';
import { COOKIE_CIPHER } from '#/constants/sharedSettings';
import { emailValidation, phoneNumberValidation } from './validationUtils';

export const upperCaseFirstLetter = (text?: string | null): string =>
  text ? text.charAt(0).toUpperCase() + text.slice(1) : '';

export const removeComma = (text: string): string => text.replace(/,/g, '');

/**
 * The last group may be shorter. Empty text has no match, and the fallback to an empty list turns
 * that null into ''.
 */
export const divideCardNumber = (text: string, separator = ' '): string =>
  (text.match(/[\s\S]{1,4}/g) ?? []).join(separator);

export const joinCardNumber = (text: string): string => text.replace(/ /g, '');

/**
 * Android must stand before Linux, because an Android user agent names both.
 */
const SYSTEMS: [name: string, pattern: RegExp][] = [
  ['Windows', /Windows NT [\d.]+/],
  ['macOS', /Macintosh;.*Mac OS X [\d_]+/],
  ['iOS', /iPhone|iPad|iPod/],
  ['Android', /Android [\d.]+/],
  ['Linux', /Linux/],
  ['BlackBerry', /BB10|BlackBerry/],
  ['Windows Phone', /Windows Phone [\d.]+/],
];

/** Order matters: the user agent of most browsers also names Chrome or Safari. */
const BROWSERS: [name: string, pattern: RegExp][] = [
  ['Edge', /Edg\/[\d.]+/],
  ['Opera', /OPR\/[\d.]+/],
  ['Samsung Internet', /SamsungBrowser\/[\d.]+/],
  ['Chrome', /Chrome\/[\d.]+/],
  ['Firefox', /Firefox\/[\d.]+/],
  ['Safari', /Safari\/[\d.]+/],
  ['IE', /Trident\/[\d.]+/],
];

/**
 * The patterns must not get a g flag: test would then remember its position and could miss a match
 * in the next call.
 */
const firstMatch = (rows: [string, RegExp][], text: string): string | undefined =>
  rows.find(([, pattern]) => pattern.test(text))?.[0];

/** Returns system and browser of a user agent, e.g. "Android - Chrome". */
export const getUserAgent = (agent?: string | null): string => {
  if (!agent) return 'Unknown OS';
  const system = firstMatch(SYSTEMS, agent) ?? 'Unknown OS';
  return `${system} - ${firstMatch(BROWSERS, agent) ?? 'Unknown Browser'}`;
};

/** Encrypts the cookie that signs the user in to the web app's pages, as hexadecimal digits. */
export const encryptAES = (text: string): string =>
  text && bytesToHex(ctr(COOKIE_CIPHER.key, COOKIE_CIPHER.counterBlock).encrypt(utf8ToBytes(text)));

export const fitString = (text: string, length = 4): string =>
  `${text.slice(0, length)}...${text.slice(-length)}`;

export const priceStringFormatter = (text: string): string => {
  const [digits = '', fraction = ''] = text.split('.');
  // Cuts without rounding, then drops trailing zeros: '1.234567' gives '1.23456', and '2.000001'
  // gives '2' without a point.
  const kept = fraction.slice(0, 5).replace(/0+$/, '');
  return kept ? `${digits}.${kept}` : digits;
};

export const addSlashAtEnd = (text: string): string => (text.endsWith('/') ? text : `${text}/`);

/**
 * The blank at index 8 means no prefix; each place to the right is a factor of 1000 more, to the
 * left 1000 less.
 */
const SI_PREFIXES = 'yzafpnµm kMGTPEZY';

/** Formats a number with three significant digits and an SI prefix, e.g. "1.23k". */
export const humanReadableNumber = (value: number): string => {
  if (!value) return '0';
  // Must come before the step is computed: 999.9 becomes 1000, which has step 1 and reads '1k'.
  // Unrounded, it would have step 0 and read '1000'.
  const rounded = Number(value.toPrecision(3));
  const step = Math.floor(Math.log10(Math.abs(rounded)) / 3);
  // Keeps the index inside the prefix list. 1e30 has step 10, is limited to 8 and so reads
  // '1000000Y'.
  const limited = Math.max(-8, Math.min(8, step));
  const prefix = SI_PREFIXES.charAt(limited + 8).trim();
  return `${Number((rounded / 1000 ** limited).toPrecision(3))}${prefix}`;
};

/**
 * Throws if the text is neither, so callers must be ready for that with unchecked input.
 */
export const contactTypeChecker = (contact: string): 'phone' | 'email' => {
  if (phoneNumberValidation(contact)) return 'phone';
  if (emailValidation(contact)) return 'email';
  throw new Error('Neither a phone number nor an e-mail address');
};

export const StringUtils = {
  upperCaseFirstLetter,
  removeComma,
  fitString,
  priceStringFormatter,
  addSlashAtEnd,
  humanReadableNumber,
  contactTypeChecker,
  divideCardNumber,
  joinCardNumber,
  getUserAgent,
  encryptAES,
};
