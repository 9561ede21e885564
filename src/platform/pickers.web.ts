import type { PickedFile } from './pickers';

export type { PickedFile } from './pickers';

const pick = (types: string[], camera: boolean): Promise<PickedFile | null> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = types.join();
    input.hidden = true;
    if (camera) input.capture = 'environment';
    const finish = () => {
      input.remove();
      const file = input.files?.[0];
      resolve(file ? { name: file.name, uri: URL.createObjectURL(file), type: file.type } : null);
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    document.body.append(input);
    input.click();
  });

export const pickImage = ({ from }: { from: 'library' | 'camera' }): Promise<PickedFile | null> =>
  pick(['image/*'], from === 'camera');

export const pickDocument = ({ types }: { types: string[] }): Promise<PickedFile | null> =>
  pick(types, false);
