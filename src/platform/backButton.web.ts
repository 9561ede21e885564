/**
 * A page hears of a back press only when the browser goes back within it. So entries of the history, the
 * guards, lie above the one that the app was opened with, numbered from 1. The press is the difference
 * between the guard where the page stood (`height`) and the one where it now stands (`standing`):
 *
 *                                   standing   height before   presses
 *   opened                              0            0
 *   a tap or a key                     10
 *   Back                                9           10             1
 *   Back twice, which comes as one      7            9             2
 *   a tap or a key                     10
 *   Back, which nobody deals with: down past all guards, and out of the app
 *
 * Browsers pass over entries that a page adds unasked, so they are added at a tap or a key, and enough of
 * them for going back from every screen without another.
 */
const PRESSES = 10;
/**
 * Firefox passes over every entry on which nobody has tapped: one press would jump all guards. It gets a
 * single one, laid again after each press; with that, Chromium would leave at the second. On iPhones
 * Firefox is WebKit, and has another name.
 */
const IS_FIREFOX = navigator.userAgent.includes('Firefox/');
const GUARDS = IS_FIREFOX ? 1 : PRESSES;
/** Browsers keep no more entries; then the length of the history no longer tells of new ones. */
const FULL = 50;

/** As on phones, who listens last is asked first. */
const callbacks: (() => boolean)[] = [];
let address = '';
/** Where the page stood when it last looked, in entries above the one that it was opened with. */
let height = 0;
let pressesSinceTap = 0;

/** The guard on which the page stands now; 0 below them, and on an entry that is no guard. */
const standing = (): number => history.state?.guard ?? 0;

const addGuards = () => {
  for (let guard = standing() + 1; guard <= GUARDS; guard += 1) history.pushState({ guard }, '');
  height = GUARDS;
};

const onTapOrKey = () => {
  pressesSinceTap = 0;
  addGuards();
};

const forgetSteps = (): void => {
  const { navigation } = window;
  const before = navigation?.entries()[(navigation.currentEntry?.index ?? 0) - 1];
  if (!before?.sameDocument || !standing()) return;
  height = standing() - 1;
  const { committed, finished } = navigation.traverseTo(before.key);
  // Ended by a press that comes meanwhile, which goes further back.
  Promise.allSettled([committed, finished]);
};

/**
 * For a frame that begins. Its steps stay in the history when it has gone: each would take a back press
 * and do nothing. The answer takes them out, unless presses have led back past them already.
 */
export const watchSteps = (): (() => void) => {
  const { length } = history;
  const guard = standing();
  return () => {
    const hasSteps = history.length !== length || length >= FULL;
    if (hasSteps && standing() >= guard) forgetSteps();
  };
};

/** An open sheet closes on Escape, and takes the key also when it may not be closed. */
const isTakenBySheet = () =>
  !document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', cancelable: true }));

const isDealtWith = () =>
  isTakenBySheet() || [...callbacks].reverse().some((callback) => callback());

const leave = () => {
  const guards = height;
  height = 0;
  if (guards) history.go(-guards);
  history.back();
};

const listener = () => {
  const isLink = window.location.href !== address && !standing();
  address = window.location.href;
  // It has put an entry of its own on top: nobody has gone back.
  if (isLink) {
    height += 1;
    return;
  }
  // Presses in a hurry may come as one.
  const presses = height - standing();
  height = standing();
  for (let i = 0; i < presses; i += 1) {
    pressesSinceTap += 1;
    if (!isDealtWith()) return leave();
  }
  // Also without a press, since forgetting a frame's steps takes the guard. Not for ever: Back has to
  // lead out in the end.
  if (IS_FIREFOX && pressesSinceTap < PRESSES) addGuards();
};

const start = () => {
  address = window.location.href;
  height = standing();
  // Loaded anew, the page no longer has the frames that it had.
  forgetSteps();
  window.addEventListener('popstate', listener);
  window.addEventListener('click', onTapOrKey, true);
  window.addEventListener('keyup', onTapOrKey, true);
};

export const onBackPress = (callback: () => boolean): (() => void) => {
  if (!address) start();
  callbacks.push(callback);
  return () => {
    callbacks.splice(callbacks.indexOf(callback), 1);
  };
};
