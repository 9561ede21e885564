import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType, PropsWithChildren, ReactNode } from 'react';
import {
  type Animated,
  DeviceEventEmitter,
  Platform,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { Provider } from 'react-redux';
import { SvModal } from '#/kit/SvModal';
import { SvScrollView } from '#/kit/SvScrollView';
import { SvTabNavigator } from '#/kit/SvTabNavigator';
import { SheetHost } from '#/kit/sheet/SheetHost';
import { store } from '#/state/store';

type Backdrop = { opacity: number; style: ViewStyle };
const mockSheet = { present: jest.fn(), dismiss: jest.fn() };
const mockScrollView = jest.fn(() => null);
const mockBackdrops: Backdrop[] = [];
jest.mock('@gorhom/bottom-sheet', () => ({
  // The host as it is while a sheet slides in: it has told nothing yet.
  BottomSheetModal: ({ ref, backdropComponent: Backdrop, children }: HostProps) => {
    const { createElement, Fragment, useImperativeHandle } = require('react');
    useImperativeHandle(ref, () => mockSheet);
    return createElement(Fragment, null, createElement(Backdrop), children);
  },
  BottomSheetView: ({ children }: PropsWithChildren) => children,
  BottomSheetScrollView: () => mockScrollView(),
  useBottomSheetInternal: () => ({ animatedKeyboardState: { set: () => {} } }),
  BottomSheetBackdrop: (props: Backdrop) => {
    mockBackdrops.push(props);
    return null;
  },
}));

const mockPlace: { current?: Animated.Value } = {};
jest.mock('react-native-tab-view', () => ({
  TabView: ({ navigationState, renderTabBar }: PagerProps) => {
    const { Animated } = require('react-native');
    mockPlace.current ??= new Animated.Value(0);
    return renderTabBar({ navigationState, position: mockPlace.current });
  },
}));
type PagerProps = { navigationState: object; renderTabBar: (bar: object) => ReactNode };
type HostProps = PropsWithChildren<{ ref: never; backdropComponent: ComponentType }>;

const isAndroid = Platform.OS === 'android';
const LOOK = {
  background: 'white',
  dismissible: true,
  backdropCloses: true,
  draggable: true,
  isOnModal: false,
};
const show = async (sheets: ReactNode) => render(<Provider store={store}>{sheets}</Provider>);

test('a tap beside two sheets reaches neither the lower one nor the app', async () => {
  await show([<SheetHost key="lower" {...LOOK} open />, <SheetHost key="upper" {...LOOK} open />]);
  const [lower, upper] = mockBackdrops.slice(-2).map(({ opacity, style }) => ({
    opacity,
    colour: StyleSheet.flatten(style).backgroundColor,
  }));
  // iPhones touch through views below 0.01, gestures on Android through those below 0.1.
  for (const backdrop of [lower, upper]) expect(backdrop?.opacity).toBeGreaterThan(0.1);
  expect(lower?.colour).toBe('rgba(0, 0, 0, 0.5)');
  // Without a background of its own a view is no target for them either.
  expect(upper?.colour).toBe('#00000001');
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
  // In Persian the first page lies farthest from the left, where iPhones begin.
  await act(async () => mockPlace.current?.setValue(isAndroid ? 0.1 : 1.9));
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('first');
});

if (isAndroid) {
  test('back belongs to a sheet that is still on its way', async () => {
    const press = () => DeviceEventEmitter.emit('hardwareBackPress');
    await show(<SheetHost {...LOOK} open />);
    expect(mockSheet.present).toHaveBeenCalled();
    await act(async () => press());
    expect(mockSheet.dismiss).toHaveBeenCalled();
    mockSheet.dismiss.mockClear();
    await screen.unmount();
    press();
    expect(mockSheet.dismiss).not.toHaveBeenCalled();
  });
}
