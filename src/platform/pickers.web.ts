import type { PickedDocument } from './pickers';

export type { PickedDocument, PickedFile } from './pickers';

export const pickImage = (): Promise<PickedDocument | null> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.hidden = true;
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
