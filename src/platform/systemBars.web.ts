import type { BarSettings } from './systemBars';

export type { BarSettings, BarStyle } from './systemBars';

/** Phone browsers colour their own bar after the page's theme colour. */
export const setStatusBar = ({ color }: BarSettings): void => {
  if (!color) return;
  let meta = document.querySelector<HTMLMetaElement>('meta[name="theme-color"]');
  if (!meta) {
    meta = document.createElement('meta');
    meta.name = 'theme-color';
    document.head.append(meta);
  }
  meta.content = color;
};

/** The bars belong to the browser. */
export const setNavigationBar = (_settings: BarSettings): void => {};
