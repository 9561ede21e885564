import { File } from 'expo-file-system';
import { ImageManipulator } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';

/** A file that the user has chosen or recorded. */
export type PickedFile = { name: string; uri: string; type: string };
/** `size` is in bytes. */
export type PickedDocument = PickedFile & { size: number };

export type PickOptions = {
  /** In bytes. Larger images are scaled down, except in a browser that can't decode them. */
  limit?: number;
  /**
   * Called when the wait for the image begins. On phones that is before the user chooses, because
   * they don't report when copying starts.
   */
  onCopy: () => void;
};

/** JPEG quality: 24 megapixels take about 1.3 MB, and small print stays legible. */
const QUALITY = 0.3;

const OPTIONS: ImagePicker.ImagePickerOptions = {
  mediaTypes: ['images'],
  quality: QUALITY,
  // iOS only: JPEG instead of HEIC.
  preferredAssetRepresentationMode:
    ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
  // Android only: also offers images outside the photo library.
  legacy: true,
};

/**
 * Types that need no conversion. For others, e.g. WebP, iOS returns the original and Android a JPEG
 * with the old file extension.
 */
const KINDS = ['image/jpeg', 'image/png'];
const MOST_PIXELS = 12_000_000;

/** Saves a scaled-down copy as JPEG. */
const drawAgain = async (uri: string, width: number): Promise<File> => {
  const context = ImageManipulator.manipulate(uri).resize({ width });
  const image = await context.renderAsync();
  const copy = await image.saveAsync({ compress: QUALITY });
  // Decoded images can take up half a gigabyte of memory.
  context.release();
  image.release();
  return new File(copy.uri);
};

/** Resolves to null if the user chooses nothing. */
export const pickImage = async ({
  limit = Number.POSITIVE_INFINITY,
  onCopy,
}: PickOptions): Promise<PickedDocument | null> => {
  onCopy();
  const { assets } = await ImagePicker.launchImageLibraryAsync(OPTIONS);
  const image = assets?.[0];
  if (!image) return null;
  // Some file managers on Android offer files of any type.
  if (image.type !== 'image') throw new Error('This is no picture');
  // Read from the copy, because Android's picker returns the name, type and size of the original.
  let file = new File(image.uri);
  // Despite `quality`, PNG screenshots and very large photos may exceed the limit.
  for (let pixels = MOST_PIXELS; file.size > limit || !KINDS.includes(file.type); pixels /= 2) {
    const scale = Math.min(1, Math.sqrt(pixels / (image.width * image.height)));
    const copy = await drawAgain(file.uri, Math.floor(image.width * scale));
    file.delete();
    file = copy;
  }
  const { name, uri, type, size } = file;
  return { name, uri, type, size };
};
