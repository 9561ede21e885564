import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** The native host starts the component that is registered under the app's name. */
export const registerRoot = (name: string, Root: ComponentType): void => {
  AppRegistry.registerComponent(name, () => Root);
};
