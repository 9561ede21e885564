/** What the tests' browser lacks; tests without a browser need none of it. */
const missing = {
  matchMedia: (media: string) => ({
    media,
    matches: false,
    addEventListener: () => undefined,
    removeEventListener: () => undefined,
  }),
  ResizeObserver: class {
    observe() {}
    unobserve() {}
    disconnect() {}
  },
};

if (typeof window !== 'undefined') {
  for (const [name, value] of Object.entries(missing)) {
    if (!(name in window)) Object.assign(window, { [name]: value });
  }
}

export {};
