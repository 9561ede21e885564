/*
 * Compares the English and Persian tables text by text. Both are flattened into maps from key path
 * to text; the tests then collect the paths that meet a condition and compare them with the lists
 * of accepted exceptions. These comparisons are exact, so an exception that no longer applies
 * fails just like a new one that isn't listed.
 */
import { EnLocales, FaLocals, type TextTree } from './index';

/** Texts whose placeholders, tags or line breaks differ between the languages on purpose. */
const DIFFERENT_FORM = [
  'addresses.addressDifferencesList.favorite.tipOne',
  'addresses.addressManagement',
  'deposit.commission.rial',
  'deposit.depositConfirmText',
  'deposit.depositMin',
  'deposit.depositMinRialHint',
  'kyc.captureTitle',
  'settings.update',
  'tutorial.cross-margin.terms.2',
  'tutorial.isolated-margin.terms.2',
  'tutorial.martingale.terms.2',
  'tutorial.spot-grid.terms.2',
];

/** Persian texts that consist of Latin letters only. */
const LATIN_IN_PERSIAN = [
  'addresses.saveFavoriteAddressFields.memo',
  'auth.phonePlaceholder',
  'settings.en',
  'trade.oco',
  'transaction.txid',
];

/**
 * Walks the tree depth first and joins the names with dots: the text of debt under transaction,
 * margin and tabs gets the path 'transaction.margin.tabs.debt'. An empty table adds nothing.
 */
const textsOf = (tree: TextTree, path = ''): [string, string][] =>
  Object.entries(tree).flatMap(([name, node]) =>
    typeof node === 'string'
      ? [[path + name, node] as [string, string]]
      : textsOf(node, `${path}${name}.`),
  );

const EN = new Map(textsOf(EnLocales));
const FA = new Map(textsOf(FaLocals));

/**
 * Sorts the paths, so the lists of exceptions have to be kept in sorted order too.
 */
const pathsWhere = (texts: Map<string, string>, holds: (text: string, path: string) => boolean) =>
  [...texts].flatMap(([path, text]) => (holds(text, path) ? [path] : [])).sort();

/**
 * Reduces a text to its placeholders, numbered tags and line breaks. They are sorted because word
 * order differs between languages: 'is <0>{{minAmount}} {{symbol}}</0>.' gives
 * '</0><0>{{minAmount}}{{symbol}}'. Spaces are removed, so '</0 >' equals '</0>'. A path without a
 * text counts as an empty one.
 */
const formOf = (text = '') =>
  (text.match(/\{\{\w+\}\}|<\/?\s*\d+\s*\/?\s*>|\n/g) ?? [])
    .map((piece) => piece.replace(/ /g, ''))
    .sort()
    .join('');

test('both languages hold the same texts, and none is empty', () => {
  // The keys are sorted because the tables may list their names in a different order.
  expect([...FA.keys()].sort()).toEqual([...EN.keys()].sort());
  expect(pathsWhere(new Map([...EN, ...FA]), (text) => !text.trim())).toEqual([]);
});

test('placeholders, tags and line breaks are the same but where a language needs its own', () => {
  // Goes through the English paths only; Persian paths without an English text are caught by the
  // comparison of keys.
  expect(pathsWhere(EN, (text, path) => formOf(text) !== formOf(FA.get(path)))).toEqual(
    DIFFERENT_FORM,
  );
});

test('each language is written in its own letters', () => {
  // This example shows a name as it is written on the Iranian ID card.
  expect(pathsWhere(EN, (text) => /[\u0600-\u06ff]/.test(text))).toEqual(['kyc.namePlaceholder']);
  // Placeholders are removed first, because their names are Latin in Persian texts too: '{{coin}}'
  // alone doesn't count as Latin, and neither do texts of digits or signs only.
  const isLatin = (text: string) =>
    !/[\u0621-\u06cc]/.test(text) && /[a-z]/i.test(text.replace(/\{\{\w+\}\}/g, ''));
  expect(pathsWhere(FA, isLatin)).toEqual(LATIN_IN_PERSIAN);
  // Arabic forms of kaf and yeh and the Arabic digits look much like the Persian ones but are
  // different characters, so a search for the Persian spelling would miss them.
  const arabicLetters = /[\u0643\u0649\u064a\u0660-\u0669]/;
  // Finds a full space where Persian spelling joins the parts with a half space (U+200C): after
  // the verb prefix, as in 'می گیرد', and before the plural ending. The lookahead lets longer
  // words that merely begin like that ending pass.
  const lostHalfSpace = /(^|[\s«(])ن?می [آ-ی]|[آ-ی] ها(ی|یی)?(?![آ-ی\u200c])/;
  expect(pathsWhere(FA, (text) => arabicLetters.test(text) || lostHalfSpace.test(text))).toEqual(
    [],
  );
});
