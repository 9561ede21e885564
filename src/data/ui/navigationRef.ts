import { createNavigationContainerRef, type NavigationState } from '@react-navigation/native';
import type { RootStackParamList } from '#/constants/routes';

export const navigationRef = createNavigationContainerRef<RootStackParamList>();

export const NavigationFunctions = {
  getCurrentRoute: () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined),
  reset: (state: Parameters<typeof navigationRef.reset>[0] | NavigationState): void =>
    navigationRef.reset(state),
};
