import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** `name` must be the name of the component that the native project starts. */
export const registerRoot = (name: string, Root: ComponentType): void => {
  AppRegistry.registerComponent(name, () => Root);
};
