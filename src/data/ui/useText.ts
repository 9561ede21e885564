import { useMemo } from 'react';
import { type UseTranslationOptions, useTranslation } from 'react-i18next';
import type { Checked, Namespace, TextKey, TextTree, TreeKey } from '#/locales';
import { findNode, findText } from '#/locales/i18n';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';

type LookupOptions<Name extends Namespace> = {
  /** Searches this namespace only. */
  ns?: Name;
  /** Searches the `common` namespace only. */
  isCommon?: boolean;
  [value: string]: unknown;
};

export type TextFunction<Own extends Namespace = Namespace> = {
  <Key extends string, Name extends Namespace = Own | 'common'>(
    key: Checked<Key, TextKey<Name>>,
    options?: LookupOptions<Name> & { returnObjects?: false },
  ): string;
  /** Returns the whole sub-tree, or the key if there is none. */
  <Key extends string, Name extends Namespace = Own | 'common'>(
    key: Checked<Key, TreeKey<Name>>,
    options: LookupOptions<Name> & { returnObjects: true },
  ): TextTree | string;
};

const createTextFunction = (language: string, searchList: string[]) =>
  ((key: string, options: LookupOptions<Namespace> = {}) => {
    const { ns, isCommon, returnObjects } = options;
    const namespaces = ns ? [ns] : isCommon ? ['common'] : searchList;
    return returnObjects
      ? (findNode(language, namespaces, key) ?? key)
      : findText(language, namespaces, key, options);
  }) as TextFunction;

/** Returns a screen's translation function: it searches `namespace` first, then `common`. */
export const useText = <Own extends Namespace = 'common'>({
  namespace,
  useTranslationOptions,
}: {
  namespace?: Own | readonly Own[];
  useTranslationOptions?: UseTranslationOptions<undefined>;
} = {}): TextFunction<Own> => {
  const { i18n } = useTranslation(undefined, useTranslationOptions);
  const { language } = i18n;
  const searchList = [namespace ?? [], 'common'].flat().join();
  return useMemo(() => createTextFunction(language, searchList.split(',')), [language, searchList]);
};

/** The numeric keys of a sub-tree, in order; empty if the sub-tree is missing. */
export const numericKeys = (tree: TextTree | string): string[] =>
  typeof tree === 'string' ? [] : Object.keys(tree).filter((name) => /^\d+$/.test(name));

export const useLang = (): { isEn: boolean } => ({
  isEn: useAppSelector(PrefsSelectors.appLangSelector) === 'EN',
});
