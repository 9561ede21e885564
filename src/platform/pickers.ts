import * as DocumentPicker from 'expo-document-picker';

/** A file that the person chose or made, ready to be uploaded. */
export type PickedFile = { name: string; uri: string; type: string };
/** With its size in bytes, where the picker tells it. */
export type PickedDocument = PickedFile & { size?: number };

/** Null when the person picks nothing. */
export const pickImage = async (): Promise<PickedDocument | null> => {
  const result = await DocumentPicker.getDocumentAsync({ type: ['image/*'] });
  const image = result.assets?.[0];
  if (!image) return null;
  const { name, uri, mimeType = 'application/octet-stream', size } = image;
  return { name, uri, type: mimeType, size };
};
