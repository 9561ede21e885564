import { Directory, File, Paths } from 'expo-file-system';
import * as Sharing from 'expo-sharing';
import { Platform } from 'react-native';

/**
 * Folder for shared files. Other apps may read them after the share sheet has closed, so they are
 * kept until the user signs out or changes the account.
 */
export const HANDED_OUT = 'HandedOut';

const fileToHandOut = (name: string): File => {
  const folder = new Directory(Paths.cache, HANDED_OUT);
  folder.create({ idempotent: true });
  return new File(folder, name);
};

/** Neither Android nor iOS has a downloads folder that the app may write to. */
export const HAS_DOWNLOADS = false;

/** Overwrites an earlier file with the same name. Resolves to the file's URI. */
export const saveTextFile = async (name: string, text: string, _mime: string): Promise<string> => {
  const file = fileToHandOut(name);
  file.create({ overwrite: true });
  file.write(text);
  return file.uri;
};

/** Opens the share sheet, which lists the apps that can open or save the file. */
export const openFile = async (uri: string, mime: string): Promise<void> =>
  Sharing.shareAsync(uri, { mimeType: mime });

/** Turns a bare path into a URI on Android; URIs are returned unchanged. */
export const toFileUri = (path: string): string =>
  Platform.OS === 'android' && path.startsWith('/') ? `file://${path}` : path;

/** Moves a temporary file to the folder of shared files and renames it. Resolves to the new URI. */
export const moveToCache = async (uri: string, name: string): Promise<string> => {
  const target = fileToHandOut(name);
  if (target.exists) target.delete();
  await new File(toFileUri(uri)).move(target);
  return target.uri;
};
