import { Directory, File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { HANDED_OUT } from './files';
import type { PickedFile } from './pickers';

/** Where the camera and the pickers put their recordings and copies, and the app what it hands out. */
const CACHE_FOLDERS = ['Camera', 'DocumentPicker', 'ImagePicker', HANDED_OUT];

/** What pages of the web app have taken pictures of lies outside the cache. */
const foldersOfPages = (): Directory[] => {
  if (Platform.OS === 'ios') return [new Directory(Paths.cache, '..', '..', 'tmp')];
  const [, user = '0', name] =
    /\/data\/(?:user\/(\d+)|data)\/([^/]+)/.exec(Paths.document.uri) ?? [];
  return name ? [new Directory(`file:///storage/emulated/${user}/Android/data/${name}/files`)] : [];
};

/** One file that resists must not keep the others. */
const remove = (find: () => File | Directory): void => {
  try {
    const entry = find();
    if (entry.exists) entry.delete();
  } catch {
    // The next sign-out tries again.
  }
};

export const deletePickedFile = ({ uri }: PickedFile): void => remove(() => new File(uri));

/** Takes away every picture and recording that was made or chosen here, and copies of exported trades. */
export const deletePersonalFiles = (): void => {
  for (const folder of CACHE_FOLDERS) remove(() => new Directory(Paths.cache, folder));
  try {
    for (const folder of foldersOfPages()) {
      for (const entry of folder.list()) remove(() => entry);
    }
  } catch {
    // No page has ever taken a picture.
  }
};
