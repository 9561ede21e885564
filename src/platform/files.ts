import { Directory, File, Paths } from 'expo-file-system';
import * as Sharing from 'expo-sharing';
import { Platform } from 'react-native';

/** Other apps read what is handed to them after the share sheet has closed, so it stays until the sign-out. */
export const HANDED_OUT = 'HandedOut';

const fileToHandOut = (name: string): File => {
  const folder = new Directory(Paths.cache, HANDED_OUT);
  folder.create({ idempotent: true });
  return new File(folder, name);
};

/** Neither system has a folder for downloads that an app may write to. */
export const HAS_DOWNLOADS = false;

/** Writes over an earlier file of that name; resolves to the file's address. */
export const saveTextFile = async (name: string, text: string, _mime: string): Promise<string> => {
  const file = fileToHandOut(name);
  file.create({ overwrite: true });
  file.write(text);
  return file.uri;
};

/** Offers the apps that can open or keep the file. */
export const openFile = async (uri: string, mime: string): Promise<void> =>
  Sharing.shareAsync(uri, { mimeType: mime });

/** Only a bare path lacks its scheme. */
export const toFileUri = (path: string): string =>
  Platform.OS === 'android' && path.startsWith('/') ? `file://${path}` : path;

/** Gives a temporary file a name of its own, over an earlier file of that name; resolves to its address. */
export const moveToCache = async (uri: string, name: string): Promise<string> => {
  const target = fileToHandOut(name);
  if (target.exists) target.delete();
  await new File(toFileUri(uri)).move(target);
  return target.uri;
};
