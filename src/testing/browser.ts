/** Browser APIs that jsdom lacks. Tests without a DOM need none of them. */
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
