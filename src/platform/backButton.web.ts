/**
 * The browser's Back button reaches the app only as a move between two history entries of its page. So the
 * app adds entries of its own, the guards, and counts one press for each entry that the page moves down:
 *
 *                  height   guard
 *   app opened        0       0
 *   first tap      1 – 10   1 – 10
 *   link opened      11       0
 *   next tap      12 – 21   1 – 10
 *
 * Browsers skip entries that were added without a user action, so a tap adds enough guards for going back
 * from every screen.
 */
const PRESSES = 10;
/**
 * Firefox skips every entry on which the user did nothing, so it gets one guard and another after each
 * press. On iPhones Firefox is WebKit and has another name.
 */
const IS_FIREFOX = navigator.userAgent.includes('Firefox/');
const GUARDS = IS_FIREFOX ? 1 : PRESSES;
/**
 * The most history entries that browsers keep. From then on `history.length` doesn't show new ones.
 */
const FULL = 50;

type Entry = { height: number; guard: number };

/** The last listener is called first, as on phones. */
const callbacks: (() => boolean)[] = [];
let isStarted = false;
/** Height of the entry that the page was on at the last event. */
let height = 0;
/** Presses that the app still handles before Back leaves the app. */
let pressesLeft = PRESSES;

const currentEntry = (): Entry => history.state ?? { height: 0, guard: 0 };

const addGuards = () => {
  // Firefox deletes the state of an entry whose link is opened again.
  if (!history.state) history.replaceState({ height, guard: 0 }, '');
  for (let guard = currentEntry().guard + 1; guard <= GUARDS; guard += 1) {
    history.pushState({ height: height + 1, guard }, '');
    height += 1;
  }
};

const onTap = () => {
  pressesLeft = PRESSES;
  addGuards();
};

/** Alt+Left is a key too, so keys don't renew the presses. Escape and Alt alone are no user action. */
const onKey = () => {
  if (!height && pressesLeft && navigator.userActivation?.isActive) addGuards();
};

const forgetSteps = (): void => {
  const { navigation } = window;
  const before = navigation?.entries()[(navigation.currentEntry?.index ?? 0) - 1];
  if (!before?.sameDocument || !currentEntry().guard) return;
  height = currentEntry().height - 1;
  const { committed, finished } = navigation.traverseTo(before.key);
  // Both reject if the user goes back in the meantime. Then the page has already left these
  // entries.
  Promise.allSettled([committed, finished]);
};

/**
 * Called when a frame is mounted. The history entries that the frame adds outlive it, and each would take
 * a back press that does nothing. The returned function removes them, unless the user has already gone
 * back past them.
 */
export const trackFrameHistory = (): (() => void) => {
  const { length } = history;
  const before = currentEntry().height;
  return () => {
    const hasSteps = history.length !== length || length >= FULL;
    if (hasSteps && currentEntry().height >= before) forgetSteps();
  };
};

/** An open sheet closes on Escape, and handles the key also when it must stay open. */
const isHandledBySheet = () =>
  !document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', cancelable: true }));

const isHandled = () =>
  isHandledBySheet() || [...callbacks].reverse().some((callback) => callback());

/** Moves below all guards. `onPopState` calls it again there, until the page is outside the app. */
const leave = () => {
  pressesLeft = 0;
  history.go(-height || -1);
};

/**
 * After a step inside a frame, WebKit's `history.state` is outdated; the event's state is not. If the
 * current link is opened again, Chromium keeps the entry's state, but the event has none.
 */
const onPopState = ({ state }: PopStateEvent) => {
  const entry: Entry | null = state ?? history.state;
  // A link has added this entry.
  if (!entry) {
    height += 1;
    history.replaceState({ height, guard: 0 }, '');
    return;
  }
  // Quick presses can arrive as one event. Forward gives a negative number.
  const presses = height - entry.height;
  height = entry.height;
  for (let i = 0; i < presses; i += 1) {
    pressesLeft -= 1;
    if (pressesLeft < 0 || !isHandled()) return leave();
  }
  if (IS_FIREFOX && presses >= 0 && pressesLeft) addGuards();
};

const start = () => {
  isStarted = true;
  height = currentEntry().height;
  history.replaceState(currentEntry(), '');
  // After a reload the frames that had added entries are gone.
  forgetSteps();
  window.addEventListener('popstate', onPopState);
  window.addEventListener('click', onTap, true);
  // If a touch end is prevented, as after a long press on a tab, the browser sends no click.
  window.addEventListener('touchend', ({ defaultPrevented }) => defaultPrevented && onTap());
  window.addEventListener('keydown', onKey, true);
};

export const onBackPress = (callback: () => boolean): (() => void) => {
  if (!isStarted) start();
  callbacks.push(callback);
  return () => {
    callbacks.splice(callbacks.indexOf(callback), 1);
  };
};
