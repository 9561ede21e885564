import { File } from 'expo-file-system';
import * as ImagePicker from 'expo-image-picker';

/** A file that the person chose or made, ready to be uploaded. */
export type PickedFile = { name: string; uri: string; type: string };
/** With its size in bytes. */
export type PickedDocument = PickedFile & { size: number };

export type PickOptions = {
  /** In bytes. A larger picture is made smaller; one that stays larger is handed over all the same. */
  limit?: number;
  /** Called when the wait for a copy begins. Phones can't tell it from the time of choosing. */
  onCopy: () => void;
};

const OPTIONS: ImagePicker.ImagePickerOptions = {
  mediaTypes: ['images'],
  // 24 megapixels come to about 1.3 MB, and small print stays legible.
  quality: 0.3,
  // On iPhones: JPEG instead of the phone's own format.
  preferredAssetRepresentationMode:
    ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
  // On Android: pictures may lie outside the photos too.
  legacy: true,
};

/** Null when the person picks nothing. */
export const pickImage = async ({ onCopy }: PickOptions): Promise<PickedDocument | null> => {
  onCopy();
  const { assets } = await ImagePicker.launchImageLibraryAsync(OPTIONS);
  const image = assets?.[0];
  if (!image) return null;
  // Some of Android's file managers offer every file.
  if (image.type !== 'image') throw new Error('This is no picture');
  // Android's picker tells name, type and size of the original.
  const { name, type, size } = new File(image.uri);
  return { name, uri: image.uri, type, size };
};
