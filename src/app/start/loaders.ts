import { useEffect, useMemo } from 'react';
import { dispatch } from '#/state/access';
import { AppActions, DictionaryActions } from '#/state/dictionaryActions';
import { DeviceFunction } from '#/utils/deviceFunction';

export { usePinCode } from '#/data/person/session/pinCode';
export { useUserLoad } from '#/data/person/session/useUserLoad';
export { useCodePushLoad } from './useCodePushLoad';
export { useRNLoad } from './useRNLoad';

/** Runs when its holder asks for it, or by itself while `isWanted`. */
const createLoader =
  (setup: () => void) =>
  (isWanted = false) => {
    useEffect(() => {
      if (isWanted) setup();
    }, [isWanted]);
    return useMemo(() => ({ setup }), []);
  };

/** Starts to load what every screen relies on; the last known data is there meanwhile. */
export const useCoreLoad = createLoader(() => {
  void dispatch(DictionaryActions.getCurrenciesAction());
  void dispatch(DictionaryActions.getPairsAction());
  void dispatch(DictionaryActions.getZonesAction());
  void dispatch(AppActions.getAppBannerAction());
});

export const usePreload = createLoader(() => DeviceFunction.preloadImages());
