/*
 * Checks that stacked sheets, scrolling content and tabs respond rightly to fingers on both
 * platforms. The sheet library keeps its real code except for its scroll view, and the pager is
 * reduced to its tab bar. The tests then read the rendered tree, or move the pager's position by
 * hand.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { type Animated, Platform } from 'react-native';
import { Provider } from 'react-redux';
import { SvModal } from '#/kit/SvModal';
import { SvScrollView } from '#/kit/SvScrollView';
import { SvTabNavigator } from '#/kit/SvTabNavigator';
import { SheetHost } from '#/kit/sheet/SheetHost';
import { SheetProvider } from '#/kit/sheet/SheetPanel';
import { store } from '#/state/store';

const mockScrollView = jest.fn(() => null);
jest.mock('@gorhom/bottom-sheet', () => ({
  ...jest.requireActual('@gorhom/bottom-sheet'),
  __esModule: true,
  // Looks up the mock only when it is rendered, because `jest.mock` is moved above the constants
  // of the file.
  BottomSheetScrollView: () => mockScrollView(),
}));

const mockPlace: { current?: Animated.Value } = {};
jest.mock('react-native-tab-view', () => ({
  TabView: ({ navigationState, renderTabBar }: PagerProps) => {
    const { Animated } = require('react-native');
    // Keeps one value for all renders, so that `setValue` in the test reaches the value that the
    // tab bar was given.
    mockPlace.current ??= new Animated.Value(0);
    return renderTabBar({ navigationState, position: mockPlace.current });
  },
}));
type PagerProps = { navigationState: object; renderTabBar: (bar: object) => ReactNode };

const isAndroid = Platform.OS === 'android';
const LOOK = {
  background: 'white',
  dismissible: true,
  backdropCloses: true,
  draggable: true,
  isOnModal: false,
  snapPoints: [300],
};
const show = async (content: ReactNode) =>
  render(
    <Provider store={store}>
      <SheetProvider>{content}</SheetProvider>
    </Provider>,
  );

test('a tap beside two sheets reaches neither the lower one nor the app', async () => {
  await show([
    <SheetHost key="lower" {...LOOK} label="lower" open />,
    <SheetHost key="upper" {...LOOK} label="upper" open />,
  ]);
  // Drops the text before the first marker. Each remaining piece begins at one sheet's marker and
  // ends at the next, so two sheets give two pieces, the lower one first.
  const [, ...covers] = JSON.stringify(screen.toJSON()).split('"accessibilityViewIsModal":true');
  expect(covers).toHaveLength(2);
  // On Android, views without a background colour receive no gestures.
  for (const cover of covers) expect(cover).toContain('"backgroundColor":"#00000001"');
  // Only the lowest sheet darkens the app.
  expect(covers.map((cover) => cover.includes('rgba(0, 0, 0, 0.5)'))).toEqual([true, false]);
});

test('the drag of a sheet knows what scrolls inside; on Android nothing else would move', async () => {
  await show(
    <SvModal open points={[500]}>
      <SvScrollView />
    </SvModal>,
  );
  expect(mockScrollView).toHaveBeenCalled();
});

test('over the first page the first tab is lit, wherever the phone counts from', async () => {
  const routes = ['first', 'second', 'last'].map((key) => ({ key, title: key }));
  await show(<SvTabNavigator routes={routes} renderScene={() => null} />);
  // In Persian the first page is on the right. Android counts from there, iPhones from the left.
  await act(async () => mockPlace.current?.setValue(isAndroid ? 0.1 : 1.9));
  // Three pages have the positions 0 to 2. Both 0.1 on Android and 1.9 on iPhones are a tenth of a
  // page away from the first page, so the same tab has to be chosen.
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('first');
});
