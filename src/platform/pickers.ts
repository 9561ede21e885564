import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';

/** A file that the person chose or made, ready to be uploaded. */
export type PickedFile = { name: string; uri: string; type: string };
/** With its size in bytes, where the picker tells it. */
export type PickedDocument = PickedFile & { size?: number };

const lastSegment = (uri: string): string => uri.split('/').pop() || 'image.jpg';

const OPTIONS: ImagePicker.ImagePickerOptions = { mediaTypes: ['images'], quality: 0.8 };

/** Null when the person picks nothing or keeps the camera closed to the app. */
export const pickImage = async ({
  from,
}: {
  from: 'library' | 'camera';
}): Promise<PickedFile | null> => {
  if (from === 'camera') {
    const { granted } = await ImagePicker.requestCameraPermissionsAsync();
    if (!granted) return null;
  }
  const result =
    from === 'camera'
      ? await ImagePicker.launchCameraAsync(OPTIONS)
      : await ImagePicker.launchImageLibraryAsync(OPTIONS);
  const image = result.assets?.[0];
  if (!image) return null;
  return {
    name: image.fileName ?? lastSegment(image.uri),
    uri: image.uri,
    type: image.mimeType ?? 'image/jpeg',
  };
};

export const pickDocument = async ({
  types,
}: {
  types: string[];
}): Promise<PickedDocument | null> => {
  const result = await DocumentPicker.getDocumentAsync({ type: types });
  const file = result.assets?.[0];
  if (!file) return null;
  const { name, uri, mimeType = 'application/octet-stream', size } = file;
  return { name, uri, type: mimeType, size };
};
