import type { AppLang } from '#/constants/keys';
import { restartApp } from '#/platform/appControl';
import { createKeyValueStore } from '#/platform/keyValueStore';
import { AppLangStorage } from '#/state/appLangStorage';
import { loadPatiently } from '#/utils/loadPatiently';
import type { TextTable } from './index';

/** Browsers load only the language that they display, with `fetchTexts`. */
export const bundledTexts: Partial<Record<AppLang, TextTable>> = {};

const files: Record<AppLang, () => Promise<{ default: TextTable }>> = {
  EN: () => import('./en'),
  FA: () => import('./fa'),
};

/**
 * Stores the former language when the app has to restart to load the texts of a new one. If they
 * fail to load after the restart too, the app returns to the former language.
 */
const FORMER_LANGUAGE_KEY = 'FORMER_LANG';
const storage = createKeyValueStore();
let formerLanguage = storage.getString(FORMER_LANGUAGE_KEY) as AppLang | undefined;

const forgetFormerLanguage = () => {
  formerLanguage = undefined;
  storage.remove(FORMER_LANGUAGE_KEY);
};

const restartIn = (language: AppLang) => {
  AppLangStorage.write(language);
  restartApp();
};

export const fetchTexts = async (
  language: AppLang,
  isWanted?: () => boolean,
): Promise<TextTable> => {
  const load = async () => {
    try {
      return await files[language]();
    } catch (error) {
      if (formerLanguage) restartIn(formerLanguage);
      throw error;
    } finally {
      if (formerLanguage) forgetFormerLanguage();
    }
  };
  const restart = () => {
    const current = AppLangStorage.read();
    if (current && current !== language) storage.set(FORMER_LANGUAGE_KEY, current);
    restartIn(language);
  };
  return (await loadPatiently(load, restart, isWanted)).default;
};
