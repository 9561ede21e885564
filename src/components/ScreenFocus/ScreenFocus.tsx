import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';

/** Renders its children only while the screen is focused. */
export const ScreenFocus = ({ children }: { children?: ReactNode }) =>
  useIsFocused() ? children : null;
