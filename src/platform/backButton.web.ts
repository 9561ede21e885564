const GUARD = 'back-press';

/** Going back from this entry of the history is a back press; the page before it stays the app. */
const addGuard = () => {
  if (history.state !== GUARD) history.pushState(GUARD, '');
};

/** An open sheet closes on Escape, and takes the key also when it may not be closed. */
const isTakenBySheet = () =>
  !document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', cancelable: true }));

export const onBackPress = (callback: () => boolean): (() => void) => {
  let address = window.location.href;
  const listener = () => {
    if (history.state === GUARD) return;
    const isLink = window.location.href !== address;
    address = window.location.href;
    if (isLink || isTakenBySheet() || callback()) addGuard();
    else history.back();
  };
  addGuard();
  window.addEventListener('popstate', listener);
  return () => window.removeEventListener('popstate', listener);
};
