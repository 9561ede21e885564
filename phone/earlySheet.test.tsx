/*
 * Closes a sheet before its first animation frame has run and checks that it still opens when it
 * is asked for again. The frame callbacks are held back while `open` goes from true to false, then
 * run late by hand, before the sheet is opened normally.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { SheetHost, SheetProvider } from '#/kit/sheet/SheetHost';
import { store } from '#/state/store';

const LOOK = {
  background: 'white',
  dismissible: true,
  backdropCloses: true,
  draggable: true,
  isOnModal: false,
  snapPoints: [300],
};
const sheet = (open: boolean) => (
  <Provider store={store}>
    <SheetProvider>
      <SheetHost {...LOOK} open={open}>
        <Text>here</Text>
      </SheetHost>
    </SheetProvider>
  </Provider>
);
const wait = (time: number) => act(() => new Promise<void>((resolve) => setTimeout(resolve, time)));

test('a sheet that is closed before it is drawn opens the next time', async () => {
  await render(sheet(false));
  const frames: FrameRequestCallback[] = [];
  // `push` returns the new length of the array, so each held request gets a different, non-zero
  // number as its handle.
  const held = jest
    .spyOn(globalThis, 'requestAnimationFrame')
    .mockImplementation((frame) => frames.push(frame));
  await screen.rerender(sheet(true));
  await screen.rerender(sheet(false));
  // The real function has to be back before the held callbacks run. Otherwise a frame that they
  // request would be added to the very array that the loop goes through.
  held.mockRestore();
  await act(async () => {
    for (const frame of frames) frame(0);
  });
  await wait(300);
  expect(screen.queryByText('here')).toBeNull();
  await screen.rerender(sheet(true));
  await wait(300);
  expect(screen.getByText('here')).toBeOnTheScreen();
});
