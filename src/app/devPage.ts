import type { ComponentType } from 'react';

/** Phones show no page for developers. */
export const DevPage: ComponentType | undefined = undefined;
