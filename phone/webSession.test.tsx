import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { markWebSession, WebSessionGuard } from '#/layouts/WebSessionGuard';
import { PrefsSlice } from '#/state/prefs';
import { store } from '#/state/store';
import { WebSession } from '#/state/webSession';

/** The web view that is shown, as its library would tell of it. */
let mockPage: { onError(): void; onLoadEnd(): void } | undefined;
jest.mock('react-native-webview', () => ({
  WebView: (props: NonNullable<typeof mockPage>) => {
    require('react').useEffect(() => {
      mockPage = props;
      return () => {
        mockPage = undefined;
      };
    });
    return null;
  },
}));

test('after signing out the cookie of the web pages is taken away, however long there is no line', async () => {
  jest.useFakeTimers();
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  const signIn = (person: string | null) =>
    act(async () => void store.dispatch(PrefsSlice.setCurrentUser(person)));

  await signIn('anna');
  markWebSession();
  await render(
    <Provider store={store}>
      <WebSessionGuard />
    </Provider>,
  );
  await pass(60);
  expect(mockPage).toBeUndefined();

  WebSession.leave();
  await signIn(null);
  for (let times = 0; times < 3; times++) {
    await pass(10);
    expect(mockPage).toBeDefined();
    await act(async () => {
      mockPage?.onError();
      mockPage?.onLoadEnd();
    });
    expect(mockPage).toBeUndefined();
    expect(WebSession.isLeft()).toBe(true);
  }
  await pass(10);
  await act(async () => mockPage?.onLoadEnd());
  expect(WebSession.isLeft()).toBe(false);
  await pass(60);
  expect(mockPage).toBeUndefined();
});
