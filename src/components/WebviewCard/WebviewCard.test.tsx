/*
 * Checks the way from a page message to a native screen, using the real card and a real navigator.
 * Only the web view is replaced: its mock keeps the props it receives, and the test calls the
 * message handler as the page would.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from 'react';
import { WEB_VIEW_BASE_URL } from '#/constants/env';
import type { WebViewProps } from '#/platform/webView';
import { renderInApp } from '#/testing/renderInApp';
import { WebviewCard } from './WebviewCard';

/**
 * Overwritten at each render of the mock, so the test calls the newest handler.
 */
let page: WebViewProps;
jest.mock('#/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    page = props;
    return null;
  },
}));

const Stack = createNativeStackNavigator();
const Site = () => <WebviewCard url="markets" />;
const Market = () => null;

test('a page of the site opens the market that it names', async () => {
  // Gives the test access to the current route from outside the component tree.
  const navigation = createNavigationContainerRef();
  const app = await renderInApp(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="SITE" component={Site} />
        <Stack.Screen name="MARKET" component={Market} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The origin must match the base URL, or the message would be ignored. Waiting inside act lets
  // the navigation update finish before the route is read.
  await act(async () =>
    page.onMessage?.('{"route":"market","id":7}', new URL(WEB_VIEW_BASE_URL).origin),
  );
  // The numeric id of the message arrives as pairId: 7 in, 7 out.
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'MARKET', params: { pairId: 7 } });
  await app.remove();
});
