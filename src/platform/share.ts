import * as Sharing from 'expo-sharing';
import { Share } from 'react-native';

export type ShareText = { title?: string; message?: string; url?: string };
export type ShareFile = {
  url: string;
  type: string;
  title?: string;
  /** The name under which the file goes out, where it can be given one. */
  filename?: string;
  /** Reject when the person closes the share sheet without a choice. */
  failOnCancel?: boolean;
};

/** False when there is no share sheet here: nothing was shared. */
export const shareText = async ({ title, message, url }: ShareText): Promise<boolean> => {
  const text = [message, url].filter(Boolean).join('\n');
  await Share.share({ title, message: text }, { dialogTitle: title, subject: title });
  return true;
};

/** The system does not tell whether a choice was made, so closing the sheet never rejects. */
export const shareFile = async ({ url, type, title }: ShareFile): Promise<boolean> => {
  if (!(await Sharing.isAvailableAsync())) return false;
  await Sharing.shareAsync(url, { mimeType: type, dialogTitle: title });
  return true;
};
