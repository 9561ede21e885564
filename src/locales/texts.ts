import type { AppLang } from '#/constants/keys';
import { EnLocales, FaLocals, type TextTable } from './index';

/** Phones have the texts of both languages in their bundle. */
export const bundledTexts: Partial<Record<AppLang, TextTable>> = { EN: EnLocales, FA: FaLocals };

export const fetchTexts = (
  _language: AppLang,
  _isWanted?: () => boolean,
): Promise<TextTable> | undefined => undefined;
