import type { PropsWithChildren } from 'react';

/** Browsers adjust the page to the on-screen keyboard themselves. */
export const KeyboardProvider = ({
  children,
}: PropsWithChildren<{ statusBarTranslucent?: boolean; navigationBarTranslucent?: boolean }>) =>
  children;
