import { act } from 'react';
import type { PairRecord } from '#/services/core/types';
import { DictionarySlice } from '#/state/dictionary';
import { store } from '#/state/store';
import { draw } from '#/testing/draw';
import * as numbers from '#/utils/numberUtils';
import { MarketList } from './MarketList';

const RIAL = { currencyId: 2, precision: 0, symbol: { en: 'irr', fa: 'ریال' } };

const pair = (pairId: number): PairRecord => ({
  pairId,
  serverIdx: pairId,
  name: { en: '', fa: `C${pairId}` },
  baseCurrency: { currencyId: pairId + 100, precision: 2, symbol: { en: `c${pairId}`, fa: '' } },
  quoteCurrency: RIAL,
  cryptoBox: false,
  tvSymbol: {},
  logo: '',
  slug: '',
});

const setPrices = (prices: number[]) =>
  store.dispatch(
    DictionarySlice.setLastTrades(
      Object.fromEntries(
        prices.map((price, index) => [
          index + 1,
          { pairId: index + 1, price, amount: 1, type: 'BUY' as const },
        ]),
      ),
    ),
  );

test('a new price redraws its own row, a new order moves the rows', async () => {
  store.dispatch(DictionarySlice.setPairs({ 1: pair(1), 2: pair(2), 3: pair(3) }));
  setPrices([300, 200, 100]);
  const { page, remove } = await draw(<MarketList noFlashList sort="PRICE_DOWN" showFav />);
  const names = () => page.textContent?.match(/C\d/g)?.join('');
  expect(names()).toBe('C1C2C3');
  expect(page.querySelector('[role="switch"]')).toBeNull();

  const written = jest.spyOn(numbers, 'priceText');
  await act(async () => setPrices([300, 250, 100]));
  expect(written.mock.calls.map(([value]) => value)).toEqual([250]);
  expect(page.textContent).toContain('250');

  await act(async () => setPrices([300, 250, 400]));
  expect(names()).toBe('C3C1C2');
  await remove();
});
