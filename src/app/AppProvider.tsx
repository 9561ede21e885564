import { QueryClientProvider } from '@tanstack/react-query';
import { type PropsWithChildren, useMemo } from 'react';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { PaperProvider } from 'react-native-paper';
import { SvIcon } from '#/kit/SvIcon';
import { SheetProvider } from '#/kit/sheet/SheetHost';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { queryClient } from '#/state/queryClient';
import { CombinedDarkTheme, CombinedDefaultTheme } from '#/theme/appTheme';
import { NavigationProvider } from './providers/NavigationProvider';

const paperSettings = { icon: SvIcon as never };

export const AppProvider = ({ children }: PropsWithChildren) => {
  const appLang = useAppSelector(PrefsSelectors.appLangSelector);
  const appTheme = useAppSelector(PrefsSelectors.appThemeSelector);
  const useEnNumber = useAppSelector(PrefsSelectors.useEnNumberSelector);
  const theme = useMemo(
    () => (appTheme === 'DARK' ? CombinedDarkTheme : CombinedDefaultTheme)(appLang, useEnNumber),
    [appLang, appTheme, useEnNumber],
  );

  return (
    <QueryClientProvider client={queryClient}>
      <PaperProvider theme={theme} settings={paperSettings}>
        <KeyboardProvider statusBarTranslucent navigationBarTranslucent>
          <SheetProvider>
            <NavigationProvider theme={theme}>{children}</NavigationProvider>
          </SheetProvider>
        </KeyboardProvider>
      </PaperProvider>
    </QueryClientProvider>
  );
};
