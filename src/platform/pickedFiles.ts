import { Directory, File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { HANDED_OUT } from './files';
import type { PickedFile } from './pickers';

/** Cache folders of recordings, copies of images, and files that the user has shared. */
const CACHE_FOLDERS = ['Camera', 'ImageManipulator', 'ImagePicker', HANDED_OUT];

/** Folders outside the cache, in which web views store the photos that the user takes there. */
const foldersOfPages = (): Directory[] => {
  if (Platform.OS === 'ios') return [new Directory(Paths.cache, '..', '..', 'tmp')];
  const [, user = '0', name] =
    /\/data\/(?:user\/(\d+)|data)\/([^/]+)/.exec(Paths.document.uri) ?? [];
  return name ? [new Directory(`file:///storage/emulated/${user}/Android/data/${name}/files`)] : [];
};

/** Ignores errors, so that the other files are deleted even if this one can't be. */
const remove = (find: () => File): void => {
  try {
    const file = find();
    if (file.exists) file.delete();
  } catch {
    // The next sign-out tries again.
  }
};

/**
 * Deletes files but not folders: React Native creates its folder for temporary files only once per
 * start, and needs it later.
 */
const empty = (folder: Directory): void => {
  try {
    for (const entry of folder.list()) {
      if (entry instanceof Directory) empty(entry);
      else remove(() => entry);
    }
  } catch {
    // The folder doesn't exist yet.
  }
};

export const deletePickedFile = ({ uri }: PickedFile): void => remove(() => new File(uri));

/** Deletes all images and recordings that the user has made or chosen, and exported trades. */
export const deletePersonalFiles = (): void => {
  for (const name of CACHE_FOLDERS) empty(new Directory(Paths.cache, name));
  for (const folder of foldersOfPages()) empty(folder);
};
