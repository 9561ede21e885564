import type { PropsWithChildren } from 'react';
import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import common from '#/locales/fa/common';
import trade from '#/locales/fa/trade';
import { OrderStatus } from '../sandbox/state';
import { exchange, startApp } from './app';

/** Only records: screens that are really frozen could keep the check from ever ending. */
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
      return { remove: () => mockLinkListeners.delete(listener) };
    },
  },
}));

// A phone that never falls idle.
Object.assign(globalThis, { requestIdleCallback: () => 0, cancelIdleCallback: () => {} });

test('a tab that is left is not frozen, its sheet leaves and returns with it, and Cancel is sent', async () => {
  const { screen, press, type, button, signIn } = await startApp();
  const { act, waitFor } = require('@testing-library/react-native/pure');
  const lastOrder = () => [...exchange.state.orders.values()].at(-1);
  const isDrawn = (text: string) =>
    screen.queryByText(text, { includeHiddenElements: true }) !== null;
  const followLinkToWallet = () =>
    act(async () => {
      const url = 'https://exchange.example/deposit-success';
      for (const hear of mockLinkListeners) hear({ url });
    });

  await signIn('09120000002');
  await press(screen.findByTestId('tab-TRADE'));
  await type(screen.findByTestId('order-price'), '700000');
  await type(screen.findByTestId('order-amount'), '10');
  await press(screen.findByTestId('submit-BUY'));
  await screen.findByText(trade.buyConfirm);
  expect(new Set(mockFrozen.mock.calls.flat())).toEqual(new Set([false]));

  await followLinkToWallet();
  await waitFor(() => expect(isDrawn(trade.buyConfirm)).toBe(false));

  await press(screen.findByTestId('tab-TRADE'));
  await screen.findByText(trade.buyConfirm);
  await press(button(common.buttons.confirm));
  await screen.findByText(common.messages.orderSubmitted);
  expect(lastOrder()).toMatchObject({ side: 'buy', status: OrderStatus.OPEN });

  await screen.findByText('700,000');
  await press(button(common.buttons.cancel));
  await waitFor(() => expect(lastOrder()).toMatchObject({ status: OrderStatus.CANCELED }));

  // Who returns by a market page's Sell button is not asked to sell at the price of their purchase.
  await press(screen.findByTestId('submit-BUY'));
  await screen.findByText(trade.buyConfirm);
  await followLinkToWallet();
  const { navigationRef } = require('#/data/ui/navigationRef');
  await act(async () => navigationRef.navigate('MARKET', { pairId: TETHER_RIAL_PAIR_ID }));
  await press(button(common.sell));
  await screen.findByTestId('submit-SELL', { includeHiddenElements: true });
  await waitFor(() => expect(isDrawn(trade.sellConfirm)).toBe(false));
});
