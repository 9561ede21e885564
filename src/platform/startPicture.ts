/** While it covers the page, nobody sees how that changes. */
export const startPicture = { isUp: true };
