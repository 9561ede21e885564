/*
 * Reads and writes text in the phone's clipboard through Expo.
 */
import * as Clipboard from 'expo-clipboard';

export const setClipboardText = async (text: string): Promise<void> => {
  await Clipboard.setStringAsync(text);
};

export const getClipboardText = (): Promise<string> => Clipboard.getStringAsync();
