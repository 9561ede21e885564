import { AppState } from 'react-native';

/** Whether the user can see the app. On iPhones also false under the system's own panels. */
export const isInFront = (): boolean =>
  AppState.currentState !== 'background' && AppState.currentState !== 'inactive';
