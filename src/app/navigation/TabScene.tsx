import type { PropsWithChildren } from 'react';

/** Phones freeze and hide the tabs that are out of view by themselves. */
export const TabScene = ({ children }: PropsWithChildren) => children;
