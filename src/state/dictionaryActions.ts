import type { UnknownAction } from '@reduxjs/toolkit';
import { REDUCERS_NAMES } from '#/constants/keys';
import { AppChapar } from '#/services/app/appChapar';
import { silently } from '#/services/chapar/silently';
import { CoreChapar } from '#/services/core/coreChapar';
import { IsolatedMarginChapar } from '#/services/isolatedMargin/isolatedMarginChapar';
import { MarginChapar } from '#/services/margin/marginChapar';
import { Logger } from '#/utils/logger';
import { AppSlice } from './app';
import {
  createAppAsyncAction,
  createLoadAction,
  createUserLoadAction,
  dropIfUserChanged,
  FIRST_PAUSE,
  LONGEST_PAUSE,
  whenInFront,
} from './asyncAction';
import { DictionarySlice } from './dictionary';

const typeOf = (shortName: string) => `${REDUCERS_NAMES.DICTIONARY_REDUCER_NAME}/${shortName}`;

/**
 * Loads market data and stores it; after a failed request the stored data stays. On a first start
 * nothing is stored, and without prices all coins would count as worth nothing until the next
 * refresh. So until a list has arrived once, its failed request is repeated, without messages,
 * unless the list has `ownJob`, which repeats it.
 */
const createMarketAction = <T>(
  shortName: string,
  fileName: string,
  ask: () => Promise<T | undefined>,
  store: (value: T) => UnknownAction,
  { ownJob = false } = {},
) => {
  let hasArrived = false;
  let hasFailed = false;

  const repeat = async (send: () => Promise<unknown>) => {
    hasFailed = true;
    for (let pause = FIRST_PAUSE; ; pause = Math.min(2 * pause, LONGEST_PAUSE)) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      await whenInFront();
      if (hasArrived) return;
      await silently(send);
    }
  };

  const action = createLoadAction(typeOf(shortName), fileName, async ({ dispatch }) => {
    const value = await ask();
    if (value) {
      hasArrived = true;
      dispatch(store(value));
    } else if (!hasArrived && !hasFailed && !ownJob) {
      void repeat(() => dispatch(action()));
    }
    return value;
  });
  return action;
};

/** In milliseconds. At start-up, several components load the same long lists within this time. */
const SHARED_FOR = 10_000;

/** Calls within `SHARED_FOR` share one request, unless it has failed. */
const shared = <T>(ask: () => Promise<T | undefined>) => {
  let last: { answer: Promise<T | undefined>; at: number } | undefined;
  return () => {
    if (last && Date.now() - last.at < SHARED_FOR) return last.answer;
    const own = { answer: ask(), at: Date.now() };
    last = own;
    const forget = () => {
      if (last === own) last = undefined;
    };
    own.answer.then((value) => value === undefined && forget(), forget);
    return own.answer;
  };
};

/** Stores `empty` after a failed request: an outdated leverage limit must not be used. */
const createMarginAction = <T>(
  shortName: string,
  ask: () => Promise<T | undefined>,
  store: (value: T) => UnknownAction,
  empty: T,
) =>
  createAppAsyncAction<T>(typeOf(shortName), async (_, { dispatch }) => {
    const value = await ask().catch((error) => {
      Logger.log({ fileName: `${shortName}Action`, log: error });
    });
    const limit = value || empty;
    dispatch(store(limit));
    return limit;
  });

export const DictionaryActions = {
  getCurrenciesAction: createMarketAction(
    'getCurrencies',
    'getCurrenciesAction',
    shared(async () => (await CoreChapar.getCurrencies()).data?.currencies),
    DictionarySlice.setCurrencies,
  ),
  getPairsAction: createMarketAction(
    'getPairs',
    'getPairsAction',
    shared(async () => (await CoreChapar.getPairs()).data?.pairs),
    DictionarySlice.setPairs,
  ),
  getPairsOHLCAction: createMarketAction(
    'getPairsOHLC',
    'getPairsOHLCAction',
    async () => (await CoreChapar.getPairsOHLC()).data?.pairsFinancial,
    DictionarySlice.setPairsFinancial,
  ),
  getLastTradesAction: createMarketAction(
    'getPairs',
    'getLastTradesAction',
    async () => (await CoreChapar.getLastTrades()).data?.lastTrades,
    DictionarySlice.setLastTrades,
  ),
  getZonesAction: createMarketAction(
    'getZones',
    'getZonesAction',
    async () => (await CoreChapar.getZones()).data?.zones,
    DictionarySlice.setZones,
  ),
  getMaxLeverageAction: createMarginAction<number | null>(
    'getMaxLeverage',
    async () => (await MarginChapar.getMaxLeverage()).data?.maxLevel,
    DictionarySlice.setMaxLeverage,
    null,
  ),
  getLeveragePairsAction: createMarginAction(
    'getLeveragePairs',
    async () => (await IsolatedMarginChapar.getIsolateMarginConfig()).data?.leveragePairs,
    DictionarySlice.setLeveragePairs,
    {},
  ),
  /**
   * Loads the limits of isolated margin for guests. The exchange may refuse guests: that displays no
   * message, and the stored limits stay. Rejects if the request may succeed later.
   */
  getGuestLeveragePairsAction: createAppAsyncAction(
    typeOf('getGuestLeveragePairs'),
    async (_, { dispatch }) => {
      const { data, isTemporary } = await silently(() =>
        dropIfUserChanged(IsolatedMarginChapar.getIsolateMarginConfig),
      );
      if (isTemporary) throw new Error('The leverage limits have not come');
      if (data) dispatch(DictionarySlice.setLeveragePairs(data.leveragePairs));
    },
  ),
  getAllowedTransferIdsAction: createMarketAction(
    'getAllowedTransferIds',
    'getAllowedTransferIdsAction',
    async () => (await MarginChapar.getAllowedTransferIds()).data?.allowedTransferIds,
    DictionarySlice.setAllowedTransferIds,
    { ownJob: true },
  ),
  getAllowedTradingPairsAction: createMarketAction(
    'getAllowedTradingPairs',
    'getAllowedTradingPairsAction',
    async () => (await MarginChapar.getAllowedTradingPairs()).data?.allowedTradingPairs,
    DictionarySlice.setAllowedTradingPairs,
    { ownJob: true },
  ),
  getUserConfigAction: createUserLoadAction(
    typeOf('getUserConfig'),
    'Trade/getUserConfigAction',
    () => CoreChapar.getUserConfigService(),
    (config, { dispatch }) => {
      dispatch(DictionarySlice.setUserConfig(config));
      return config;
    },
  ),
};

const askForBanner = shared(
  async () => (await AppChapar.getAppInitBannerService()).data?.appBanner,
);

export const AppActions = {
  getAppBannerAction: createLoadAction(
    `${REDUCERS_NAMES.APP_REDUCER_NAME}/getAppBanner`,
    'getAppBanner',
    async ({ dispatch }) => {
      const banner = await askForBanner();
      if (banner) dispatch(AppSlice.setAppBanner(banner));
    },
  ),
};
