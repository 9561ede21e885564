import { useEffect } from 'react';
import { navigationRef } from '#/data/ui/navigationRef';
import { SearchingFunctions } from '#/models/currencyLookup';
import { getInitialLink, markLinkFollowed, onLink } from '#/platform/links';
import { dispatch, getState } from '#/state/access';
import { DictionaryActions } from '#/state/dictionaryActions';
import { UserSelectors } from '#/state/user';
import { AppUtils } from '#/utils/appUtils';
import { createDoor } from '../navigation/openApp';

const MARKET_LINK = /\/app\/markets\/(\d+)\/?$/;

/** Returns to the existing tabs instead of opening a second set on top. */
const BACK_TO_TABS = { pop: true };

/** Maximum time to wait for the list of markets, in milliseconds. */
const TIMEOUT = 3000;

/**
 * Resolves to the message to show instead of the market, or to undefined if the market can be
 * opened. The list of markets is refetched if it doesn't contain the market: the stored list may be
 * too old. Without any list the market can be opened.
 */
const findObstacle = async (pairId: string) => {
  const isListed = () => Boolean(SearchingFunctions.findPairById(Number(pairId)));
  if (isListed()) return undefined;
  const timeout = new Promise<undefined>((resolve) => setTimeout(resolve, TIMEOUT));
  const refetch = await Promise.race([dispatch(DictionaryActions.getPairsAction()), timeout]);
  if (isListed() || Object.keys(getState().Dictionary.pairs).length === 0) return undefined;
  return refetch?.payload ? 'messages.noSuchMarket' : 'messages.tryAgain';
};

const openMarket = async (pairId: string): Promise<void> => {
  const messageKey = await findObstacle(pairId);
  if (messageKey) {
    AppUtils.showSnackbar({ messageKey, variant: 'warning' });
    return;
  }
  navigationRef.navigate(
    'MAIN_TAB',
    { screen: 'TRADE', params: { screen: 'TRADE_SPOT', params: { pairId } } },
    BACK_TO_TABS,
  );
};

/** Returns a function that opens the link's screen, or undefined if the app has none for it. */
const destinationOf = (link: string): (() => void) | undefined => {
  const pairId = MARKET_LINK.exec(link)?.[1];
  if (pairId) return () => void openMarket(pairId);
  if (link.includes('deposit-success')) {
    return () => {
      if (UserSelectors.userIsLoggedInSelector(getState())) {
        navigationRef.navigate('MAIN_TAB', { screen: 'WALLET' }, BACK_TO_TABS);
      } else {
        navigationRef.navigate('LOGIN_SIGNUP');
      }
    };
  }
  return undefined;
};

/**
 * Opens the screens of links once the app has started and is unlocked. If several links are
 * waiting, only the last one is opened.
 */
export const LinkingProvider = () => {
  useEffect(() => {
    const door = createDoor();
    const follow = (link: string | null) => {
      const open = destinationOf(link ?? '');
      if (!open) return;
      door.enter(() => {
        markLinkFollowed();
        open();
      });
    };
    const stops = [door.watch(), onLink(follow)];
    getInitialLink().then(follow, () => undefined);
    return () => {
      for (const stop of stops) stop();
    };
  }, []);
  return null;
};
