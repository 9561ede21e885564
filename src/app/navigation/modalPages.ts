import { navigationRef } from '#/data/ui/navigationRef';
import { handDown } from '#/utils/handedDown';
import { ROUTES } from './routes';

const MODALS = new Set<string>(
  ROUTES.filter(({ options }) => options?.presentation).map(({ name }) => name),
);

/** On iPhones a modal page lies over the rest of the app, and so does each page that opens from it. */
export const hasModal = (routes: readonly { name: string }[]): boolean =>
  routes.some(({ name }) => MODALS.has(name));

handDown({
  isUnderModal: () =>
    hasModal((navigationRef.isReady() && navigationRef.getRootState()?.routes) || []),
});
