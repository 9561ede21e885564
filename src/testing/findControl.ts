/** The last control on the page with this label, text or test id. Throws if there is none. */
export const findControl = (name: string | RegExp, kinds = '[role], button, input, textarea') => {
  const controls = [...document.querySelectorAll<HTMLElement>(kinds)];
  const isNamed = (text?: string | null) =>
    text && (typeof name === 'string' ? text === name : name.test(text));
  const found = controls.findLast(
    (one) =>
      isNamed(one.getAttribute('aria-label')) ||
      isNamed(one.textContent) ||
      isNamed(one.dataset.testid),
  );
  if (!found) {
    const names = controls.map((one) => one.getAttribute('aria-label') ?? one.textContent);
    throw new Error(`No control is called ${name}. There are: ${names.join(' | ')}`);
  }
  return found;
};
