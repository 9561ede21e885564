import type { PropsWithChildren } from 'react';

/** Browsers look after their keyboard themselves. */
export const KeyboardProvider = ({
  children,
}: PropsWithChildren<{ statusBarTranslucent?: boolean; navigationBarTranslucent?: boolean }>) =>
  children;
