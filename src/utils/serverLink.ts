import { DeviceFunction } from './deviceFunction';

/** Pages, calls, mails and the app store's own addresses; nothing else that a phone could open. */
const ALLOWED = /^(https?|tel|mailto|bazaar):/i;

/** Opens an address that came from the server. */
export const openServerLink = async (url?: string | null): Promise<void> => {
  if (url && ALLOWED.test(url)) await DeviceFunction.openLink(url);
};
