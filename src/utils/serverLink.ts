import { AppUtils } from './appUtils';
import { DeviceFunction } from './deviceFunction';
import { Logger } from './logger';
import { maskLink } from './maskSecrets';

/** Web pages, calls, e-mails and the app store. Other URLs could open any app on the phone. */
const ALLOWED = /^(https?|tel|mailto|bazaar):/i;

/**
 * Opens a URL from the server. Resolves to false if this kind of URL is not allowed or can't be
 * opened.
 */
export const openServerLink = async (url?: string | null): Promise<boolean> => {
  if (!url) return false;
  if (ALLOWED.test(url)) return DeviceFunction.openLink(url);
  Logger.log({
    fileName: 'openServerLink',
    log: `This kind of link is not opened: ${maskLink(url)}`,
  });
  return false;
};

/** Opens the page of a payment, and shows an error message if that fails. */
export const openPaymentLink = async (url?: string | null): Promise<void> => {
  if (url && !(await openServerLink(url))) {
    AppUtils.showSnackbar({ variant: 'error', messageKey: 'messages.pageNotOpened' });
  }
};
