/*
 * Checks in which native layer a sheet, a cover or a menu is drawn, and that it disappears when it
 * should. `outermost` reads the root of the rendered tree, which tells the layer in use, and
 * `wait` lets real timers finish a fade before the tree is examined.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, Platform, StyleSheet, Text, type View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { InChosenTab } from '#/kit/inChosenTab';
import { Popover } from '#/kit/Popover';
import { SheetHost } from '#/kit/sheet/SheetHost';
import { SheetProvider } from '#/kit/sheet/SheetPanel';
import { CoverLayer } from '#/platform/coverLayer';
import { store } from '#/state/store';

const TOP_LAYER = 'RNSFullWindowOverlay';
const isIPhone = Platform.OS === 'ios';
const text = <Text>here</Text>;
/**
 * Undefined if nothing is rendered, which is how a test can tell that no empty layer has remained.
 */
const outermost = () => (screen.toJSON() as { type: string } | null)?.type;
const wait = (time: number) => act(() => new Promise<void>((resolve) => setTimeout(resolve, time)));

test('a sheet above a modal screen has a layer of its own on iPhones, where alone there is one', async () => {
  await render(
    <Provider store={store}>
      <SheetProvider>
        <SheetHost open isOnModal background="white" dismissible backdropCloses draggable />
      </SheetProvider>
    </Provider>,
  );
  expect(outermost()).toBe(isIPhone ? TOP_LAYER : 'View');
});

test('a cover that is wanted again while it fades is there, and leaves nothing behind', async () => {
  const cover = (visible: boolean) => <CoverLayer visible={visible}>{text}</CoverLayer>;
  await render(cover(false));
  // Nothing waits between these renders, so the last one comes while the cover is still fading
  // out.
  for (const visible of [true, false, true]) await screen.rerender(cover(visible));
  // Gives whatever is left of the interrupted fade time to act. Without the pause, a cover that
  // vanishes late would go unnoticed.
  await wait(400);
  expect(screen.getByText('here')).toBeOnTheScreen();
  // On iPhones a `Modal` can remain as an invisible layer that takes every touch.
  expect(outermost()).toBe(isIPhone ? TOP_LAYER : 'Modal');

  await screen.rerender(cover(false));
  await wait(400);
  expect(outermost()).toBeUndefined();
});

const [MENU_HEIGHT, ANCHOR_HEIGHT, STATUS_BAR, NAVIGATION_BAR] = [100, 20, 24, 48];
const BARS = { top: STATUS_BAR, bottom: NAVIGATION_BAR, left: 0, right: 0 };
const SCREEN = Dimensions.get('window');

// Pressed at 100, the anchor ends at 100 + 20 = 120, where the menu begins. In the second case a
// menu below would end at the height minus 55, only 7 above the navigation bar. It goes above
// instead, to the height minus 175 minus 100.
test.each([
  ['right under what was pressed', 100, 120],
  [
    'above it, low on the screen, where the system has its own bar',
    SCREEN.height - 175,
    SCREEN.height - 275,
  ],
])('a menu opens %s, and leaves with its tab', async (_where, pressedAt, expected) => {
  const anchor = {
    measureInWindow: (tell) => tell(0, pressedAt, 40, ANCHOR_HEIGHT),
  } as View;
  const tab = (isChosen: boolean) => (
    <SafeAreaProvider initialMetrics={{ insets: BARS, frame: { x: 0, y: 0, ...SCREEN } }}>
      <InChosenTab value={isChosen}>
        <Popover open onClose={() => {}} anchor={{ current: anchor }}>
          {text}
        </Popover>
      </InChosenTab>
    </SafeAreaProvider>
  );
  await render(tab(true));
  const menu = () =>
    screen.getByText('here').parent as NonNullable<ReturnType<typeof screen.getByText>>;
  // No real layout takes place in a test, so the menu's height has to be supplied; its place above
  // the anchor depends on it.
  await fireEvent(menu(), 'layout', {
    nativeEvent: { layout: { x: 0, y: 0, width: 100, height: MENU_HEIGHT } },
  });
  expect(StyleSheet.flatten(menu().props.style)).toMatchObject({ top: expected });

  // `open` stays true. Only the tab is no longer chosen, and that alone has to hide the menu.
  await screen.rerender(tab(false));
  expect(screen.queryByText('here')).toBeNull();
});
