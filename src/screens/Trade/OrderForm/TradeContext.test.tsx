/*
 * Runs the trade context with its real providers and store, and replaces only the service calls,
 * the snackbar and the clock. `Reader` exposes the context to the tests, and `openForm` wraps it
 * in helpers that draw, type and submit as a screen would. The store is shared by the tests and
 * isn't reset between them, so what one dispatches is still there for the next. Each test closes
 * its form, which also empties the query cache.
 */
import { NavigationContext } from '@react-navigation/native';
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { AccountType } from '#/constants/enums';
import { ON_ORDER_BOOK_PRESS_EVENT_NAME } from '#/constants/identifiers';
import { useEventEmitter } from '#/data/ui/eventEmitter';
import { Pair } from '#/models/pair';
import { CoreChapar } from '#/services/core/coreChapar';
import { MarginChapar } from '#/services/margin/marginChapar';
import { UserChapar } from '#/services/user/userChapar';
import { WalletChapar } from '#/services/wallet/walletChapar';
import { AccountSlice } from '#/state/account';
import { DictionarySlice } from '#/state/dictionary';
import { QueryProvider, queryClient } from '#/state/queryClient';
import { store } from '#/state/store';
import { pairRecord } from '#/testing/dictionary';
import { AppUtils } from '#/utils/appUtils';
import { TradeContextProvider, useTradeContext } from './TradeContext';
import { TradeFormProvider } from './TradeFormProvider';

// Both modules are replaced by empty objects, so anything that a test renders from them would be
// undefined.
jest.mock('@gorhom/bottom-sheet', () => ({}));
jest.mock('react-native-safe-area-context', () => ({}));

// Tells React that updates here are wrapped in `act`; without it React logs warnings.
(globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean }).IS_REACT_ACT_ENVIRONMENT = true;

const RIAL = { currencyId: 2, precision: 0, symbol: { en: 'irr', fa: 'ریال' } };
/**
 * The base currency has 4 decimals, which decides how derived amounts are cut in the tests below.
 */
const pairOf = (pairId: number, baseId: number, quoteCurrency = RIAL) =>
  new Pair(
    pairRecord({
      pairId,
      baseCurrency: { currencyId: baseId, precision: 4, symbol: { en: 'a', fa: 'الف' } },
      quoteCurrency,
    }),
  );
/**
 * The mocked market price depends on the pair id: 2450 for id 1 and 0 for the others.
 */
const COIN = pairOf(1, 10);
const OTHER_COIN = pairOf(5, 50);
/** The price has no decimals, but amounts in tether have two. */
const BITCOIN = pairOf(6, 1, {
  currencyId: 9,
  precision: 0,
  symbol: { en: 'usdt', fa: 'تتر' },
});

/**
 * The screen always counts as focused, and `addListener` returns an empty function because its
 * callers expect one for unsubscribing.
 */
const navigation = { isFocused: () => true, addListener: () => () => {} };

/**
 * Refilled on each render of `Reader`. Read `last.form` anew after each `act`, because an object
 * kept from before belongs to an earlier render.
 */
const last = {} as {
  form: ReturnType<typeof useTradeContext>;
  emitter: ReturnType<typeof useEventEmitter>;
};
const Reader = () => {
  last.form = useTradeContext();
  last.emitter = useEventEmitter();
  return null;
};
/**
 * Sends the event of the main account, as a press on a price in the order book does.
 */
const press = (price: number) =>
  act(async () => last.emitter.emit(ON_ORDER_BOOK_PRESS_EVENT_NAME(AccountType.MAIN), price));

type Options = {
  pair?: Pair;
  type?: 'LIMIT' | 'MARKET';
  side?: 'BUY' | 'SELL';
  accountType?: AccountType;
  isCreditEnable?: boolean;
};

/**
 * Each `draw` renders into the same root, so the form keeps its state when type, side or pair
 * change. That is what the tests on switching rely on.
 */
const openForm = () => {
  const root = createRoot(document.createElement('div'));
  // A real timer: the mocked `Date.now` doesn't affect it.
  const settle = () => new Promise((resolve) => setTimeout(resolve, 20));
  return {
    // Options that are left out aren't remembered from the draw before: pair and type return to
    // `COIN` and `LIMIT`, and the others to the defaults of the provider.
    draw: async ({ pair = COIN, type = 'LIMIT', ...account }: Options = {}) => {
      await act(async () => {
        root.render(
          <Provider store={store}>
            <QueryProvider>
              <NavigationContext.Provider value={navigation as never}>
                <TradeFormProvider>
                  <TradeContextProvider pair={pair} type={type} {...account}>
                    <Reader />
                  </TradeContextProvider>
                </TradeFormProvider>
              </NavigationContext.Provider>
            </QueryProvider>
          </Provider>,
        );
        await settle();
      });
      // A second round, for requests and effects that only start after the first has settled.
      await act(settle);
    },
    type: (field: 'price' | 'amount' | 'total', text: string) =>
      act(async () => {
        // Does what the inputs do: sets the field first, then recalculates the others from it.
        last.form.setValue(field, text);
        if (field === 'total') last.form.updateAmount();
        else last.form.updateTotalPrice();
      }),
    // The expectations rely on the order of the fields: price, amount, total.
    values: () => Object.values(last.form.getValues()),
    // Calls `onSubmitOrder` directly, so the validation rules of the inputs don't apply.
    submit: () => act(() => last.form.onSubmitOrder(last.form.getValues())),
    close: async () => {
      await act(async () => root.unmount());
      // Otherwise the next test could get a market price or an account from the cache.
      queryClient.clear();
    },
  };
};

const estimate = jest.spyOn(CoreChapar, 'getMarketPrice');
const submitOrder = jest.spyOn(UserChapar, 'submitOrder');
const snackbar = jest.spyOn(AppUtils, 'showSnackbar').mockReturnValue();

/** Only changes when a test sets it, so that a slow machine can't affect the results. */
let clock = Date.now();
jest.spyOn(Date, 'now').mockImplementation(() => clock);

beforeEach(() => {
  // Clears the recorded calls but not the implementations, so the lines below set those again
  // after a test that replaced them.
  jest.clearAllMocks();
  estimate.mockImplementation(async ({ pairId }) => ({
    success: true,
    data: pairId === 1 ? 2450 : 0,
  }));
  submitOrder.mockResolvedValue({ success: true, data: { order: { orderId: 1 } } });
});

test('price, amount and total follow each other and the pressed price', async () => {
  const form = openForm();
  await form.draw();
  // There is no price to divide by yet, so the total stays and the amount remains empty.
  await form.type('total', '1000');
  expect(form.values()).toEqual(['', '', '1000']);
  // A small price must be written out, as `String` would give '5e-7'. The total typed before is
  // dropped, since there is no amount to go with it.
  await press(0.0000005);
  expect(form.values()).toEqual(['0.0000005', '', '']);
  await press(3);
  await form.type('total', '1000');
  // 1000 / 3 is cut to 4 decimals. The typed total stays 1000, although 3 × 333.3333 is 999.9999.
  expect(form.values()).toEqual(['3', '333.3333', '1000']);
  await form.type('amount', '2');
  expect(form.values()).toEqual(['3', '2', '6']);
  await form.type('price', '');
  expect(form.values()).toEqual(['', '2', '']);
  await form.close();
});

test('a total has the decimals of its currency, not those of the price', async () => {
  // The 2 decimals come from the dictionary, while the pair's own quote currency has a precision
  // of 0. 96420 × 0.0015 is 144.63, which 0 decimals would turn into a whole number.
  store.dispatch(DictionarySlice.setCurrencies({ 9: { currencyId: 9, precision: 2 } as never }));
  const form = openForm();
  await form.draw({ pair: BITCOIN });
  await form.type('price', '96420');
  await form.type('amount', '0.0015');
  expect(form.values()).toEqual(['96420', '0.0015', '144.63']);
  await form.close();
});

test('a market order always has the price of its own market', async () => {
  const form = openForm();
  await form.draw();
  await form.type('price', '3');
  await form.type('amount', '2');
  // The second round checks that the market price returns after a visit to the limit form, and
  // that it is cleared again on the way back.
  for (let round = 0; round < 2; round++) {
    await form.draw({ type: 'MARKET' });
    expect(form.values()).toEqual(['2450', '', '']);
    await press(99);
    expect(form.values()[0]).toBe('2450');
    await form.draw({ type: 'LIMIT' });
    expect(form.values()).toEqual(['', '', '']);
  }
  await form.draw({ type: 'MARKET' });
  await form.draw({ type: 'MARKET', pair: OTHER_COIN });
  // The estimate for this pair is 0, which must not show as a price, and the 2450 of the other
  // pair must be gone.
  expect(form.values()[0]).toBe('');
  await form.close();
});

test('what was to be spent at market price is not what is sold', async () => {
  const form = openForm();
  await form.draw({ type: 'MARKET' });
  // A market buy takes its amount in the quote currency, so 200 means rials here. Kept for a sell
  // it would mean 200 coins, so it is cleared.
  await form.type('amount', '200');
  await form.draw({ type: 'MARKET', side: 'SELL' });
  expect(form.values()).toEqual(['2450', '', '']);
  await form.draw({ side: 'SELL' });
  await form.type('price', '3');
  await form.type('amount', '200');
  await form.draw({ side: 'BUY' });
  // The amount of a limit order is in the base currency on both sides, so it survives the switch:
  // 3 × 200 is 600.
  expect(form.values()).toEqual(['3', '200', '600']);
  await form.close();
});

test('on a slow line the second press counts from the answer', async () => {
  const form = openForm();
  await form.draw();
  await form.type('price', '3');
  await form.type('amount', '200');
  submitOrder.mockImplementation(async () => {
    // The answer takes 5 seconds. Counted from the first press, the wait would be over by the
    // second one; counted from the answer, no time has passed yet, so that press is refused.
    clock += 5000;
    return { success: true, data: { order: { orderId: 1 } } };
  });
  await form.submit();
  await form.submit();
  expect(submitOrder).toHaveBeenCalledTimes(1);
  clock += 5000;
  await form.submit();
  expect(submitOrder).toHaveBeenCalledTimes(2);
  await form.close();
});

test('an order goes out once, and none at market where little is traded', async () => {
  const form = openForm();
  await form.draw({ type: 'MARKET' });
  await form.type('amount', '900000');
  // Nothing is known about the trading volume of the pair yet, so the order is refused with a
  // notice.
  await form.submit();
  expect(submitOrder).not.toHaveBeenCalled();
  expect(snackbar.mock.lastCall?.[0].messageKey).toBe('marketLimitNotice');

  const figures = { open: 0, close: 0, highest: 0, lowest: 0, changePercent: 0, baseVolume: 0 };
  store.dispatch(
    DictionarySlice.setPairsFinancial({ 1: { ...figures, quoteVolume: 2_000_000_000 } }),
  );
  // Both calls start before either has an answer, and only one order may go out. The clock stands
  // still, so the later submit with another price is refused as well.
  await Promise.all([form.submit(), form.submit()]);
  await form.type('price', '2460');
  await form.submit();
  expect(submitOrder.mock.calls).toEqual([
    [
      {
        price: 2450,
        amount: 900_000,
        pairId: 1,
        side: 'BUY',
        type: 'MARKET',
        accountId: 0,
        isCreditEnable: false,
      },
    ],
  ]);
  // The refused submit leaves the form as it was: 2460 × 900000 is 2214000000.
  expect(form.values()).toEqual(['2460', '900000', '2214000000']);
  await form.close();
});

test('a margin order waits for its account, for without one it would be a spot order', async () => {
  const accounts = jest.spyOn(WalletChapar, 'getAccounts');
  const form = openForm();
  // The credit limit is unavailable throughout, which must not stop the order.
  jest.spyOn(MarginChapar, 'getMaxAllowedDebtService').mockResolvedValue({ success: false });
  await form.draw({ accountType: AccountType.CROSS_MARGIN, isCreditEnable: true, side: 'SELL' });
  await form.type('price', '3');
  await form.type('amount', '200');

  // Three answers in turn: a failed request, a success without a margin account, and account 77.
  // The first two send nothing and each has a message of its own. The clock doesn't move in
  // between, so a refused attempt doesn't make the next one wait.
  accounts.mockResolvedValueOnce({ success: false });
  await form.submit();
  expect(snackbar.mock.lastCall?.[0].messageKey).toBe('messages.requestFailed');
  accounts.mockResolvedValueOnce({ success: true, data: { accounts: {} } });
  await form.submit();
  expect(snackbar.mock.lastCall?.[0].messageKey).toBe('wallet.transfer.noMarginAccount');
  expect(submitOrder).not.toHaveBeenCalled();

  const account = { id: 77, accountType: AccountType.CROSS_MARGIN };
  accounts.mockResolvedValueOnce({ success: true, data: { accounts: { 77: account } } } as never);
  await form.submit();
  expect(submitOrder).toHaveBeenCalledWith({
    price: 3,
    amount: 200,
    pairId: 1,
    side: 'SELL',
    type: 'LIMIT',
    accountId: 77,
    isCreditEnable: true,
  });
  await form.close();
  // The shared store would otherwise keep the account data of this test.
  store.dispatch(AccountSlice.setInitial());
});
