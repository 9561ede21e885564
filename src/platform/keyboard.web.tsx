import type { PropsWithChildren } from 'react';

/** Browsers scroll the focused field above the on-screen keyboard themselves. */
export const KeyboardProvider = ({
  children,
}: PropsWithChildren<{ statusBarTranslucent?: boolean; navigationBarTranslucent?: boolean }>) =>
  children;
