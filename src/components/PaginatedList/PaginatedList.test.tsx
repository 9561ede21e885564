/*
 * Renders `PaginatedList` in the app's surroundings and checks three things: the text shown in
 * each state, when the end of the list asks for a page, and how a row that throws is contained.
 * The replaced `FlashList` records its props in `mockLists`, which lets a test call `onEndReached`
 * without scrolling.
 */
import type { FlashListProps } from '@shopify/flash-list';
import type { ComponentProps, ComponentType } from 'react';
import { FlatList as mockPlainList } from 'react-native';
import { SvText } from '#/kit';
import { renderInApp } from '#/testing/renderInApp';
import { PaginatedList } from './PaginatedList';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with `mock`.
 */
const mockLists: FlashListProps<number>[] = [];
// FlashList needs a real layout: a `FlatList`, which renders the same slots, replaces it.
jest.mock('@shopify/flash-list', () => ({
  FlashList: (props: FlashListProps<number>) => {
    mockLists.push(props);
    const PlainList = mockPlainList as ComponentType<object>;
    return <PlainList {...props} />;
  },
}));

type Props = Omit<ComponentProps<typeof PaginatedList<number>>, 'renderItem'>;

const ROWS = [1, 2];
const EMPTY = 'empty';
const Empty = () => <SvText>{EMPTY}</SvText>;
const END = 'مورد دیگری وجود ندارد';

// Empties the array in place, because the mock keeps pushing to this same one.
afterEach(() => mockLists.splice(0));

// The third value is the whole text of the page, so it also proves what is absent. A loader has no
// text, hence just the rows for a next page. A missing `list` is not the same as an empty one: its
// length is not 0, so the footer appears below the empty text.
test.each<[string, Props, string]>([
  ['rows with a next page', { list: ROWS, hasMore: true }, 'row 1row 2'],
  [
    'a next page that failed',
    { list: ROWS, hasMore: true, onRetry: () => {} },
    'row 1row 2تلاش دوباره',
  ],
  ['the last rows', { list: ROWS }, `row 1row 2${END}`],
  ['nothing', { list: [], onRefresh: () => {} }, EMPTY],
  ['nothing, in a list that keeps its place', { list: [], noFlatList: true }, EMPTY],
  ['no list', {}, `${EMPTY}${END}`],
  ['the first load', { list: [], isLoading: true }, ''],
  [
    'the first load of bare rows',
    { list: ROWS, isLoading: true, noListLayout: true },
    'row 1row 2',
  ],
  ['bare rows that are still to come', { list: [], isLoading: true, noListLayout: true }, ''],
  ['a failure', { list: [], onRetry: () => {} }, 'لیست دریافت نشد.تلاش دوباره'],
])('%s', async (_, props, shown) => {
  const { page, remove } = await renderInApp(
    <PaginatedList
      {...props}
      emptyComponent={Empty}
      renderItem={({ item }) => <SvText>{`row ${item}`}</SvText>}
    />,
  );
  expect(page.textContent).toBe(shown);
  await remove();
});

test.each<[Props, number]>([
  [{ hasMore: true }, 1],
  [{ hasMore: false }, 0],
  [{ hasMore: true, isLoading: true, noListLayout: true }, 0],
])('the end of the list with %j asks for %i pages', async (props, times) => {
  const onFetchMore = jest.fn();
  const { remove } = await renderInApp(
    <PaginatedList {...props} list={ROWS} onFetchMore={onFetchMore} renderItem={() => null} />,
  );
  // Drops calls that the list made by itself while rendering, so only the explicit one below
  // counts.
  onFetchMore.mockClear();
  // The last recorded props belong to the latest render and hold its current `hasMore` and
  // `isLoading`.
  mockLists.at(-1)?.onEndReached?.();
  expect(onFetchMore).toHaveBeenCalledTimes(times);
  await remove();
});

test('a row that cannot be drawn takes no other with it, and its place can be used again', async () => {
  // The failing row is intended, so its error output is silenced.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // The second item has no `name`, so `toUpperCase` throws while that row is drawn.
  const names = [{ name: 'a' }, {}, { name: 'c' }] as { name: string }[];
  const rowsOf = (list: typeof names) => (
    <PaginatedList
      noListLayout
      hasMore
      list={list}
      renderItem={({ item }) => <SvText>{item.name.toUpperCase()}</SvText>}
    />
  );
  const { page, show, remove } = await renderInApp(rowsOf(names));
  expect(page.textContent).toBe('AC');
  // New items take the same three places. The middle one must show its `B` too, instead of staying
  // blank after the earlier error.
  await show(rowsOf(names.map(() => ({ name: 'b' }))));
  expect(page.textContent).toBe('BBB');
  await remove();
});
