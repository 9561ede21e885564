/** Downloads a file. Returns its blob URL, which is valid until the page is closed. */
export const saveBlob = (content: Blob, name: string): string => {
  const address = URL.createObjectURL(content);
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  link.click();
  return address;
};
