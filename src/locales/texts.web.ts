import type { AppLang } from '#/constants/keys';
import { restartApp } from '#/platform/appControl';
import { AppLangStorage } from '#/state/appLangStorage';
import { loadPatiently } from '#/utils/loadPatiently';
import type { TextTable } from './index';

/** Browsers load only the language that they display, with `fetchTexts`. */
export const bundledTexts: Partial<Record<AppLang, TextTable>> = {};

const files: Record<AppLang, () => Promise<{ default: TextTable }>> = {
  EN: () => import('./en'),
  FA: () => import('./fa'),
};

export const fetchTexts = async (language: AppLang): Promise<TextTable> => {
  const restart = () => {
    AppLangStorage.write(language);
    restartApp();
  };
  return (await loadPatiently(files[language], restart)).default;
};
