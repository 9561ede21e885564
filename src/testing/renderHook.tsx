import { act, type PropsWithChildren } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import '#/locales/i18n';
import { QueryProvider, queryClient } from '#/state/queryClient';
import { store } from '#/state/store';

(globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean }).IS_REACT_ACT_ENVIRONMENT = true;

const Providers = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <QueryProvider>{children}</QueryProvider>
  </Provider>
);

const HookReader = ({ read }: { read: () => void }) => {
  read();
  return null;
};

/** The query cache tells of its answers in a task of its own, after they have come. */
const settle = async () => {
  const pause = () => new Promise((resolve) => setTimeout(resolve, 10));
  do await pause();
  while (queryClient.isFetching());
  await pause();
};

/** Runs an accessor as a screen would, with the app's own store and query cache. */
export const renderHook = <T,>(useHook: () => T) => {
  const seen: T[] = [];
  const root = createRoot(document.createElement('div'));
  /** Does something as a user would and waits for what that sets off. */
  const run = async (work: () => unknown) => {
    await act(async () => {
      await work();
    });
    await act(settle);
  };
  return {
    run,
    /** Draws the owner (again). */
    draw: () =>
      run(() =>
        root.render(
          <Providers>
            <HookReader read={() => seen.push(useHook())} />
          </Providers>,
        ),
      ),
    /** What the accessor gave at the last drawing. */
    current: () => seen[seen.length - 1] as T,
    drawings: () => seen.length,
    unmount: async () => {
      await act(async () => root.unmount());
      queryClient.clear();
    },
  };
};
