/*
 * Draws the same order book three times in one root and compares which prices are formatted each
 * time. The rows of one draw are passed to the next as `before`, which lets unchanged levels keep
 * their identity and so pass the memoized rows by.
 */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { OrderbookExtension, OrderbookFunctions } from '#/models/orderbook';
import type { ServerOrderbookRow } from '#/services/core/types';
import { store } from '#/state/store';
import { OrderbookList } from './OrderbookList';

(globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean }).IS_REACT_ACT_ENVIRONMENT = true;

type Rows = ReturnType<typeof OrderbookFunctions.generatePureList>;

/**
 * The third value is the total: `level(11, 5)` gives `[11, 5, 55, 0, 0, 10]`.
 */
const level = (price: number, amount: number): ServerOrderbookRow => [
  price,
  amount,
  price * amount,
  0,
  0,
  10,
];

test('of a book that moves, only the rows that changed are drawn again', async () => {
  // A row calls `priceStr` whenever it renders, so the calls show which rows were drawn.
  const drawn = jest.spyOn(OrderbookExtension, 'priceStr');
  const root = createRoot(document.createElement('div'));
  const press = jest.fn();

  /** Passes a new style and a new handler at each render, as the callers do. */
  const draw = async (levels: ServerOrderbookRow[], before?: Rows) => {
    const next = OrderbookFunctions.generatePureList(2, { buys: levels, sells: [] }, 1, [], before);
    // Forgets the calls of earlier draws, so that `pricesDrawn` covers only the render below.
    drawn.mockClear();
    await act(async () =>
      root.render(
        <Provider store={store}>
          <OrderbookList
            orderbooks={next.buys}
            baseCurrencyPrecision={2}
            quoteCurrencyPrecision={0}
            rowProps={{ style: { marginStart: 4 } }}
            onPress={(price) => press(price)}
          />
        </Provider>,
      ),
    );
    return next;
  };
  // The set counts a row once, even if it rendered several times.
  const pricesDrawn = () => [...new Set(drawn.mock.calls.map(([row]) => row.price))];

  let rows = await draw([level(12, 1), level(11, 1), level(10, 1)]);
  expect(pricesDrawn()).toEqual([12, 11, 10]);
  // 13 is new and the amount of 11 goes from 1 to 5. The rows 12 and 10 only move down, and must
  // not be drawn.
  rows = await draw([level(13, 1), level(12, 1), level(11, 5), level(10, 1)], rows);
  expect(pricesDrawn()).toEqual([13, 11]);
  await draw([level(13, 1), level(12, 1), level(11, 5), level(10, 1)], rows);
  expect(pricesDrawn()).toEqual([]);
  await act(async () => root.unmount());
});
