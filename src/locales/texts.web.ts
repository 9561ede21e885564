import type { AppLang } from '#/constants/keys';
import { loadPatiently } from '#/utils/loadPatiently';
import type { TextTable } from './index';

/** A browser fetches the one language that it shows. */
export const bundledTexts: Partial<Record<AppLang, TextTable>> = {};

const files: Record<AppLang, () => Promise<{ default: TextTable }>> = {
  EN: () => import('./en'),
  FA: () => import('./fa'),
};

export const fetchTexts = async (language: AppLang): Promise<TextTable> =>
  (await loadPatiently(files[language])).default;
