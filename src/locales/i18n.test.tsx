/*
 * Checks how a key becomes a text: through useText and RichText in components, and through t
 * elsewhere. The tests share one i18n instance, which gets small tables of its own before they
 * run. They also share its current language, so a test that changes it has to set English again.
 */
import type { ReactElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { useText } from '#/data/ui/useText';
import i18n, { t } from './i18n';
import type { TextTree } from './index';
import { RichText } from './RichText';

const TRADE = {
  buy: 'Buy {{name}}',
  left: '{{count}} left',
  title: { a: 'A' },
  terms: 'Read <0>the terms of {{name}}</0>',
};

/**
 * Without its deep flag, addResourceBundle merges only the top level: a name given here replaces
 * the whole entry of that name, and other names stay as they were.
 */
const tables = (language: string, table: TextTree, common: TextTree) => {
  i18n.addResourceBundle(language, 'trade', table);
  i18n.addResourceBundle(language, 'common', common);
};

beforeAll(async () => {
  // The key 'buy' is in both tables to show which one wins, and 'close' only in the common one to
  // show the fallback.
  tables('EN', TRADE, { buy: 'Common buy', close: 'Close' });
  // Persian gets no 'close', which shows that a missing text isn't taken from English.
  tables('FA', { buy: 'خرید' }, {});
  await i18n.changeLanguage('EN');
});

const draw = (element: ReactElement) => renderToStaticMarkup(element);
/**
 * Looser than the type of useText, so that the cases can use keys that don't exist.
 */
type Lookup = (key: string, options?: Record<string, unknown>) => unknown;

/**
 * A hook runs only while a component renders, so this one draws nothing and hands the lookup
 * function out through `read`.
 */
const TradeText = ({ read }: { read: (text: Lookup) => void }) => {
  read(useText({ namespace: 'trade' }) as Lookup);
  return null;
};

/**
 * Rendering to static markup is synchronous, so `found` is set before it is returned.
 */
const lookUp = (key: string, options?: Record<string, unknown>) => {
  let found: unknown;
  draw(
    <TradeText
      read={(text) => {
        found = text(key, options);
      }}
    />,
  );
  return found;
};

// The screen's own namespace comes first, then the common one. With isCommon only the common one
// is read, so 'title.a' comes back as the key, but an explicit ns overrides isCommon. A count
// selects no plural form. A value is inserted as it stands, even if it contains '$&' or a
// placeholder. A sub-tree is returned only with returnObjects. Whole sentences, inherited names
// such as 'constructor' and the empty key come back unchanged.
test.each<[string, Record<string, unknown> | undefined, unknown]>([
  ['buy', { name: 'BTC' }, 'Buy BTC'],
  ['close', undefined, 'Close'],
  ['buy', { isCommon: true }, 'Common buy'],
  ['title.a', { isCommon: true }, 'title.a'],
  ['buy', { ns: 'trade', isCommon: true, name: 'X' }, 'Buy X'],
  ['left', { count: 1 }, '1 left'],
  ['buy', { name: '$& {{count}} <b>', count: 2 }, 'Buy $& {{count}} <b>'],
  // A Persian value in an English text is enclosed in Unicode direction marks.
  ['buy', { name: 'طلا' }, 'Buy \u2068طلا\u2069'],
  ['title', undefined, 'title'],
  ['title', { returnObjects: true }, { a: 'A' }],
  ['Fee: 0.5 %. Try again: {{name}}', { name: 'X' }, 'Fee: 0.5 %. Try again: {{name}}'],
  ['constructor', undefined, 'constructor'],
  ['', undefined, ''],
])('a text of the trade screen: %s %j', (key, options, expected) => {
  expect(lookUp(key, options)).toEqual(expected);
});

test('code outside screens reads the one namespace it names, in the language of the moment', async () => {
  // Unlike useText, t doesn't go on to the common table, and without ns it has no table to search
  // at all.
  expect(t('close' as string, { ns: 'trade' })).toBe('close');
  expect(t('buy' as string)).toBe('buy');
  await i18n.changeLanguage('FA');
  expect(t('buy' as string, { ns: 'trade' })).toBe('خرید');
  expect(lookUp('close')).toBe('close');
  // The next test expects the English sentence.
  await i18n.changeLanguage('EN');
});

test('a value never brings a tag of its own into a rich text', () => {
  const text = (
    <RichText
      ns="trade"
      i18nKey={'terms' as string}
      components={[<b key="0" />, <i key="1" />]}
      values={{ name: '<1>me</1><script>' }}
    />
  );
  // The <0> of the text becomes the first component, <b>. The <1> inside the value stays escaped
  // text, so the <i> component isn't used.
  expect(draw(text)).toBe('Read <b>the terms of &lt;1&gt;me&lt;/1&gt;&lt;script&gt;</b>');
});
