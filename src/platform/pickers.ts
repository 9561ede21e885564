import { File } from 'expo-file-system';
import { ImageManipulator } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';

/** A file that the person chose or made, ready to be uploaded. */
export type PickedFile = { name: string; uri: string; type: string };
/** With its size in bytes. */
export type PickedDocument = PickedFile & { size: number };

export type PickOptions = {
  /** In bytes. A larger picture is made smaller; one that can't be drawn may stay larger. */
  limit?: number;
  /** Called when the wait for a copy begins. Phones can't tell it from the time of choosing. */
  onCopy: () => void;
};

/** 24 megapixels come to about 1.3 MB, and small print stays legible. */
const QUALITY = 0.3;

const OPTIONS: ImagePicker.ImagePickerOptions = {
  mediaTypes: ['images'],
  quality: QUALITY,
  // On iPhones: JPEG instead of the phone's own format.
  preferredAssetRepresentationMode:
    ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
  // On Android: pictures may lie outside the photos too.
  legacy: true,
};

/** What everybody can look at. Of other kinds iPhones keep the picture, and Android keeps the name. */
const KINDS = ['image/jpeg', 'image/png'];
const MOST_PIXELS = 12_000_000;

/** As JPEG. */
const drawAgain = async (uri: string, width: number): Promise<File> => {
  const context = ImageManipulator.manipulate(uri).resize({ width });
  const image = await context.renderAsync();
  const copy = await image.saveAsync({ compress: QUALITY });
  // Such pictures take up to half a gigabyte.
  context.release();
  image.release();
  return new File(copy.uri);
};

/** Null when the person picks nothing. */
export const pickImage = async ({
  limit = Number.POSITIVE_INFINITY,
  onCopy,
}: PickOptions): Promise<PickedDocument | null> => {
  onCopy();
  const { assets } = await ImagePicker.launchImageLibraryAsync(OPTIONS);
  const image = assets?.[0];
  if (!image) return null;
  // Some of Android's file managers offer every file.
  if (image.type !== 'image') throw new Error('This is no picture');
  // Android's picker tells name, type and size of the original.
  let file = new File(image.uri);
  // Screenshots stay PNG, and the largest photos stay large.
  for (let pixels = MOST_PIXELS; file.size > limit || !KINDS.includes(file.type); pixels /= 2) {
    const scale = Math.min(1, Math.sqrt(pixels / (image.width * image.height)));
    const copy = await drawAgain(file.uri, Math.floor(image.width * scale));
    file.delete();
    file = copy;
  }
  const { name, uri, type, size } = file;
  return { name, uri, type, size };
};
