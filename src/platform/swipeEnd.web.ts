/** A mouse that lets go after a swipe still clicks on what lies under it: that click counts for nothing. */
export const dropPressOfSwipe = () => {
  const drop = (click: Event) => click.stopPropagation();
  window.addEventListener('click', drop, true);
  setTimeout(() => window.removeEventListener('click', drop, true));
};
