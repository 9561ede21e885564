/*
 * Shows the text as a system toast; true tells the caller not to show it again.
 */
import { ToastAndroid } from 'react-native';

export const showNativeToast = (text: string): boolean => {
  ToastAndroid.show(text, ToastAndroid.SHORT);
  return true;
};
