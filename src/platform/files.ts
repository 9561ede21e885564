import { Directory, File, Paths } from 'expo-file-system';
import * as Sharing from 'expo-sharing';
import { Platform } from 'react-native';

const FILE_SCHEME = 'file://';

/** Other apps read what is handed to them after the share sheet has closed, so it stays until the sign-out. */
export const HANDED_OUT = 'HandedOut';

const fileToHandOut = (name: string): File => {
  const folder = new Directory(Paths.cache, HANDED_OUT);
  folder.create({ idempotent: true });
  return new File(folder, name);
};

/** Android keeps other apps' folders closed until the person has picked one. */
const downloads = async (): Promise<Directory> =>
  Platform.OS === 'android' ? Directory.pickDirectoryAsync() : Paths.document;

/** Writes into the downloads, over an earlier file of that name; resolves to the file's address. */
export const saveTextFile = async (name: string, text: string, mime: string): Promise<string> => {
  const folder = await downloads();
  const earlier = folder.list().find((entry) => entry instanceof File && entry.name === name);
  earlier?.delete();
  const file = folder.createFile(name, mime);
  file.write(text);
  return file.uri;
};

/** Offers the apps that can open the file. They only get at files that lie in the app's own folder. */
export const openFile = async (uri: string, mime: string): Promise<void> => {
  const source = new File(uri);
  let shared = source;
  if (!uri.startsWith(FILE_SCHEME)) {
    shared = fileToHandOut(source.name);
    shared.create({ overwrite: true });
    shared.write(await source.bytes());
  }
  await Sharing.shareAsync(shared.uri, { mimeType: mime });
};

/** Only a bare path lacks its scheme: what a person saves on Android has a `content://` address. */
export const toFileUri = (path: string): string =>
  Platform.OS === 'android' && path.startsWith('/') ? FILE_SCHEME + path : path;

/** Gives a temporary file a name of its own, over an earlier file of that name; resolves to its address. */
export const moveToCache = async (uri: string, name: string): Promise<string> => {
  const target = fileToHandOut(name);
  if (target.exists) target.delete();
  await new File(toFileUri(uri)).move(target);
  return target.uri;
};
