/*
 * Renders the real form and the confirmation in a margin account, with the balance and debt
 * services mocked, and reads the displayed figures from the page's text. The test takes one
 * balance through three stages that build on each other: loaded, being refetched for too long, and
 * failed. Figures that are calculated from the balance must disappear before the balance itself
 * does.
 */
import { NavigationContext } from '@react-navigation/native';
import { act } from 'react';
import { AccountType } from '#/constants/enums';
import { GET_FUND_QUERY_KEY } from '#/constants/keys';
import marginFa from '#/locales/fa/margin';
import tradeFa from '#/locales/fa/trade';
import { Pair } from '#/models/pair';
import { TwoFaStatus } from '#/models/twoFaStatus';
import { MarginChapar } from '#/services/margin/marginChapar';
import { WalletChapar } from '#/services/wallet/walletChapar';
import { AccountSlice } from '#/state/account';
import { QueryFunctions } from '#/state/queryClient';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { TETHER_MARKET } from '#/testing/dictionary';
import { renderInApp } from '#/testing/renderInApp';
import { OrderConfirmModal } from './OrderConfirmModal';
import { TradeContextProvider } from './TradeContext';
import { TradeFormOrderFormView } from './TradeFormOrderFormView';
import { TradeFormProvider } from './TradeFormProvider';

/**
 * The screen counts as focused throughout, and `addListener` returns a function because
 * subscribers expect one for unsubscribing.
 */
const navigation = { isFocused: () => true, addListener: () => () => {} };

const { creditBuyAvailable, newCredit } = marginFa.trading;
const LABELS = [`${tradeFa.buyAvailable}IRR`, `${creditBuyAvailable}IRR`, newCredit].join('|');
/**
 * The lookbehind finds the number or `--` that directly follows a label, in the order of the page.
 * Three labels give four figures because a label can occur more than once.
 */
const figures = () =>
  document.body.textContent?.match(new RegExp(`(?<=${LABELS})(--|[\\d,]+)`, 'g'));

test('no credit is calculated from a balance that may be outdated', async () => {
  store.dispatch(UserSlice.setUserToken({ token: 'token', refreshToken: '' }));
  store.dispatch(UserSlice.setTwoFaStatus(new TwoFaStatus({}).getInterface()));
  // Without an account id, the allowed debt isn't requested, even if credit is enabled.
  store.dispatch(AccountSlice.setMarginAccountId(5));
  const debt = jest.spyOn(MarginChapar, 'getMaxAllowedDebtService');
  debt.mockResolvedValue({ success: true, data: { amount: 1000 } });
  const balance = jest.spyOn(WalletChapar, 'getSingleUserFundsDetails');
  balance.mockResolvedValue({ success: true, data: { fund: { available: 100 } } } as never);
  /** What an order does to the balance. */
  const refetchBalance = () =>
    act(async () => {
      // Not awaited: in the second stage the request never settles, so waiting for it would hang
      // the test.
      void QueryFunctions.fetchQuery([GET_FUND_QUERY_KEY, 2, AccountType.CROSS_MARGIN]);
      // The query cache notifies its subscribers in a separate task.
      await new Promise((resolve) => setTimeout(resolve, 20));
    });

  const app = await renderInApp(
    <NavigationContext.Provider value={navigation as never}>
      <TradeFormProvider>
        <TradeContextProvider
          pair={new Pair(TETHER_MARKET)}
          accountType={AccountType.CROSS_MARGIN}
          isCreditEnable
        >
          <TradeFormOrderFormView />
          <OrderConfirmModal open setOpen={() => {}} />
        </TradeContextProvider>
      </TradeFormProvider>
    </NavigationContext.Provider>,
  );
  await refetchBalance();
  // The second figure is the balance plus the allowed debt: 100 + 1000. No amount has been
  // entered, so no new credit is needed.
  expect(figures()).toEqual(['100', '1,100', '0', '0']);

  // This one request stays pending, which imitates a very slow connection.
  balance.mockReturnValueOnce(new Promise(() => {}));
  await refetchBalance();
  // On a good connection the figures stay as they are until the new balance is loaded.
  expect(figures()).toEqual(['100', '1,100', '0', '0']);
  // After this wait the balance may be outdated: it stays visible as 100, but nothing is
  // calculated from it any more.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1_100)));
  expect(figures()).toEqual(['100', '--', '--', '--']);

  balance.mockResolvedValue({ success: false });
  await refetchBalance();
  expect(figures()).toEqual(['--', '--', '--', '--']);
  await app.remove();
});
