import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';

/** Content that is there only while its screen is in front. */
export const ScreenFocus = ({ children }: { children?: ReactNode }) =>
  useIsFocused() ? children : null;
