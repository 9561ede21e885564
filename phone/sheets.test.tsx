/*
 * Drives one sheet from outside, through its `open` prop, the Back event and the library's own
 * close, and checks what its owner hears through `onClose`. The waits run in real time, so each
 * test sees the sheet at chosen moments of its opening and closing. The mocks and the app's own
 * Back listener are shared by the tests, and their calls are cleared before each.
 */
import { useBottomSheet } from '@gorhom/bottom-sheet';
import { act, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { BackHandler, DeviceEventEmitter, Keyboard, Platform, Text } from 'react-native';
import { Provider } from 'react-redux';
import { SheetHost } from '#/kit/sheet/SheetHost';
import { SheetProvider } from '#/kit/sheet/SheetPanel';
import { store } from '#/state/store';

const LOOK = {
  background: 'white',
  dismissible: true,
  backdropCloses: true,
  draggable: true,
  isOnModal: false,
  snapPoints: [300],
};
const app = (content: ReactNode) => (
  <Provider store={store}>
    <SheetProvider>{content}</SheetProvider>
  </Provider>
);
const wait = (time: number) => act(() => new Promise<void>((resolve) => setTimeout(resolve, time)));
const onClose = jest.fn();
/** Closes the sheet as the library does after the user has dragged it down far enough. */
let dragOut = () => {};
const Content = ({ text }: { text: string }) => {
  // The hook needs a sheet around it, so the content fetches `close` and hands it out to the test.
  dragOut = useBottomSheet().close;
  return <Text>{text}</Text>;
};
const sheet = (open: boolean, text = 'here') =>
  app(
    <SheetHost {...LOOK} open={open} onUserDismiss={onClose}>
      <Content text={text} />
    </SheetHost>,
  );

const back = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
const isAndroid = Platform.OS === 'android';
const backInApp = jest.fn(() => true);
// On Android the newest listener is asked first, so this one, registered before any sheet renders,
// is reached only when no sheet takes the press.
BackHandler.addEventListener('hardwareBackPress', backInApp);
beforeEach(() => jest.clearAllMocks());

/** The sheet is closed at times from before its first render until after its opening animation. */
test.each([0, 1, 20, 150, 250, 300, 500])(
  'a sheet that is closed after %i ms is gone, takes Back with it, and opens again',
  async (time) => {
    await render(sheet(false));
    await screen.rerender(sheet(true));
    if (time) await wait(time);
    await screen.rerender(sheet(false));
    await back();
    expect(backInApp).toHaveBeenCalledTimes(isAndroid ? 1 : 0);
    // The component that contains the sheet renders again during the closing animation.
    await wait(100);
    // The changed text makes this a real render of the content; the pattern below matches the old
    // and the new text, so neither may stay behind.
    await screen.rerender(sheet(false, 'anew'));
    await wait(400);
    expect(screen.queryByText(/here|anew/)).toBeNull();

    await screen.rerender(sheet(true));
    await wait(500);
    expect(screen.getByText('here')).toBeOnTheScreen();
    // The owner closed the sheet by its prop, so it must not be told of a dismissal by the user.
    expect(onClose).not.toHaveBeenCalled();
    await screen.rerender(app(null));
    expect(screen.queryByText('here')).toBeNull();
  },
);

test('a sheet that is dragged out closes as it starts to leave, not when its slide ends', async () => {
  await render(sheet(true));
  await wait(900);
  await act(async () => dragOut());
  await wait(100);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('the keyboard that is up when a sheet opens does not cover it', async () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  await render(sheet(false));
  expect(dismiss).not.toHaveBeenCalled();
  await screen.rerender(sheet(true));
  // When the open sheet renders again, its own field keeps the keyboard.
  await screen.rerender(sheet(true, 'anew'));
  expect(dismiss).toHaveBeenCalledTimes(1);
});

if (isAndroid) {
  test('Back belongs to a sheet from its first moment, and its owner hears of it once', async () => {
    await render(sheet(true));
    await back();
    expect(backInApp).not.toHaveBeenCalled();
    expect(onClose).toHaveBeenCalledTimes(1);
    // `onClose` is a bare mock, so `open` is still true here; the sheet has to give up Back by
    // itself for this second press to reach the app.
    await back();
    expect(backInApp).toHaveBeenCalledTimes(1);
    await wait(500);
    expect(screen.queryByText('here')).toBeNull();
    expect(onClose).toHaveBeenCalledTimes(1);
  });
}
