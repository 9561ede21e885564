import { useEffect } from 'react';
import { navigationRef } from '#/data/ui/navigationRef';
import { getInitialLink, onLink } from '#/platform/links';
import { getState } from '#/state/access';
import { UserSelectors } from '#/state/user';

const MARKET_LINK = /\/app\/markets\/(\d+)\/?$/;

/** Nobody gets past these by a link. */
const CLOSED_ROUTES = ['SPLASH', 'LOCK', 'UPDATE'];

const isAppOpen = (): boolean => {
  const routes = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  return routes.length > 0 && !routes.some(({ name }) => CLOSED_ROUTES.includes(name));
};

/** The tabs that are there already, not a second set on top of what is open. */
const BACK_TO_TABS = { pop: true };

/** What a link asks for; nothing when it is none of ours. */
const destinationOf = (link: string): (() => void) | undefined => {
  const pairId = MARKET_LINK.exec(link)?.[1];
  if (pairId) {
    return () =>
      navigationRef.navigate(
        'MAIN_TAB',
        { screen: 'TRADE', params: { screen: 'TRADE_SPOT', params: { pairId } } },
        BACK_TO_TABS,
      );
  }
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

/** Opens what links name, once the main tabs are there; of several links that wait, the last. */
export const LinkingProvider = () => {
  useEffect(() => {
    let waiting: (() => void) | undefined;
    const go = () => {
      if (!waiting || !isAppOpen()) return;
      const open = waiting;
      waiting = undefined;
      open();
    };
    const follow = (link: string | null) => {
      waiting = destinationOf(link ?? '') ?? waiting;
      go();
    };
    const stops = [navigationRef.addListener('state', go), onLink(follow)];
    getInitialLink().then(follow, () => undefined);
    return () => {
      for (const stop of stops) stop();
    };
  }, []);
  return null;
};
