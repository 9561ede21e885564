/** Puts a file into the browser's downloads; the address stays good while the page lives. */
export const saveBlob = (content: Blob, name: string): string => {
  const address = URL.createObjectURL(content);
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  link.click();
  return address;
};
