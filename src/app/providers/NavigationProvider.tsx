/*
 * Wraps the navigators in one container and attaches the shared ref, through which `useSystemBars`
 * reads the root state and listens for changes, without needing a navigation context of its own.
 */
import { NavigationContainer } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { navigationRef } from '#/data/ui/navigationRef';
import { isRightToLeft } from '#/platform/layoutDirection';
import type { AppTheme } from '#/theme/appTheme';

export const NavigationProvider = ({ theme, children }: PropsWithChildren<{ theme: AppTheme }>) => (
  <NavigationContainer
    ref={navigationRef}
    theme={theme}
    direction={isRightToLeft() ? 'rtl' : 'ltr'}
    navigationInChildEnabled
    documentTitle={{ formatter: () => 'Sorvena' }}
  >
    {children}
  </NavigationContainer>
);
