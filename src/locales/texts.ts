import type { AppLang } from '#/constants/keys';
import { EnLocales, FaLocals, type TextTable } from './index';

/** A phone has the texts of both languages in its bundle. */
export const bundledTexts: Partial<Record<AppLang, TextTable>> = { EN: EnLocales, FA: FaLocals };

/** Undefined where nothing has to be fetched. */
export const fetchTexts = (_language: AppLang): Promise<TextTable> | undefined => undefined;
