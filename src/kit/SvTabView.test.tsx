/*
 * Drives one mounted tab view through a chain of changes and checks that the selected header and
 * the visible panel name the same tab. Each step starts from the state the previous one left, so
 * their order matters.
 */
import { renderInApp } from '#/testing/renderInApp';
import { SvTabView } from './SvTabView';
import { SvText } from './SvText';

/**
 * Every call builds a new array, which the component treats as a changed list.
 */
const tabs = (...paths: string[]) =>
  paths.map((path) => ({ path, title: path, component: <SvText>{`in ${path}`}</SvText> }));

test('header and content stay together when presses, owner or a new list change the tab', async () => {
  const onChange = jest.fn();
  const view = (list: ReturnType<typeof tabs>, wanted?: string) => (
    <SvTabView isV2 tabs={list} defaultActiveTab={wanted} onChange={onChange} />
  );
  const three = tabs('a', 'b', 'c');
  const app = await renderInApp(view(three, 'unknown'));
  const state = () => [
    app.page.querySelector('[role="tab"][aria-selected="true"]')?.textContent,
    app.page.querySelector('[role="tabpanel"]')?.textContent,
  ];
  // An unknown default falls back to the first tab and is not reported.
  expect(state()).toEqual(['a', 'in a']);
  expect(onChange).not.toHaveBeenCalled();

  await app.show(view(three, 'b'));
  expect(state()).toEqual(['b', 'in b']);
  await app.press('c');
  await app.press('c');
  // The changed default is reported like a press, and pressing the selected tab again is reported
  // too.
  expect(onChange.mock.calls).toEqual([['b'], ['c'], ['c']]);

  // The selected tab first moves, then disappears.
  await app.show(view(tabs('c', 'a', 'd')));
  // 'c' went from index 2 to 0 and was found by its path.
  expect(state()).toEqual(['c', 'in c']);
  await app.press('d');
  await app.show(view(tabs('c', 'a')));
  // 'd' was at index 2; with two tabs left the index is limited to 1, which is 'a'.
  expect(state()).toEqual(['a', 'in a']);
  // The fourth call is the press on 'd'; neither list change added one.
  expect(onChange).toHaveBeenCalledTimes(4);
  await app.remove();
});
