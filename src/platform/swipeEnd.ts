/** A swipe on a phone takes the touch away from whatever lies under it. */
export const dropPressOfSwipe = () => {};
