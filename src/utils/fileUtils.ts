export const isImageFile = (file: { name: string }): boolean =>
  /\.(jpe?g|png|gif)$/i.test(file.name);

export const FileUtils = { isImageFile };
