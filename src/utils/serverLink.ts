import { AppUtils } from './appUtils';
import { DeviceFunction } from './deviceFunction';
import { Logger } from './logger';
import { maskLink } from './maskSecrets';

/** Pages, calls, mails and the app store's own addresses; nothing else that a phone could open. */
const ALLOWED = /^(https?|tel|mailto|bazaar):/i;

/** Opens an address that came from the server; false when it is of another kind, or nothing opens it. */
export const openServerLink = async (url?: string | null): Promise<boolean> => {
  if (!url) return false;
  if (ALLOWED.test(url)) return DeviceFunction.openLink(url);
  Logger.log({
    fileName: 'openServerLink',
    log: `This kind of link is not opened: ${maskLink(url)}`,
  });
  return false;
};

/** For what leads to a payment: whoever waits for its page hears that there is none. */
export const openPaymentLink = async (url?: string | null): Promise<void> => {
  if (url && !(await openServerLink(url))) {
    AppUtils.showSnackbar({ variant: 'error', messageKey: 'messages.pageNotOpened' });
  }
};
