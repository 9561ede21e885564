/*
 * Renders the market list against the real store and reads the page's text. Markets and prices are
 * dispatched before rendering; later dispatches inside `act` show which rows are redrawn, how they
 * are reordered and what replaces the rows while the margin list is unknown.
 */
import { act } from 'react';
import commonFa from '#/locales/fa/common';
import { MarginChapar } from '#/services/margin/marginChapar';
import { DictionarySlice } from '#/state/dictionary';
import { store } from '#/state/store';
import { pairRecord } from '#/testing/dictionary';
import { renderInApp } from '#/testing/renderInApp';
import * as numbers from '#/utils/numberUtils';
import { MarketList } from './MarketList';

// Needs a screen.
jest.mock('#/data/requests/useRefetchOutdated', () => ({ useRefetchOutdated: () => {} }));

const RIAL = { currencyId: 2, precision: 0, symbol: { en: 'irr', fa: 'ریال' } };

/**
 * Only the name holds a capital C before a digit, so the pattern in `names` finds each row once;
 * the symbol is a lowercase `c1`.
 */
const pair = (pairId: number) =>
  pairRecord({
    pairId,
    serverIdx: pairId,
    name: { en: '', fa: `C${pairId}` },
    baseCurrency: { currencyId: pairId + 100, precision: 2, symbol: { en: `c${pairId}`, fa: '' } },
    quoteCurrency: RIAL,
  });

/**
 * Prices belong to pairs by position, starting at id 1: [300, 250, 100] gives pair 2 the price
 * 250.
 */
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
  const { page, remove } = await renderInApp(<MarketList noFlashList sort="PRICE_DOWN" showFav />);
  const names = () => page.textContent?.match(/C\d/g)?.join('');
  expect(names()).toBe('C1C2C3');
  // `showFav` alone brings no star, because the list also requires a signed-in user.
  expect(page.querySelector('[role="switch"]')).toBeNull();

  // Spying starts after the first render, so only redraws are counted. The real function still
  // runs, which is why 250 appears on the page.
  const written = jest.spyOn(numbers, 'priceText');
  await act(async () => setPrices([300, 250, 100]));
  // The order stays 300, 250, 100, so a second entry here would mean that an unchanged row was
  // redrawn too.
  expect(written.mock.calls.map(([value]) => value)).toEqual([250]);
  expect(page.textContent).toContain('250');

  // 400 now exceeds 300 and 250, which moves pair 3 to the top.
  await act(async () => setPrices([300, 250, 400]));
  expect(names()).toBe('C3C1C2');
  await remove();
});

test('margin markets that could not be asked for are not "nothing found"', async () => {
  store.dispatch(DictionarySlice.setPairs({ 1: pair(1), 2: pair(2) }));
  jest.spyOn(MarginChapar, 'getAllowedTradingPairs').mockResolvedValue({ success: false });
  const { page, remove } = await renderInApp(
    <MarketList noFlashList showMarginPairs ListEmptyComponent={() => 'nothing found'} />,
  );
  // Gives the failed request time to reach the page.
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  // Compares the whole text, so neither a row nor the caller's empty text may be present.
  expect(page.textContent).toBe(commonFa.messages.listNotLoaded + commonFa.buttons.retry);

  // Filling the store is enough to replace the failure message, without pressing retry.
  await act(async () => store.dispatch(DictionarySlice.setAllowedTradingPairs([2])));
  expect(page.textContent).toContain('C2');
  expect(page.textContent).not.toContain('C1');
  await remove();
});
