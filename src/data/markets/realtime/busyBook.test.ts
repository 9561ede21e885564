/*
 * Feeds hand-made order books to useOrderbook and useOrderbookPrice and compares how often each
 * one changes. The mocked connection stores the hooks' readers by channel name, and publish calls
 * them directly, so no socket takes part. Fake timers drive the check of the drawing rate; real
 * timers return for the switch to another market.
 */
import { act } from 'react';
import { CoreChapar } from '#/services/core/coreChapar';
import { renderHook } from '#/testing/renderHook';
import { useOrderbook, useOrderbookPrice } from '../orderbook';

/**
 * The mock prefix is required: Jest lifts jest.mock above the imports and rejects factories that
 * use other outer variables.
 */
const mockChannels = new Map<string, { onPublication(book: object): void; onEnd(): void }[]>();
jest.mock('./connection', () => ({
  connectionTo: () => ({
    read: (channel: string, _options: object, reader: never) => {
      mockChannels.set(channel, [...(mockChannels.get(channel) ?? []), reader]);
      return () => {};
    },
  }),
}));
jest.mock('./useWebsocket', () => ({ useWebsocket: () => ({ status: { disconnected: false } }) }));

test('of a busy market two books a second are drawn, the first at once and the last always; the best price keeps up', async () => {
  jest.spyOn(CoreChapar, 'getOrderbook2').mockResolvedValue({ success: true } as never);
  const pair = { pairId: 11, baseCurrency: { precision: 2 } };
  const shown = { pair };
  const book = renderHook(() => useOrderbook(shown));
  const price = renderHook(() => useOrderbookPrice(shown.pair));
  await book.draw();
  await price.draw();

  jest.useFakeTimers();
  const publish = (pairId: number, ask: number) =>
    act(async () => {
      for (const { onPublication } of mockChannels.get(`orderbook:${pairId}`) ?? [])
        onPublication({ buys: [], sells: [[ask, 1, ask, 0, 0, 10]] });
    });
  const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const seen = new Set<number | undefined>();
  const look = () => seen.add(book.current().sellList[0]?.price);

  await publish(11, 100);
  expect(book.current().sellList[0]?.price).toBe(100);
  for (let ask = 101; ask <= 120; ask += 1) {
    await publish(11, ask);
    expect(price.current().price).toBe(ask);
    look();
    await pass(100);
    look();
  }
  // The 20 asks span 2000 ms. With one draw per 500 ms, the list can show 100 and then the books
  // drawn at about 500, 1000, 1500 and 2000 ms: five prices.
  expect(seen.size).toBeLessThanOrEqual(5);
  await pass(500);
  expect(book.current().sellList[0]?.price).toBe(120);

  // A delayed publication of one market must not be shown for the next one.
  await pass(500);
  jest.useRealTimers();
  // 121 is drawn at once and 122 is held back, so a delayed book of market 11 is waiting when the
  // market changes. The 600 ms below outlast its delay.
  await publish(11, 121);
  await publish(11, 122);
  shown.pair = { ...pair, pairId: 12 };
  await book.draw();
  await publish(12, 7);
  await book.run(() => new Promise((resolve) => setTimeout(resolve, 600)));
  expect(book.current().sellList[0]?.price).toBe(7);
  await book.unmount();
  await price.unmount();
});
