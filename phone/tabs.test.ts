/*
 * Plays one long session of a signed-in user and checks which confirmation sheets survive when a
 * link or a navigation leads away from their page and back. The steps build on each other: the
 * order that is confirmed early is the one that is cancelled later, so they cannot be reordered.
 * What the screen shows is checked through its texts, while the fate of the order is read from the
 * state of the sandbox exchange.
 */
import type { PropsWithChildren } from 'react';
import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import common from '#/locales/fa/common';
import isolated from '#/locales/fa/isolatedMargin';
import orders from '#/locales/fa/orders';
import trade from '#/locales/fa/trade';
import { OrderStatus } from '../sandbox/state';
import { exchange, startApp } from './app';

const TO_WALLET = 'deposit-success';
const BITCOIN_RIAL_PAIR_ID = 2;

/** Only records the calls: with frozen screens the test might never end. */
const mockFrozen = jest.fn();
jest.mock('react-freeze', () => ({
  Freeze: ({ freeze, children }: PropsWithChildren<{ freeze: boolean }>) => {
    mockFrozen(freeze);
    return children;
  },
}));

const mockLinkListeners = new Set<(link: { url: string }) => void>();
jest.mock('react-native/Libraries/Linking/Linking', () => ({
  __esModule: true,
  default: {
    getInitialURL: async () => null,
    addEventListener: (_event: string, listener: () => void) => {
      mockLinkListeners.add(listener);
      // Removal takes the listener out of the set, so `followLink` reaches only those that are
      // subscribed at that moment.
      return { remove: () => mockLinkListeners.delete(listener) };
    },
  },
}));

// Idle callbacks never run, as on a busy phone.
Object.assign(globalThis, { requestIdleCallback: () => 0, cancelIdleCallback: () => {} });

test('a tab that is left is not frozen, its sheet returns only to its own page, and Cancel is sent', async () => {
  const { screen, press, type, button, signIn } = await startApp();
  const { act, waitFor } = require('@testing-library/react-native/pure');
  const { navigationRef } = require('#/data/ui/navigationRef');
  const navigate = (name: string, params: object) =>
    act(async () => navigationRef.navigate(name, params));
  const followLink = (path: string) =>
    act(async () => {
      for (const hear of mockLinkListeners) hear({ url: `https://exchange.example/${path}` });
    });
  // Hidden elements count too, so a sheet that is merely covered by another page or tab still
  // fails this check; its text has to leave the tree.
  const expectGone = (text: string) =>
    waitFor(() =>
      expect(screen.queryAllByText(text, { includeHiddenElements: true }).length).toBe(0),
    );
  const lastOrder = () => [...exchange.state.orders.values()].at(-1);

  await signIn('09120000002');
  await press(screen.findByTestId('tab-TRADE'));
  await type(screen.findByTestId('order-price'), '700000');
  await type(screen.findByTestId('order-amount'), '10');
  await press(screen.findByTestId('submit-BUY'));
  await screen.findByText(trade.buyConfirm);
  // Each call passes one value, so the flattened calls are the values themselves. Equality with a
  // set of just `false` demands that `Freeze` was rendered at least once and was not asked to
  // freeze so far.
  expect(new Set(mockFrozen.mock.calls.flat())).toEqual(new Set([false]));

  await followLink(TO_WALLET);
  await expectGone(trade.buyConfirm);

  await press(screen.findByTestId('tab-TRADE'));
  // The sheet was gone while the wallet was open, yet it returns with its tab, and the order can
  // still be confirmed from it.
  await screen.findByText(trade.buyConfirm);
  await press(button(common.buttons.confirm));
  await screen.findByText(common.messages.orderSubmitted);
  expect(lastOrder()).toMatchObject({ side: 'buy', status: OrderStatus.OPEN });

  // The Sell button of a market page must not bring back the confirmation of the purchase.
  await press(screen.findByTestId('submit-BUY'));
  await screen.findByText(trade.buyConfirm);
  await followLink(TO_WALLET);
  await navigate('MARKET', { pairId: TETHER_RIAL_PAIR_ID });
  await press(button(common.sell));
  // `expectGone` passes at once if the text is absent, so the sell form has to be there first;
  // otherwise the check could succeed before the page has changed. The form is accepted even when
  // hidden, so a sheet on top of it would not stop the test here.
  await screen.findByTestId('submit-SELL', { includeHiddenElements: true });
  await expectGone(trade.sellConfirm);

  // The sheet that cancels all orders of a market closes when a link opens another market.
  await press(button(orders.cancelAllOrders.t));
  await screen.findByText(orders.cancelAllOrders.cta[2]);
  await followLink(`app/markets/${BITCOIN_RIAL_PAIR_ID}`);
  await expectGone(orders.cancelAllOrders.cta[2]);
  await followLink(`app/markets/${TETHER_RIAL_PAIR_ID}`);

  // The price typed as 700000 is shown as 700,000. Waiting for it makes sure that the order is
  // listed again before Cancel is looked for.
  await screen.findByText('700,000');
  await press(button(common.buttons.cancel));
  await waitFor(() => expect(lastOrder()).toMatchObject({ status: OrderStatus.CANCELED }));

  // A confirmation is hidden while another product is open, and closed when the market changes.
  const openIsolated = (pairId: number) =>
    navigate('MAIN_TAB', {
      screen: 'TRADE',
      params: { screen: 'TRADE_ISOLATED_MARGIN', params: { pairId } },
    });
  await openIsolated(BITCOIN_RIAL_PAIR_ID);
  // The disclaimer comes up on this first visit and has to be accepted before the form can be
  // used; the later visits go straight to the page.
  await screen.findByText(common.disclaimer.title);
  await press(screen.findByRole('checkbox'));
  await press(button(common.disclaimer.confirm));
  await expectGone(common.disclaimer.title);
  // Reports a width to the top tabs, as on a phone; only then do they keep hidden pages mounted.
  await act(async () => {
    for (const pager of screen.container.queryAll(({ type }) => type.includes('ViewPager'))) {
      // The handler sits on some ancestor of the pager, so this climbs to the nearest one that has
      // `onLayout`; if there is none, the optional call does nothing.
      let frame = pager.parent;
      while (frame && !frame.props.onLayout) frame = frame.parent;
      frame?.props.onLayout({ nativeEvent: { layout: { width: 390, height: 844 } } });
    }
  });
  await type(screen.findByTestId('position-guarantee'), '10000000');
  await press(screen.findByTestId('position-submit'));
  await screen.findByText(isolated.orderConfirm);

  await followLink(`app/markets/${TETHER_RIAL_PAIR_ID}`);
  await expectGone(isolated.orderConfirm);
  // This is the pair for which the confirmation was opened, so it comes back. The next navigation
  // changes the pair on the same page, and that must close it.
  await openIsolated(BITCOIN_RIAL_PAIR_ID);
  await screen.findByText(isolated.orderConfirm);

  await openIsolated(TETHER_RIAL_PAIR_ID);
  await expectGone(isolated.orderConfirm);
});
