import { Directory, File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { HANDED_OUT } from './files';
import type { PickedFile } from './pickers';

/** Where the libraries put recordings and copies of pictures, and the app what it hands out. */
const CACHE_FOLDERS = ['Camera', 'ImageManipulator', 'ImagePicker', HANDED_OUT];

/** What pages of the web app have taken pictures of lies outside the cache. */
const foldersOfPages = (): Directory[] => {
  if (Platform.OS === 'ios') return [new Directory(Paths.cache, '..', '..', 'tmp')];
  const [, user = '0', name] =
    /\/data\/(?:user\/(\d+)|data)\/([^/]+)/.exec(Paths.document.uri) ?? [];
  return name ? [new Directory(`file:///storage/emulated/${user}/Android/data/${name}/files`)] : [];
};

/** One file that resists must not keep the others. */
const remove = (find: () => File): void => {
  try {
    const file = find();
    if (file.exists) file.delete();
  } catch {
    // The next sign-out tries again.
  }
};

/** Folders stay: React Native makes that of its pictures once in a run, and then counts on it. */
const empty = (folder: Directory): void => {
  try {
    for (const entry of folder.list()) {
      if (entry instanceof Directory) empty(entry);
      else remove(() => entry);
    }
  } catch {
    // Nothing has ever been put there.
  }
};

export const deletePickedFile = ({ uri }: PickedFile): void => remove(() => new File(uri));

/** Takes away every picture and recording that was made or chosen here, and copies of exported trades. */
export const deletePersonalFiles = (): void => {
  for (const name of CACHE_FOLDERS) empty(new Directory(Paths.cache, name));
  for (const folder of foldersOfPages()) empty(folder);
};
