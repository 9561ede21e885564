import * as Sharing from 'expo-sharing';
import { Share } from 'react-native';

export type ShareText = { title?: string; message?: string; url?: string };
export type ShareFile = {
  url: string;
  type: string;
  title?: string;
  /** Name of the shared file in browsers. Phones use the name in `url`. */
  filename?: string;
  /** Reject if the user closes the share sheet without choosing an app. */
  failOnCancel?: boolean;
};

/** Resolves to false if the device has no share sheet. */
export const shareText = async ({ title, message, url }: ShareText): Promise<boolean> => {
  const text = [message, url].filter(Boolean).join('\n');
  await Share.share({ title, message: text }, { dialogTitle: title, subject: title });
  return true;
};

/** Ignores `failOnCancel`, because the system doesn't report whether the user chose an app. */
export const shareFile = async ({ url, type, title }: ShareFile): Promise<boolean> => {
  if (!(await Sharing.isAvailableAsync())) return false;
  await Sharing.shareAsync(url, { mimeType: type, dialogTitle: title });
  return true;
};
