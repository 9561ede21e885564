import type { PickedDocument, PickOptions } from './pickers';

export type { PickedDocument, PickedFile } from './pickers';

/** On iPhones a canvas can't have more than 16 megapixels. */
const MOST_PIXELS = 12_000_000;
/** JPEG quality: most photos take less than 1 MB, and small print stays legible. */
const QUALITY = 0.3;

const drawOn = (canvas: HTMLCanvasElement, image: HTMLImageElement, pixels: number) => {
  const { naturalWidth: width, naturalHeight: height } = image;
  const scale = Math.min(1, Math.sqrt(pixels / (width * height)));
  canvas.width = Math.floor(width * scale);
  canvas.height = Math.floor(height * scale);
  const context = canvas.getContext('2d');
  if (!context) return null;
  // JPEG has no transparency: transparent areas would become black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  return new Promise<Blob | null>((resolve) => {
    canvas.toBlob(resolve, 'image/jpeg', QUALITY);
  });
};

/** Returns the file unchanged if the browser can't decode it. */
const drawSmaller = async (file: File, limit: number): Promise<File> => {
  const image = new Image();
  image.src = URL.createObjectURL(file);
  try {
    await image.decode();
    const canvas = document.createElement('canvas');
    for (let pixels = MOST_PIXELS; ; pixels /= 2) {
      const copy = await drawOn(canvas, image, pixels);
      if (!copy) return file;
      if (copy.size <= limit)
        return new File([copy], `${file.name.replace(/\.\w+$/, '')}.jpg`, { type: copy.type });
    }
  } catch {
    return file;
  } finally {
    URL.revokeObjectURL(image.src);
  }
};

/** Never settles if the user cancels in an older browser, which has no `cancel` event. */
const chooseFile = (): Promise<File | undefined> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.hidden = true;
    const finish = () => {
      input.remove();
      resolve(input.files?.[0]);
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    document.body.append(input);
    input.click();
  });

export const pickImage = async ({
  limit = Number.POSITIVE_INFINITY,
  onCopy,
}: PickOptions): Promise<PickedDocument | null> => {
  let file = await chooseFile();
  if (!file) return null;
  if (file.size > limit) {
    onCopy();
    file = await drawSmaller(file, limit);
  }
  const { name, type, size } = file;
  return { name, uri: URL.createObjectURL(file), type, size };
};
