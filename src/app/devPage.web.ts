import type { ComponentType } from 'react';

const asksForKit = (): boolean => new URLSearchParams(location.search).has('kit');

/** "/?kit" shows samples of the components. The bundler leaves the page out of production builds. */
export const DevPage: ComponentType | undefined =
  __DEV__ && asksForKit() ? require('#/screens/KitPage/KitPageScreen').KitPageScreen : undefined;
