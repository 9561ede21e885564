import equal from 'fast-deep-equal';
import { REDUCERS_NAMES } from '#/constants/keys';
import { CoreChapar } from '#/services/core/coreChapar';
import {
  createLoadAction,
  createUserLoadAction,
  dropIfUserChanged,
  type StoreApi,
} from './asyncAction';
import { PrefsSlice } from './prefs';

const TYPE = `${REDUCERS_NAMES.USER_REDUCER_NAME}/getFavMarkets`;

interface Favorites {
  token?: string;
  /** The exchange's list; undefined while it is unknown. */
  list?: number[];
  /** Presses on stars that are still to be sent: whether the user wants the market in the list. */
  presses: Map<number, boolean>;
  isSending?: boolean;
}

let favorites: Favorites = { presses: new Map() };

const ofSession = ({ getState }: StoreApi): Favorites => {
  const token = getState().User.userToken?.token;
  if (favorites.token !== token) favorites = { token, presses: new Map() };
  return favorites;
};

const withMarket = (list: number[], pairId: number, isWanted: boolean) => {
  if (list.includes(pairId) === isWanted) return list;
  return isWanted ? [...list, pairId] : list.filter((other) => other !== pairId);
};

export const getFavoriteMarketsAction = createUserLoadAction(
  TYPE,
  'getFavoriteMarketsAction',
  () => CoreChapar.getFavMarkets(),
  async (data, store) => {
    if (!data.favorites) return;
    const own = ofSession(store);
    own.list = data.favorites;
    let shown = own.list;
    for (const [pairId, isWanted] of own.presses) shown = withMarket(shown, pairId, isWanted);
    if (!equal(shown, store.getState().Prefs.favMarkets)) {
      store.dispatch(PrefsSlice.setFavMarkets(shown));
    }
    await sendPresses(store);
  },
);

/**
 * The exchange can only toggle a market. So its list has to be known first: otherwise the request
 * could remove the market that the user has just added.
 */
const sendPresses = async (store: StoreApi): Promise<void> => {
  const own = ofSession(store);
  if (own.isSending) return;
  own.isSending = true;
  for (let [next] = own.presses; own.list && next; [next] = own.presses) {
    const [pairId, isWanted] = next;
    if (own.list.includes(pairId) === isWanted) {
      own.presses.delete(pairId);
      continue;
    }
    const { success } = await dropIfUserChanged(() =>
      CoreChapar.toggleFavMarket({ marketId: pairId }),
    );
    // Lists that were requested earlier may not contain the change.
    getFavoriteMarketsAction.outdate();
    own.list = success ? withMarket(own.list, pairId, isWanted) : undefined;
    // After a failure the star returns to what the exchange says, unless it was pressed again.
    if (!success && own.presses.get(pairId) === isWanted) own.presses.delete(pairId);
  }
  own.isSending = false;
  if (!own.list && own === ofSession(store)) await store.dispatch(getFavoriteMarketsAction());
};

/** Toggles the star at once, and then the market on the exchange if a user is signed in. */
export const toggleFavoriteMarketAction = createLoadAction(
  TYPE,
  'toggleFavoriteMarketAction',
  async (store, pairId: number) => {
    store.dispatch(PrefsSlice.toggleFavMarket(pairId));
    const own = ofSession(store);
    if (!own.token) return;
    own.presses.set(pairId, store.getState().Prefs.favMarkets.includes(pairId));
    await sendPresses(store);
  },
);
