import { useEffect } from 'react';
import { navigationRef } from '#/data/ui/navigationRef';
import { getInitialLink, onLink } from '#/platform/links';
import { getState } from '#/state/access';
import { UserSelectors } from '#/state/user';
import { createDoor } from '../navigation/openApp';

const MARKET_LINK = /\/app\/markets\/(\d+)\/?$/;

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
    const door = createDoor();
    const follow = (link: string | null) => {
      const open = destinationOf(link ?? '');
      if (open) door.enter(open);
    };
    const stops = [door.watch(), onLink(follow)];
    getInitialLink().then(follow, () => undefined);
    return () => {
      for (const stop of stops) stop();
    };
  }, []);
  return null;
};
