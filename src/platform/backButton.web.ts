const GUARD = 'back-press';

/** As on phones, who listens last is asked first. */
const callbacks: (() => boolean)[] = [];
let address = '';

/** Going back from this entry of the history is a back press; the page before it stays the app. */
const addGuard = () => {
  if (history.state !== GUARD) history.pushState(GUARD, '');
};

/** An open sheet closes on Escape, and takes the key also when it may not be closed. */
const isTakenBySheet = () =>
  !document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', cancelable: true }));

const listener = () => {
  if (history.state === GUARD) return;
  const isLink = window.location.href !== address;
  address = window.location.href;
  const isDealtWith = () => [...callbacks].reverse().some((callback) => callback());
  if (isLink || isTakenBySheet() || isDealtWith()) addGuard();
  else history.back();
};

export const onBackPress = (callback: () => boolean): (() => void) => {
  if (!callbacks.length) {
    address = window.location.href;
    window.addEventListener('popstate', listener);
  }
  addGuard();
  callbacks.push(callback);
  return () => {
    callbacks.splice(callbacks.indexOf(callback), 1);
    if (!callbacks.length) window.removeEventListener('popstate', listener);
  };
};
