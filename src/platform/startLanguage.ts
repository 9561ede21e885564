/**
 * Starts with the stored language, or with `FA` if that is undefined or empty.
 */
export const LANGUAGE_KEY = 'APP_LANG';
export const RESTART_MARK_KEY = 'DIRECTION_RESTART';

export const startLanguage = (stored: string | undefined): string => stored || 'FA';
