import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';

/** Browsers keep the other tabs behind the one in view: nobody should reach them with the keyboard. */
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
