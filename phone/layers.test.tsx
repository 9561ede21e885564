import { act, render, screen } from '@testing-library/react-native';
import { Platform, StyleSheet, Text, type View } from 'react-native';
import { Provider } from 'react-redux';
import { Popover } from '#/kit/Popover';
import { SheetHost } from '#/kit/sheet/SheetHost';
import { SheetProvider } from '#/kit/sheet/SheetPanel';
import { CoverLayer } from '#/platform/coverLayer';
import { store } from '#/state/store';

const TOP_LAYER = 'RNSFullWindowOverlay';
const isIPhone = Platform.OS === 'ios';
const text = <Text>here</Text>;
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
  for (const visible of [true, false, true]) await screen.rerender(cover(visible));
  await wait(400);
  expect(screen.getByText('here')).toBeOnTheScreen();
  // A modal can stay on an iPhone, unseen, and take every touch.
  expect(outermost()).toBe(isIPhone ? TOP_LAYER : 'Modal');

  await screen.rerender(cover(false));
  await wait(400);
  expect(outermost()).toBeUndefined();
});

test('a menu opens right under what was pressed', async () => {
  const [width, height, fromTop, statusBar] = [40, 20, 100, isIPhone ? 0 : 24];
  const anchor = {
    measure: (tell) => tell(0, 0, width, height, 0, fromTop),
    // On Android the window's own measure begins below the status bar.
    measureInWindow: (tell) => tell(0, fromTop - statusBar, width, height),
  } as View;
  await render(
    <Popover open onClose={() => {}} anchor={{ current: anchor }}>
      {text}
    </Popover>,
  );
  const menu = screen.getByText('here').parent;
  expect(StyleSheet.flatten(menu?.props.style)).toMatchObject({ top: fromTop + height });
});
