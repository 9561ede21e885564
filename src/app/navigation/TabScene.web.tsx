import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';

/**
 * In browsers inactive tabs stay behind the selected one. They are hidden, so that they can't be
 * reached with the keyboard.
 */
export const TabScene = ({ children }: PropsWithChildren) => (
  <div
    style={{
      display: 'flex',
      flexDirection: 'column',
      flex: 1,
      minHeight: 0,
      visibility: useIsFocused() ? 'inherit' : 'hidden',
    }}
  >
    {children}
  </div>
);
