import type { PickedDocument, PickedFile } from './pickers';

export type { PickedDocument, PickedFile } from './pickers';

const pick = (types: string[], camera: boolean): Promise<PickedDocument | null> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = types.join();
    input.hidden = true;
    if (camera) input.capture = 'environment';
    const finish = () => {
      input.remove();
      const file = input.files?.[0];
      resolve(
        file
          ? { name: file.name, uri: URL.createObjectURL(file), type: file.type, size: file.size }
          : null,
      );
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    document.body.append(input);
    input.click();
  });

export const pickImage = ({ from }: { from: 'library' | 'camera' }): Promise<PickedFile | null> =>
  pick(['image/*'], from === 'camera');

export const pickDocument = ({ types }: { types: string[] }): Promise<PickedDocument | null> =>
  pick(types, false);
