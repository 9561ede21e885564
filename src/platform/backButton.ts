import { BackHandler } from 'react-native';

/** Calls `callback` when the user goes back. It returns true if it has handled the press. */
export const onBackPress = (callback: () => boolean): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', callback);
  return () => subscription.remove();
};
