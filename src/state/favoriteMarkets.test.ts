/** @jest-environment ./src/testing/exchangeEnvironment.ts */
import { AuthChapar } from '#/services/auth/authChapar';
import { CoreChapar } from '#/services/core/coreChapar';
import type { Sandbox } from '../../sandbox/server';
import { PrefsSlice } from './prefs';
import { store } from './store';
import { UserSlice } from './user';
import { UserActions } from './userActions';

const { exchange } = globalThis as unknown as { exchange: Sandbox };
const { getFavoriteMarketsAction, toggleFavoriteMarketAction } = UserActions;

const person = () => {
  const found = exchange.state.people.find(({ key }) => key === 'verified');
  if (!found) throw new Error('No such person');
  return found;
};
/**
 * What the device shows, as opposed to `person().favoritePairs`, which is what the exchange has
 * stored.
 */
const shown = () => store.getState().Prefs.favMarkets;
const press = (pairId: number) => store.dispatch(toggleFavoriteMarketAction(pairId));

/**
 * Queues one disturbance for a request to `path`. Call it just before the step it should hit.
 */
const disturb = (path: string, action: 'lose' | 'gateway' | 'refuse' | 'delay', seconds = 0) =>
  exchange.interference.disturbances.push({
    path,
    action,
    times: 1,
    seconds,
    httpStatus: 400,
    description: { en: '', fa: '' },
  });

/** Signs in on a device that knows no favourites. */
beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // Disturbances that an earlier test left unused would otherwise hit the requests of the next
  // one.
  exchange.interference.disturbances.length = 0;
  const { email, password } = person();
  const { data } = await AuthChapar.loginWithPass({ email, password: password ?? '' });
  store.dispatch(UserSlice.setUserToken(data?.userToken ?? null));
  store.dispatch(PrefsSlice.setFavMarkets([]));
  // The exchange knows two favourites while the device has none, so a test sees whether the
  // device's list is wrongly taken for the truth.
  person().favoritePairs = [21, 22];
});

test('a market that is already a favourite is not removed while the list is unknown', async () => {
  // To the device, 21 looks like a new favourite. A toggle sent on that basis would remove it from
  // the exchange.
  await press(21);
  expect(person().favoritePairs).toEqual([21, 22]);
  expect(shown()).toEqual([21, 22]);
});

test('a press is sent as soon as the list can be loaded', async () => {
  disturb('fav_markets/all', 'gateway');
  await press(23);
  // The press shows at once although the exchange has not received it. The next successful load
  // delivers it and merges both lists into 21, 22 and 23.
  expect(shown()).toEqual([23]);
  expect(person().favoritePairs).toEqual([21, 22]);
  await store.dispatch(getFavoriteMarketsAction());
  expect(person().favoritePairs).toEqual([21, 22, 23]);
  expect(shown()).toEqual([21, 22, 23]);
});

test.each([
  ['accepted', undefined, [21, 22, 23]],
  ['accepted without a response', 'lose', [21, 22, 23]],
  ['refused', 'refuse', [21, 22]],
] as const)(
  'after a press that is %s, the stars show what the exchange says',
  async (_, fate, expected) => {
    await store.dispatch(getFavoriteMarketsAction());
    // Set after the list has loaded, so that only the toggle is affected. With `lose` the exchange
    // still adds 23; with `refuse` it doesn't, and the star must go out again.
    if (fate) disturb('fav_markets/toggle', fate);
    await press(23);
    expect(person().favoritePairs).toEqual(expected);
    expect(shown()).toEqual(expected);
  },
);

test('a double tap changes nothing', async () => {
  await store.dispatch(getFavoriteMarketsAction());
  // Both presses start before either has finished. The first adds 23 and the second takes it back,
  // so the list ends as it began.
  await Promise.all([press(23), press(23)]);
  expect(person().favoritePairs).toEqual([21, 22]);
  expect(shown()).toEqual([21, 22]);
});

test('a list that was requested before a press does not undo the press', async () => {
  await store.dispatch(getFavoriteMarketsAction());
  const { getFavMarkets } = CoreChapar;
  jest.spyOn(CoreChapar, 'getFavMarkets').mockImplementationOnce(async () => {
    const before = await getFavMarkets();
    // The press falls between the exchange's answer and its delivery: `before` still lacks 23,
    // while the exchange already has it. Storing that answer unchanged would put out the star.
    await press(23);
    return before;
  });
  await store.dispatch(getFavoriteMarketsAction());
  expect(shown()).toEqual([21, 22, 23]);
});
