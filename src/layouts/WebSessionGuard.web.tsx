/** In browsers the cookie goes with the page that needed it. */
export const WebSessionGuard = () => null;
