/*
 * Checks which order side the trade context holds while navigations and manual choices follow each
 * other. One root is rendered repeatedly, so the provider keeps its state from step to step and
 * the order of the expectations matters. Reader copies the context into a shared object, through
 * which the test reads the side and changes it.
 */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { store } from '#/state/store';
import {
  TradeLayoutProvider,
  type TradeLayoutProviderProps,
  useTradeLayoutContext,
} from './TradeLayoutContext';

jest.mock('@gorhom/bottom-sheet', () => ({}));
jest.mock('react-native-safe-area-context', () => ({}));

// Without this flag React warns that the environment doesn't support act.
(globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean }).IS_REACT_ACT_ENVIRONMENT = true;

const last = {} as { page: ReturnType<typeof useTradeLayoutContext> };
const Reader = () => {
  last.page = useTradeLayoutContext();
  return null;
};

test('the side is that of the caller until another is chosen by hand or named', async () => {
  const root = createRoot(document.createElement('div'));
  const come = async (params: TradeLayoutProviderProps) => {
    await act(async () =>
      root.render(
        <Provider store={store}>
          <TradeLayoutProvider {...params}>
            <Reader />
          </TradeLayoutProvider>
        </Provider>,
      ),
    );
    return last.page.orderSide;
  };

  expect(await come({ pairId: 11, side: 'SELL' })).toBe('SELL');
  expect(await come({ pairId: 2 })).toBe('BUY');
  await act(async () => last.page.onChangeOrderSide('SELL'));
  // An undefined side is ignored, so SELL stays, even through the change of market that follows.
  await act(async () => last.page.onChangeOrderSide(undefined));
  expect(await come({ pairId: 11 })).toBe('SELL');
  expect(await come({ pairId: 11, side: 'SELL' })).toBe('SELL');
  expect(await come({ pairId: 11 })).toBe('BUY');

  // Equal in content but different objects: the same one again is a mere render and keeps the
  // manual BUY, the other one is a navigation and brings SELL back.
  const [first, second] = [{}, {}];
  expect(await come({ side: 'SELL', arrival: first })).toBe('SELL');
  await act(async () => last.page.onChangeOrderSide('BUY'));
  expect(await come({ side: 'SELL', arrival: first })).toBe('BUY');
  expect(await come({ side: 'SELL', arrival: second })).toBe('SELL');
  await act(async () => root.unmount());
});
