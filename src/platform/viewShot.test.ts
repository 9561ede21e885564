import { copyOutOfSight } from './viewShot.web';

const textsOf = (node: Node): string[] =>
  node instanceof Text ? [node.data] : [...node.childNodes].flatMap(textsOf);

test('each word is drawn from a text of its own, or WebKit would not join its letters', () => {
  const view = document.createElement('div');
  view.innerHTML = '<p>قیمت ورود:</p><p>در <b>سورونا</b> بخرید، بفروشید.</p><p>-1,200.5%</p>';
  expect(textsOf(copyOutOfSight(view).copy).join('|')).toBe(
    'قیمت| |ورود|:|در| |سورونا| |بخرید|،| |بفروشید|.|-1|,|200|.|5%',
  );
  // The view itself is unchanged, because React still refers to its text nodes.
  expect(textsOf(view)).toHaveLength(5);
});
