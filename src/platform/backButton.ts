import { BackHandler } from 'react-native';

/** The system's back press: true when the callback has dealt with it. */
export const onBackPress = (callback: () => boolean): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', callback);
  return () => subscription.remove();
};
