import { navigationRef } from '#/data/ui/navigationRef';
import { inject } from '#/utils/injected';
import { ROUTES } from './routes';

const MODALS = new Set<string>(
  ROUTES.filter(({ options }) => options?.presentation).map(({ name }) => name),
);

/**
 * Whether one of the routes is a modal page. On iPhones it covers the rest of the app, and so do
 * the pages that are opened from it.
 */
export const hasModal = (routes: readonly { name: string }[]): boolean =>
  routes.some(({ name }) => MODALS.has(name));

inject({
  isUnderModal: () =>
    hasModal((navigationRef.isReady() && navigationRef.getRootState()?.routes) || []),
});
