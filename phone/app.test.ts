import { Platform } from 'react-native';
import common from '#/locales/fa/common';
import security from '#/locales/fa/security';
import trade from '#/locales/fa/trade';
import { exchange, startApp } from './app';

/** Id of the tether/rial market. */
const USDT_IRR = 11;

test('the app starts, follows the market, takes an order, locks itself and signs out', async () => {
  const app = await startApp();
  const { screen, press, type, button } = app;

  await app.signIn('09120000002');
  await press(screen.findByTestId('tab-TRADE'));
  await screen.findByTestId('order-price');
  exchange.market.setPrice(USDT_IRR, 2_000_000);
  // The order book is one accessibility element, so its rows count as hidden.
  await screen.findAllByText(/^(1,9\d\d|2,0\d\d),\d{3}$/, { includeHiddenElements: true });

  // On iPhones, only this button closes the number pad.
  const { inputAccessoryViewButtonLabel } = (await screen.findByTestId('order-price')).props;
  expect(inputAccessoryViewButtonLabel).toBe(common.buttons.done);
  await type(screen.findByTestId('order-price'), '700000');
  await type(screen.findByTestId('order-amount'), '10');
  await press(screen.findByTestId('submit-BUY'));
  await screen.findByText(trade.buyConfirm);
  await press(button(common.buttons.confirm));
  await screen.findByText(common.messages.orderSubmitted);
  expect([...exchange.state.orders.values()].at(-1)).toMatchObject({ side: 'buy', status: 1 });

  // On iPhones an order's page is modal and covers sheets that have no layer of their own.
  const oneOf = async (name: string, place: number) => {
    const buttons = await screen.findAllByRole('button', { name });
    return buttons.at(place) as (typeof buttons)[number];
  };
  await press(screen.findByText('700,000'));
  await screen.findByText(trade.headerTable.orderSide);
  await press(oneOf('راهنما', -1));
  const layers = new Set<string>();
  let part = (await screen.findByText(common.help.support)).parent;
  for (; part; part = part.parent) layers.add(part.type);
  expect(layers.has('RNSFullWindowOverlay')).toBe(Platform.OS === 'ios');
  // The snackbar, which is rendered after the sheet, may still be there with its own close button.
  await press(oneOf('بستن', 0));
  await press(oneOf('بازگشت', -1));

  await press(screen.findByTestId('tab-PROFILE'));
  await press(button('امنیت'));
  await press(screen.findByRole('switch', { name: security.pinCode }));
  await app.enterPin('1357');
  await screen.findByText(security.secondTime);
  await app.enterPin('1357');
  await screen.findByText(security.success);

  const locked = await startApp();
  await locked.button('1');
  expect(locked.screen.queryByTestId('tab-HOME')).toBeNull();
  await locked.enterPin('1357');

  await locked.press(locked.screen.findByTestId('tab-PROFILE'));
  await locked.press(locked.button(common.profileTitle.logout));
  await locked.screen.findByText(common.messages.logout);
  // If hidden tabs requested the account, their error would follow this message.
  const { waitFor } = require('@testing-library/react-native/pure');
  await waitFor(() => expect(locked.screen.queryByText(common.messages.logout)).toBeNull());
  expect(locked.screen.queryByTestId('snackbar')).toBeNull();

  // A sign-out leaves the saved password for the next sign-in.
  const { CredentialManager } = require('#/platform/credentials');
  expect(await CredentialManager.getSavedPassword()).toMatchObject({ username: '09120000002' });
});

test('prices are refreshed again after the app was left and opened while its script still ran', async () => {
  const app = await startApp();
  await app.screen.findByTestId('tab-HOME');
  const { focusManager } = require('@tanstack/react-query');
  const { calls, results } = require('react-native').AppState.addEventListener.mock;
  const report = (state: string) => {
    for (const [index, [, listener]] of calls.entries()) {
      if (!results[index].value.remove.mock.calls.length) listener(state);
    }
  };
  report('background');
  await require('@testing-library/react-native/pure').cleanup();
  // The phone reports the return before the components are mounted.
  report('active');
  const { screen } = await app.reopen();
  await screen.findByTestId('tab-HOME');
  expect(focusManager.isFocused()).toBe(true);
});
