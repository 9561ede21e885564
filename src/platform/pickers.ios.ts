import * as ImagePicker from 'expo-image-picker';
import type { PickedDocument } from './pickers';

const OPTIONS: ImagePicker.ImagePickerOptions = {
  mediaTypes: ['images'],
  // Pictures of documents may have two megabytes: a phone's own photos are larger.
  quality: 0.5,
  // JPEG instead of the phone's own format.
  preferredAssetRepresentationMode:
    ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
};

/** The document picker has no photos on iPhones. */
export const pickImage = async (): Promise<PickedDocument | null> => {
  const result = await ImagePicker.launchImageLibraryAsync(OPTIONS);
  const image = result.assets?.[0];
  if (!image) return null;
  const { uri, fileName, mimeType = 'image/jpeg', fileSize } = image;
  return { name: fileName ?? uri.split('/').pop() ?? '', uri, type: mimeType, size: fileSize };
};
