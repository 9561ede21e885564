/*
 * Checks which snackbar is displayed, and for how long, when messages meet or the user is away.
 * Each test sends requests through `AppUtils.showSnackbar`, as the app does, moves a fake clock
 * and reads the text from the document. The mocked `document.hasFocus` stands for the user being
 * there or away; it is set to true again before each test.
 */
import { act } from 'react';
import { renderInApp } from '#/testing/renderInApp';
import { AppUtils, type SnackbarRequest } from '#/utils/appUtils';
import { ToastProvider } from './ToastProvider';

const show = (request: SnackbarRequest) => act(async () => AppUtils.showSnackbar(request));
const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
/**
 * Undefined when no snackbar is displayed, which the tests use to check that one has gone.
 */
const shown = () => document.querySelector('[data-testid="snackbar"] [dir]')?.textContent;

let remove: () => Promise<void>;
const hasFocus = jest.spyOn(document, 'hasFocus');

beforeEach(async () => {
  // Has to precede the render, so that the provider's interval runs on the fake clock.
  jest.useFakeTimers();
  hasFocus.mockReturnValue(true);
  ({ remove } = await renderInApp(<ToastProvider />));
});

afterEach(async () => {
  // Unmounts while the fake clock is still active, so that the provider clears its interval on the
  // clock that created it.
  await remove();
  jest.useRealTimers();
});

test('a message that must stay is replaced only by one that the user has caused', async () => {
  await show({ message: 'May be done', mustStay: true, visibilityTime: 10_000 });
  await pass(1);
  await show({ message: 'The list is closed', isUnprompted: true });
  expect(shown()).toContain('May be done');
  await show({ message: 'Wait two minutes' });
  expect(shown()).toContain('Wait two minutes');
  // The message before this one was not marked `mustStay`, so even an unprompted one replaces it
  // at once.
  await show({ message: 'The list is closed', isUnprompted: true });
  expect(shown()).toContain('The list is closed');
});

// The error is kept as the next message. After 3 s the success is still there, after 5 s the error
// has followed, and after 9 s both are gone.
test('the error of a refetch waits until the success of the order has been displayed', async () => {
  await show({ message: 'Ordered', variant: 'success' });
  await show({ message: 'No list', variant: 'error', isUnprompted: true });
  await pass(3);
  expect(shown()).toContain('Ordered');
  await pass(2);
  expect(shown()).toContain('No list');
  await pass(4);
  expect(shown()).toBeUndefined();
});

test('the result of an order that arrives while the user is away is there on the return', async () => {
  hasFocus.mockReturnValue(false);
  await show({ message: 'Ordered' });
  // Ten minutes without focus use up none of the display time, so the message is still there 3 s
  // after the return.
  await pass(600);
  hasFocus.mockReturnValue(true);
  await show({ message: 'No connection', isUnprompted: true });
  await pass(3);
  expect(shown()).toContain('Ordered');
  // Nothing follows: the unprompted message was dropped, not queued, because the unseen result had
  // to stay.
  await pass(2);
  expect(shown()).toBeUndefined();
});

test('a message disappears on an iPhone, whose browsers report no focus before the first tap', async () => {
  hasFocus.mockReturnValue(false);
  // Only the query for a coarse pointer matches, as on a touch screen. There the missing focus
  // must not stop the count of the display time.
  const isTouch = (media: string) => ({ matches: media === '(pointer: coarse)' }) as MediaQueryList;
  const matchMedia = jest.spyOn(window, 'matchMedia').mockImplementation(isTouch);
  await show({ message: 'Ordered' });
  await pass(5);
  expect(shown()).toBeUndefined();
  matchMedia.mockRestore();
});
