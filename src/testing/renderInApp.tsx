/*
 * Mounts content in a real DOM page inside the app's providers and returns handles to re-render
 * it, press its controls and remove it. Each handle works inside `act`, so awaiting it lets React
 * apply the resulting updates first. The store and query cache are shared modules, so their
 * contents outlive a page.
 */
import { act, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { SheetProvider } from '#/kit/sheet/SheetPanel';
import '#/locales/i18n';
import { QueryProvider } from '#/state/queryClient';
import { store } from '#/state/store';
import { CombinedDefaultTheme } from '#/theme/appTheme';
import { PaperProvider } from '#/theme/paper';

(globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean }).IS_REACT_ACT_ENVIRONMENT = true;

/**
 * jsdom has no layout to measure, so the provider gets its sizes up front.
 */
const METRICS = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

/** Renders components as the app does: with its theme, store and sheets. */
export const renderInApp = async (first: ReactNode) => {
  // Attached to the body because `findControl` and `see` search the whole document.
  const page = document.body.appendChild(document.createElement('div'));
  const root = createRoot(page);
  // Calling it again updates the same root, so components that stay in place keep their state.
  const show = (content: ReactNode) =>
    act(async () =>
      root.render(
        <Provider store={store}>
          <QueryProvider>
            <PaperProvider theme={CombinedDefaultTheme('EN')}>
              <SafeAreaProvider initialMetrics={METRICS}>
                <SheetProvider>{content}</SheetProvider>
              </SafeAreaProvider>
            </PaperProvider>
          </QueryProvider>
        </Provider>,
      ),
    );
  await show(first);
  return {
    page,
    show,
    /** Presses the first control whose accessible name or text is `label`. */
    press: (label: string, times = 1) =>
      act(async () => {
        // On equal texts an outer control wins over those inside it, as it comes first in the
        // document.
        const control = [...page.querySelectorAll<HTMLElement>('[role], button')].find(
          (element) =>
            element.getAttribute('aria-label') === label || element.textContent === label,
        );
        if (!control) throw new Error(`Nothing to press reads "${label}"`);
        // Repeated clicks hit the same element, with no wait between them.
        for (let count = 0; count < times; count += 1) control.click();
      }),
    remove: () =>
      act(async () => {
        root.unmount();
        page.remove();
      }),
  };
};
