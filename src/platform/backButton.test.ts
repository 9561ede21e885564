/**
 * Checks how the web version of `onBackPress` counts presses, using the page's own history and
 * made-up events. The module reads the user agent and sets up its counters when it loads, so each
 * test requires it itself, after any mock of the user agent. History moves finish later, so the
 * helpers that cause them return a promise for the next `popstate`.
 */
const FIREFOX = 'Mozilla/5.0 (Android 14; Mobile; rv:140.0) Gecko/140.0 Firefox/140.0';

const nextMove = () =>
  new Promise((resolve) => window.addEventListener('popstate', resolve, { once: true }));

const pressBack = () => {
  history.back();
  return nextMove();
};

const openLink = (market: number) => {
  location.hash = `#/app/markets/${market}`;
  return nextMove();
};

/**
 * These events don't bubble, but the module listens for clicks and keys in the capture phase,
 * which reaches the window anyway.
 */
const dispatch = (event: string) => document.body.dispatchEvent(new Event(event));

/**
 * Height 0 lies below all guards, so one more step back would be outside the app.
 */
const wouldLeave = () => history.state.height === 0;

const listen = jest.spyOn(window, 'addEventListener');

afterEach(() => {
  // The module never removes its window listeners, and all tests share one window.
  for (const [type, listener, options] of listen.mock.calls) {
    window.removeEventListener(type, listener, options);
  }
  jest.restoreAllMocks();
  jest.resetModules();
});

test('in Firefox a tap keeps the app for ten back presses, and leaving passes every link', async () => {
  jest.spyOn(navigator, 'userAgent', 'get').mockReturnValue(FIREFOX);
  // The module lets a key add guards only during a user action.
  Object.assign(navigator, { userActivation: { isActive: true } });
  const { onBackPress }: typeof import('./backButton') = require('./backButton');
  const goBack = jest.fn(() => true);
  onBackPress(goBack);

  dispatch('keydown');
  expect(wouldLeave()).toBe(false);
  await pressBack();
  // The tap sets the count back to ten; the press before it had used one.
  dispatch('click');
  goBack.mockClear();
  for (let presses = 1; presses <= 10; presses += 1) {
    expect(wouldLeave()).toBe(false);
    await pressBack();
    expect(goBack).toHaveBeenCalledTimes(presses);
  }
  // The tenth press has used up the count, so neither that press nor this key adds a guard.
  dispatch('keydown');
  expect(wouldLeave()).toBe(true);

  dispatch('click');
  for (const market of [2, 3]) {
    await openLink(market);
    // Firefox deletes the state when the same link is opened again.
    history.replaceState(null, '');
    dispatch('click');
  }
  // The tap and two links with a guard each have led to height 5. The press moves to 4, `leave`
  // jumps by -4 to 0, and the `popstate` there makes it go by -1, out of the app.
  goBack.mockReturnValue(false);
  const go = jest.spyOn(history, 'go');
  await pressBack();
  await nextMove();
  expect(wouldLeave()).toBe(true);
  expect(go).toHaveBeenLastCalledWith(-1);
});

test('in other browsers, which skip entries that are added without a tap, a back press adds none', async () => {
  const { onBackPress }: typeof import('./backButton') = require('./backButton');
  onBackPress(() => true);
  await openLink(2);
  await openLink(3);
  await pressBack();
  // The links got heights 1 and 2. Without a tap there are no guards, so Back lands on the first
  // link.
  expect(history.state).toEqual({ height: 1, guard: 0 });
});

test('in WebKit, whose `history.state` is outdated after a step inside a frame, presses count', () => {
  const { onBackPress }: typeof import('./backButton') = require('./backButton');
  const goBack = jest.fn(() => true);
  onBackPress(goBack);
  dispatch('click');
  // This state never changes, so presses can be counted only from the states of the events.
  jest.spyOn(history, 'state', 'get').mockReturnValue({ height: 10, guard: 10 });
  // The first press goes back inside the frame.
  for (const [presses, height] of [10, 9, 8].entries()) {
    // The pairs are 0 and 10, 1 and 9, 2 and 8: the event at height 10 must count nothing, each
    // later one a single press.
    window.dispatchEvent(new PopStateEvent('popstate', { state: { height, guard: height } }));
    expect(goBack).toHaveBeenCalledTimes(presses);
  }
});

test('in Chromium, whose event has no state if the current link is opened again, Back goes back once', () => {
  const { onBackPress }: typeof import('./backButton') = require('./backButton');
  const goBack = jest.fn(() => true);
  onBackPress(goBack);
  dispatch('click');
  const { height, guard } = history.state;
  // With no state in the event, the handler falls back to `history.state`, which has the current
  // height: zero presses.
  window.dispatchEvent(new PopStateEvent('popstate'));
  const state = { height: height - 1, guard: guard - 1 };
  window.dispatchEvent(new PopStateEvent('popstate', { state }));
  expect(goBack).toHaveBeenCalledTimes(1);
});

test('a touch without a click, such as a long press on a tab, counts as a tap', () => {
  // Clears what earlier tests left in this entry, so that the module starts at height 0.
  history.replaceState(null, '');
  const { onBackPress }: typeof import('./backButton') = require('./backButton');
  onBackPress(() => true);
  expect(wouldLeave()).toBe(true);
  document.body.addEventListener('touchend', (event) => event.preventDefault(), { once: true });
  // It must bubble to reach the module's listener on the window, and be cancelable for
  // `preventDefault` to have an effect.
  document.body.dispatchEvent(new Event('touchend', { bubbles: true, cancelable: true }));
  expect(wouldLeave()).toBe(false);
});
