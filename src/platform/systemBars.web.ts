import type { BarSettings } from './systemBars';

export type { BarSettings, BarStyle } from './systemBars';

/** Browsers on phones use the page's theme colour for their own bar. */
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

/** Browsers don't let pages change the system's navigation bar. */
export const setNavigationBar = (_settings: BarSettings): void => {};
