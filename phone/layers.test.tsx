import { act, render, screen } from '@testing-library/react-native';
import { type ComponentType, createElement, type PropsWithChildren } from 'react';
import { Platform, Text } from 'react-native';
import { SheetHost } from '#/kit/sheet/SheetHost';
import { CoverLayer } from '#/platform/coverLayer';

const mockHost: { layer: ComponentType<PropsWithChildren> } = { layer: () => null };
jest.mock('@gorhom/bottom-sheet', () => ({
  BottomSheetModal: ({ containerComponent }: { containerComponent: typeof mockHost.layer }) => {
    mockHost.layer = containerComponent;
    return null;
  },
}));

const TOP_LAYER = 'RNSFullWindowOverlay';
const isIPhone = Platform.OS === 'ios';
const text = createElement(Text, null, 'here');
const outermost = () => (screen.toJSON() as { type: string } | null)?.type;
const wait = (time: number) => act(() => new Promise<void>((resolve) => setTimeout(resolve, time)));

test('a sheet above a modal screen has a layer of its own on iPhones, where alone there is one', async () => {
  await render(
    createElement(SheetHost, {
      open: true,
      isOnModal: true,
      background: 'white',
      dismissible: true,
      backdropCloses: true,
      draggable: true,
    }),
  );
  await render(createElement(mockHost.layer, null, text));
  expect(outermost()).toBe(isIPhone ? TOP_LAYER : 'Text');
});

test('a cover that is wanted again while it fades is there, and leaves nothing behind', async () => {
  const cover = (visible: boolean) => createElement(CoverLayer, { visible }, text);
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
