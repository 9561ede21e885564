/** @jest-environment ./src/testing/exchangeEnvironment.ts */
import { focusManager } from '@tanstack/react-query';
import { AccountSlice } from '#/state/account';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { renderHook } from '#/testing/renderHook';
import type { Sandbox } from '../../../../sandbox/server';
import { useOrdersRefresh } from '../../money/userOrders';
import { useOrderbook, useOrderbookPrice } from '../orderbook';
import { useTrades } from '../trades';

const { exchange } = globalThis as unknown as { exchange: Sandbox };
const PAIR = { pairId: 11, baseCurrency: { precision: 2 } };

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

type Hook = Pick<ReturnType<typeof renderHook>, 'run'>;

/**
 * Checks every 20 ms, inside the hook's run so that React applies the updates, and gives up after
 * about 4 seconds. The error contains the source text of the condition, which tells more than a
 * Jest timeout. Tests with several of these waits therefore set a limit of 15 seconds.
 */
const until = async (hook: Hook, isSo: () => boolean) => {
  for (let tries = 0; !isSo(); tries += 1) {
    if (tries > 200) throw new Error(`It did not come to this: ${isSo}`);
    await hook.run(() => pause(20));
  }
};

test('a channel runs while anybody looks, and the line while anybody uses it', async () => {
  const options = { pair: PAIR, pause: false };
  const book = renderHook(() => useOrderbook(options));
  const price = renderHook(() => useOrderbookPrice(PAIR));
  await book.draw();
  await price.draw();
  await until(price, () => price.current().price > 0);
  // Two hooks read the book, but the connection keeps one subscription per channel name, so the
  // server sees a single channel.
  expect(exchange.realtime.channels()).toEqual(['orderbook:11']);

  // The hook's callback closes over this object, so a changed field takes effect at the next draw.
  options.pause = true;
  await book.draw();
  // The price hook is not paused, so its jump past 1.5 times the old price proves that the new
  // book has arrived. Only then does the low price in the paused list mean anything.
  exchange.market.setPrice(11, 2 * price.current().price);
  const before = price.current().price;
  await until(price, () => price.current().price > 1.5 * before);
  const paused = book.current().sellList;
  expect(paused.at(-1)?.price).toBeLessThan(1.5 * before);

  options.pause = false;
  await book.draw();
  await until(book, () => book.current().sellList.at(-1)?.price === price.current().price);
  // The price hook still reads the channel, so it has to go on receiving after the book has left.
  await book.unmount();
  exchange.market.setPrice(11, before);
  await until(price, () => price.current().price < 1.5 * before);
  await price.unmount();
  // Closing the socket takes a moment to reach the server.
  await pause(50);
  expect(exchange.realtime.server.clients.size).toBe(0);
});

test('a cut line is stood in for, and taken up again by itself', async () => {
  // Collects the best ask of each render, so that even a brief return to old prices is noticed. An
  // empty book counts as 0 and would fail the minimum check too.
  const asks: number[] = [];
  const book = renderHook(() => {
    const shown = useOrderbook({ pair: PAIR });
    asks.push(shown.sellList.at(-1)?.price ?? 0);
    return shown;
  });
  const trades = renderHook(() => useTrades({ pairId: PAIR.pairId }));
  const bestAsk = () => book.current().sellList.at(-1)?.price ?? 0;
  await book.draw();
  await trades.draw();
  await until(book, () => exchange.realtime.channels().length === 2 && bestAsk() > 0);
  const price = exchange.market.price(11);
  const last = trades.current().data[0];

  // Polls every 0.3 seconds instead of 30.
  const { setInterval: start } = globalThis;
  // The real function was taken out before this spy; calling setInterval by name in here would
  // call the mock again without end.
  const polling = jest
    .spyOn(globalThis, 'setInterval')
    .mockImplementation(((work: () => void, time: number) =>
      start(work, time / 100)) as typeof setInterval);
  exchange.market.setPrice(11, price * 2);
  await until(book, () => bestAsk() > price * 1.4);
  // Forgets the renders from before the doubling. From here on the price is at least twice the
  // original, so 1.4 times leaves room for the spread and still catches the old book.
  asks.length = 0;
  exchange.realtime.cut(60);
  // Each threshold lies above the previous price: 3 × 0.7 = 2.1 exceeds 2, and 6 × 0.7 = 4.2
  // exceeds 3. An answer from an earlier poll can't satisfy the next wait.
  for (const factor of [3, 6]) {
    exchange.market.setPrice(11, price * factor);
    await until(book, () => bestAsk() > price * factor * 0.7);
  }
  // The book never returns to the prices from before the connection.
  expect(Math.min(...asks)).toBeGreaterThan(price * 1.4);
  polling.mockRestore();
  exchange.realtime.mend();

  await until(book, () => exchange.realtime.channels().length === 2);
  exchange.market.setPrice(11, price);
  await until(book, () => bestAsk() < price * 2);
  // useTrades writes this entry from the channel only, not from polled answers, so a match with
  // the list shows that the trades come by websocket again.
  const lastPrice = () => store.getState().Dictionary.lastTrades[11]?.price;
  await until(trades, () => trades.current().data[0]?.id !== last?.id);
  await until(trades, () => lastPrice() === trades.current().data[0]?.price);
  await book.unmount();
  await trades.unmount();
}, 15_000);

test('publications that the server cannot recover are replaced by a request at once, as is a polled answer when the app returns', async () => {
  const book = renderHook(() => useOrderbook({ pair: PAIR }));
  const trades = renderHook(() => useTrades({ pairId: PAIR.pairId }));
  const bestAsk = () => book.current().sellList.at(-1)?.price ?? 0;
  const lastPrice = () => trades.current().data[0]?.price ?? 0;
  const seePrice = async (price: number) => {
    // A tolerance of 10% allows for the spread and still separates the steps: even 3 and 4 times
    // the price are 25% apart.
    const isNear = (shown: number) => Math.abs(shown / price - 1) < 0.1;
    await until(book, () => isNear(bestAsk()));
    await until(trades, () => isNear(lastPrice()));
  };
  const { market, realtime, setTempo } = exchange;
  const price = market.price(11);
  await book.draw();
  await trades.draw();
  await seePrice(price);
  market.setPrice(11, price * 2);
  await seePrice(price * 2);

  // The market publishes nothing by itself: only a request can bring the new price.
  setTempo(0.01);
  // No await separates these three calls, so the client can't reconnect before the price has
  // changed and the history is gone. On subscribing again it learns that nothing was recovered,
  // which ends the readers' data and makes the hooks poll.
  realtime.cut(0);
  market.setPrice(11, price * 3);
  realtime.forget();
  await seePrice(price * 3);

  // Losing focus stands for the app going to the background, where the connection closes itself.
  // The price then changes while no channel is open, so no publication can carry it.
  await book.run(() => focusManager.setFocused(false));
  await until(book, () => realtime.channels().length === 0);
  market.setPrice(11, price * 4);
  await book.run(() => focusManager.setFocused(true));
  await seePrice(price * 4);

  // The tests share one exchange, so its tempo and price are put back for the next one.
  setTempo(1);
  market.setPrice(11, price);
  await seePrice(price);
  await book.unmount();
  await trades.unmount();
}, 15_000);

test('on return the book is requested, even if the new connection hangs', async () => {
  const book = renderHook(() => useOrderbook({ pair: PAIR }));
  const bestAsk = () => book.current().sellList.at(-1)?.price ?? 0;
  const { market, realtime } = exchange;
  await book.draw();
  await until(book, () => realtime.channels().length === 1 && bestAsk() > 0);
  const price = bestAsk();
  await book.run(() => focusManager.setFocused(false));
  await until(book, () => realtime.channels().length === 0);
  market.setPrice(11, price * 2);

  const { WebSocket } = globalThis;
  // A socket that never reports opening or failing. It is put in place only after the old one has
  // closed, so the client meets it when the focus returns.
  const hanging = jest.fn(() => ({ close: () => {} }));
  globalThis.WebSocket = hanging as never;
  try {
    await book.run(() => focusManager.setFocused(true));
    await until(book, () => bestAsk() > price * 1.5);
    // Without this check the test could pass because the client had never tried to connect.
    expect(hanging).toHaveBeenCalled();
  } finally {
    globalThis.WebSocket = WebSocket;
  }
  market.setPrice(11, price);
  await book.unmount();
}, 15_000);

test('signals in quick succession refresh the orders once more at the end, and so does a new line', async () => {
  const person = exchange.state.people.find(({ key }) => key === 'verified');
  if (!person) throw new Error('Nobody is verified');
  // Equal texts are one value to React, but each message counts.
  const signal = () => exchange.realtime.publish(`user:${person.sId}`, 'orders');
  // The token has to be known on both sides: here as a session of the exchange, and below in the
  // app's state.
  exchange.state.sessions.set('token', {
    id: 1,
    token: 'token',
    refreshToken: '',
    personId: person.id,
    smsPassed: true,
    authenticatorPassed: true,
    agent: '',
    ip: '',
    createdAt: Date.now(),
  });
  store.dispatch(UserSlice.setUserToken({ token: 'token', refreshToken: '' }));
  store.dispatch(UserSlice.setUser({ sId: person.sId } as never));
  const refresh = jest.fn();
  const owner = renderHook(() => useOrdersRefresh(refresh));
  await owner.draw();
  await owner.run(() => pause(100));
  // The person is signed in, but without the beta service no channel may open.
  expect(exchange.realtime.channels()).toEqual([]);

  await owner.run(() => store.dispatch(AccountSlice.setBetaService({ ordersWebsocket: true })));
  await until(owner, () => exchange.realtime.channels().length === 1);
  signal();
  await until(owner, () => refresh.mock.calls.length === 1);
  // The first signal refreshes at once. These two follow within the quiet time and share one
  // refresh at its end, making two calls in total; the 1100 ms afterwards show that no third one
  // is left over.
  for (let count = 0; count < 2; count += 1) {
    signal();
    await owner.run(() => pause(50));
  }
  await until(owner, () => refresh.mock.calls.length === 2);
  await owner.run(() => pause(1100));
  expect(refresh).toHaveBeenCalledTimes(2);

  // No signal is sent here: the third refresh comes from the new line alone, since signals may
  // have been missed during the break.
  exchange.realtime.cut(0.1);
  await until(owner, () => refresh.mock.calls.length === 3);

  // A slow refresh is not replaced by the next signals.
  let end = () => {};
  // Keeps the fourth refresh running until end is called.
  refresh.mockReturnValueOnce(new Promise<void>((resolve) => (end = resolve)));
  // Lets the quiet time after the third refresh pass, so that the next signal is answered at once.
  await owner.run(() => pause(1100));
  await until(owner, () => exchange.realtime.channels().length === 1);
  signal();
  await until(owner, () => refresh.mock.calls.length === 4);
  signal();
  // Longer than the quiet time, so only the unfinished refresh can be holding back the fifth call.
  // The signal is kept, not lost: the call follows once end has run.
  await owner.run(() => pause(1200));
  expect(refresh).toHaveBeenCalledTimes(4);
  end();
  await until(owner, () => refresh.mock.calls.length === 5);
  await owner.unmount();
}, 15_000);
