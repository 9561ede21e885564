import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { JSDOM } from 'jsdom';
import { CLUB_URL, WEB_VIEW_BASE_URL } from '#/constants/env';
import { SvWebview } from '#/kit/SvWebview';
import { markWebSession, WebSessionGuard } from '#/layouts/WebSessionGuard';
import { WebSession } from '#/state/webSession';

/** The web views that are shown, by their address, as their library would tell of them. */
const mockPages = new Map<
  string,
  Record<'onError' | 'onLoadEnd' | 'onMessage', (event: object) => void> & {
    injectedJavaScriptBeforeContentLoaded: string;
  }
>();
jest.mock('react-native-webview', () => ({
  WebView: (props: { source: { uri: string } }) => {
    require('react').useEffect(() => {
      mockPages.set(props.source.uri, props as never);
      return () => mockPages.delete(props.source.uri);
    });
    return null;
  },
}));

const REMOVAL = `${WEB_VIEW_BASE_URL}/robots.txt`;
const pages = () => [...mockPages.keys()];
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
/** The removal's script runs in the page that came, which may be another one. */
const arriveAt = (url: string) =>
  act(async () => {
    const page = mockPages.get(REMOVAL);
    const { window } = new JSDOM('', { url, runScripts: 'outside-only' });
    window.ReactNativeWebView = {
      postMessage: (data: string) => page?.onMessage({ nativeEvent: { data, url } }),
    };
    window.eval(page?.injectedJavaScriptBeforeContentLoaded ?? '');
  });

beforeEach(async () => {
  jest.useFakeTimers();
  markWebSession();
  await render(<WebSessionGuard />);
  await pass(60);
  expect(pages()).toEqual([]);
  await act(async () => WebSession.leave());
  await pass(0);
});

test('after signing out the cookie of the web pages is taken away, however long there is no line', async () => {
  for (let times = 0; times < 3; times++) {
    expect(pages()).toEqual([REMOVAL]);
    await act(async () => {
      const page = mockPages.get(REMOVAL);
      // Android tells of a failure like this.
      page?.onLoadEnd?.({ nativeEvent: {} });
      page?.onError({ nativeEvent: {} });
      page?.onLoadEnd?.({ nativeEvent: {} });
    });
    expect(pages()).toEqual([]);
    expect(WebSession.isLeft()).toBe(true);
    await pass(10);
  }
  await arriveAt('chrome-error://chromewebdata/');
  expect(WebSession.isLeft()).toBe(true);
  await arriveAt(REMOVAL);
  expect(WebSession.isLeft()).toBe(false);
  await pass(60);
  expect(pages()).toEqual([]);
});

test('no other page finds the cookie of who has left', async () => {
  await render(
    <NavigationContainer>
      <SvWebview url={CLUB_URL} />
    </NavigationContainer>,
  );
  await pass(5);
  expect(pages()).toEqual([REMOVAL]);
  await arriveAt(REMOVAL);
  expect(pages()).toEqual([CLUB_URL]);
});
