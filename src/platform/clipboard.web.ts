/** Fallback for pages without a secure origin, where `navigator.clipboard` is undefined. */
const copyBySelection = (text: string): void => {
  const field = document.createElement('textarea');
  field.value = text;
  // A fixed field doesn't make the page scroll, and a transparent one can still be selected,
  // unlike one with `display: none`.
  field.style.position = 'fixed';
  field.style.opacity = '0';
  document.body.append(field);
  field.select();
  // Copies the selection and reports a refusal by returning false, so the field is removed before
  // the error is thrown.
  const copied = document.execCommand('copy');
  field.remove();
  if (!copied) throw new Error('The browser did not let the page copy');
};

export const setClipboardText = async (text: string): Promise<void> => {
  if (navigator.clipboard) await navigator.clipboard.writeText(text);
  else copyBySelection(text);
};

export const getClipboardText = async (): Promise<string> => {
  // Some browsers have a clipboard object that can only write.
  if (!navigator.clipboard?.readText) throw new Error('The browser does not let pages paste');
  return navigator.clipboard.readText();
};
