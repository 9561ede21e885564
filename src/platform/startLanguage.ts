import { LOCAL_STORAGE_KEYS } from '#/constants/keys';

export const LANGUAGE_KEY = LOCAL_STORAGE_KEYS.APP_LANG;
export const RESTART_MARK_KEY = 'DIRECTION_RESTART';

export const startLanguage = (stored: string | undefined): string => stored || 'FA';
