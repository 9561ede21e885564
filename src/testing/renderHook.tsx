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

/** The query cache notifies its subscribers in a separate task after the responses arrive. */
const settle = async () => {
  const pause = () => new Promise((resolve) => setTimeout(resolve, 10));
  do await pause();
  while (queryClient.isFetching());
  await pause();
};

/** Runs a hook as a component would, with the app's own store and query cache. */
export const renderHook = <T,>(useHook: () => T) => {
  const seen: T[] = [];
  const root = createRoot(document.createElement('div'));
  /** Performs an action of the user, and waits for the requests and renders that it causes. */
  const run = async (work: () => unknown) => {
    await act(async () => {
      await work();
    });
    await act(settle);
  };
  return {
    run,
    /** Renders or re-renders the component that calls the hook. */
    draw: () =>
      run(() =>
        root.render(
          <Providers>
            <HookReader read={() => seen.push(useHook())} />
          </Providers>,
        ),
      ),
    /** Result of the hook in the latest render. */
    current: () => seen[seen.length - 1] as T,
    drawings: () => seen.length,
    unmount: async () => {
      await act(async () => root.unmount());
      queryClient.clear();
    },
  };
};
