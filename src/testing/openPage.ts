// biome-ignore lint/plugin: only tests use this file
import { ROUTES } from '#/app/navigation/routes';
import type { RootRoute } from '#/constants/routes';
import { openScreens } from './openScreens';

const SCREENS = Object.fromEntries(ROUTES.map(({ name, component }) => [name, component]));

/** Opens a page of the app, from which all others can be opened. */
export const openPage = (route: RootRoute, params?: object) => {
  const { initialParams } = ROUTES.find(({ name }) => name === route) ?? {};
  return openScreens({ [route]: null, ...SCREENS }, { ...initialParams, ...params });
};
