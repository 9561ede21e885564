import type { ComponentType } from 'react';

/** The page for developers exists only in browsers. */
export const DevPage: ComponentType | undefined = undefined;
