import i18next, { type LanguageDetectorAsyncModule } from 'i18next';
import { initReactI18next } from 'react-i18next';
import { DEFAULT_LANG } from '#/constants/env';
import type { AppLang } from '#/constants/keys';
import { setRightToLeft } from '#/platform/layoutDirection';
import { dispatch, whenStoreOpens } from '#/state/access';
import { AppLangStorage } from '#/state/appLangStorage';
import { PrefsSlice } from '#/state/prefs';
import { inject } from '#/utils/injected';
import { isolateDirection } from '#/utils/languageUtils';
import type { Checked, Namespace, TextKey, TextTree } from './index';
import { bundledTexts, fetchTexts } from './texts';

const languageDetector: LanguageDetectorAsyncModule = {
  type: 'languageDetector',
  async: true,
  detect: (settle) => {
    const language = (AppLangStorage.read() ?? DEFAULT_LANG) as AppLang;
    setRightToLeft(language !== 'EN');
    whenStoreOpens(() => dispatch(PrefsSlice.changeAppLang(language)));
    settle(language);
  },
  cacheUserLanguage: (language) => AppLangStorage.write(language as AppLang),
};

const i18n = i18next.createInstance();

i18n
  .use(languageDetector)
  .use(initReactI18next)
  .init({
    resources: bundledTexts,
    initAsync: false,
    fallbackLng: false,
    load: 'currentOnly',
    ns: [],
    defaultNS: false,
    nsSeparator: false,
    ignoreJSONStructure: false,
    interpolation: { escapeValue: false },
    react: { useSuspense: false },
  });

export default i18n;

/**
 * Must resolve before the language is displayed; undefined if its texts are in the bundle. Rejects
 * only if the texts can't be loaded and are no longer wanted.
 */
export const loadTexts = (language: AppLang, isWanted?: () => boolean): Promise<void> | undefined =>
  fetchTexts(language, isWanted)?.then((texts) => {
    for (const [name, tree] of Object.entries(texts)) i18n.addResourceBundle(language, name, tree);
  });

const firstTexts = loadTexts(i18n.language as AppLang);

/** Calls `start` synchronously on phones, because they expect their root component at once. */
export const whenTextsAreIn = (start: () => void): void => {
  if (firstTexts) void firstTexts.then(start);
  else start();
};

const PLACEHOLDER = /\{\{\s*([\w-]+)\s*\}\}/g;

const PERSIAN_LETTER = /[\u0621-\u064a\u066e-\u06d5]/;
const IS_KEPT_TOGETHER = /^[\u2067\u2068]/;

/**
 * Inserts the values as plain text, without reading markup or placeholders in them. Persian values
 * are isolated in an English sentence, so that they don't change its direction.
 */
export const fillValues = (text: string, values: Record<string, unknown> = {}): string => {
  const isEnglish = /[a-z]/i.test(text.replace(PLACEHOLDER, '')) && !PERSIAN_LETTER.test(text);
  return text.replace(PLACEHOLDER, (_, name: string) => {
    const value = String(values[name] ?? '');
    const turns = isEnglish && PERSIAN_LETTER.test(value) && !IS_KEPT_TOGETHER.test(value);
    return turns ? isolateDirection(value) : value;
  });
};

/** The text or sub-tree at the key path, from the first namespace that has one. */
export const findNode = (
  language: string,
  namespaces: readonly string[],
  key: string,
): string | TextTree | undefined => {
  for (const namespace of namespaces) {
    const node: unknown = key ? i18n.getResource(language, namespace, key) : undefined;
    if (node !== undefined) return node as string | TextTree;
  }
  return undefined;
};

/**
 * The text with its values inserted. If the key has no text, returns `orElse` (such as a status
 * sent by the server that the app doesn't know) or the key itself.
 */
export const findText = (
  language: string,
  namespaces: readonly string[],
  key: string,
  values?: Record<string, unknown>,
): string => {
  const node = findNode(language, namespaces, key);
  return typeof node === 'string' ? fillValues(node, values) : String(values?.orElse ?? key);
};

inject({ text: (namespace, key) => findText(i18n.language, [namespace], key) });

/** For code outside components. There is no default namespace, so `ns` has to be set. */
export const t = <Key extends string, Name extends Namespace>(
  key: Checked<Key, TextKey<Name>>,
  options: { ns?: Name; [value: string]: unknown } = {},
): string => findText(i18n.language, options.ns ? [options.ns] : [], key, options);
