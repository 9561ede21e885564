/*
 * Checks that the cookie of the web pages is removed after a user leaves, either by a script in a
 * removal page or by `setCookie` of the host. Web views are replaced by entries in `mockPages`,
 * whose events the tests fire by hand, and time moves only through `pass`. `WebSession.isLeft()`
 * tells whether a removal is still due. Each test starts with a session that was just left.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { JSDOM } from 'jsdom';
import { Provider } from 'react-redux';
import { ChartWebview } from '#/components/MarketChart/ChartWebview';
import { CHART_URL, CLUB_URL, WEB_VIEW_BASE_URL } from '#/constants/env';
import { SvWebview } from '#/kit/SvWebview';
import { WebAppView } from '#/layouts/WebAppView';
import { markWebSession, WebSessionGuard } from '#/layouts/WebSessionGuard';
import { TwoFaStatus } from '#/models/twoFaStatus';
import { host } from '#/platform/host';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { WebSession } from '#/state/webSession';

/** Props of the mounted web views, by URL. */
const mockPages = new Map<
  string,
  Record<'onError' | 'onLoadEnd' | 'onMessage', (event: object) => void> & {
    injectedJavaScriptBeforeContentLoaded: string;
    incognito: boolean;
  }
>();
jest.mock('react-native-webview', () => ({
  WebView: (props: { source: { uri: string } }) => {
    // Without a dependency list the effect runs after each render, so the map holds the latest
    // props; the cleanup drops the entry when the view unmounts.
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
/** Runs the script that deletes the cookie in the loaded page, which may be the wrong one. */
const arriveAt = (url: string, page = mockPages.get(REMOVAL)) =>
  act(async () => {
    // The URL gives the document its origin and location, which the script can examine, and
    // `outside-only` permits `window.eval` without running scripts of the page itself.
    const { window } = new JSDOM('', { url, runScripts: 'outside-only' });
    window.ReactNativeWebView = {
      postMessage: (data: string) => page?.onMessage({ nativeEvent: { data, url } }),
    };
    window.eval(page?.injectedJavaScriptBeforeContentLoaded ?? '');
  });

beforeEach(async () => {
  jest.useFakeTimers();
  // An installed app that is older than its script lacks `setCookie`; iPhones have no `host`.
  if (host) Object.assign(host, { setCookie: undefined });
  markWebSession();
  await render(<WebSessionGuard />);
  await pass(60);
  // A marked session alone mounts no page, even after a minute; the removal starts with leaving.
  expect(pages()).toEqual([]);
  await act(async () => WebSession.leave());
  await pass(0);
});

test('after signing out the cookie of the web pages is taken away, however long there is no line', async () => {
  for (let times = 0; times < 3; times++) {
    expect(pages()).toEqual([REMOVAL]);
    await act(async () => {
      const page = mockPages.get(REMOVAL);
      // The events that Android sends when a page fails to load.
      page?.onLoadEnd?.({ nativeEvent: {} });
      page?.onError({ nativeEvent: {} });
      page?.onLoadEnd?.({ nativeEvent: {} });
    });
    expect(pages()).toEqual([]);
    // The failed page reported the end of its load twice, so that event must not pass for a
    // removal. Ten seconds later the page is mounted again, as the next round expects.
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

test('Android takes it away without a page, and so without a line', async () => {
  if (host) host.setCookie = async () => {};
  // The session left in `beforeEach` ended while `setCookie` was lacking, so a new one has to
  // begin and end with it in place.
  await act(async () => WebSession.begin());
  await act(async () => WebSession.leave());
  expect(pages()).toEqual(host ? [] : [REMOVAL]);
  expect(WebSession.isLeft()).toBe(!host);
});

/** Signs in the next user, and opens a page for signed-in users and two public ones. */
const openPages = async () => {
  store.dispatch(UserSlice.setUserToken({ token: 'next', refreshToken: '' }));
  store.dispatch(UserSlice.setTwoFaStatus(new TwoFaStatus({}).getInterface()));
  // This tree is added to the guard from `beforeEach`, which stays mounted and goes on with the
  // removal.
  await render(
    <Provider store={store}>
      <NavigationContainer>
        <WebAppView page="STAKING" />
        <SvWebview url={CLUB_URL} />
        <ChartWebview url={CHART_URL} />
      </NavigationContainer>
    </Provider>,
  );
};
const pagesApart = () => [...mockPages.values()].filter(({ incognito }) => incognito);

test('no other page finds the cookie of who has left', async () => {
  await openPages();
  await pass(2);
  expect(pages()).toEqual([REMOVAL]);
  // Kept because the map loses the entry when the page unmounts, and its handler is needed later
  // for the late message.
  const removal = mockPages.get(REMOVAL);
  await arriveAt(REMOVAL);
  expect(pages()).toHaveLength(3);
  expect(pagesApart()).toEqual([]);

  // A late message from that removal must not mark the next user's cookie as deleted.
  await arriveAt(REMOVAL, removal);
  // The late message arrived while nobody had left, so harm done by it would show only now, at the
  // next sign-out.
  await act(async () => WebSession.leave());
  expect(WebSession.isLeft()).toBe(true);
});

test('on a line that hangs pages open without that cookie, and it is still taken away', async () => {
  await openPages();
  // After two seconds the pages were still held back for the removal, as the test above shows; by
  // four they no longer wait and open as incognito views instead, while the removal page stays.
  await pass(4);
  expect(pages()).toContain(REMOVAL);
  expect(pagesApart()).toHaveLength(3);
  expect(WebSession.isLeft()).toBe(true);
});
