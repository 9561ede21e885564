import { useEffect, useMemo } from 'react';
import { dispatch } from '#/state/access';
import { AppActions, DictionaryActions } from '#/state/dictionaryActions';
import { DeviceFunction } from '#/utils/deviceFunction';

export { usePinCode } from '#/data/person/session/pinCode';
export { useUserLoad } from '#/data/person/session/useUserLoad';
export { useCodePushLoad } from './useCodePushLoad';
export { useRNLoad } from './useRNLoad';

/** Creates a hook. Its caller runs `setup` itself, or sets `isWanted` to run it automatically. */
const createLoader =
  (setup: () => void) =>
  (isWanted = false) => {
    useEffect(() => {
      if (isWanted) setup();
    }, [isWanted]);
    return useMemo(() => ({ setup }), []);
  };

/** Loads the data that all screens need. Until it arrives, they display the stored data. */
export const useCoreLoad = createLoader(() => {
  void dispatch(DictionaryActions.getCurrenciesAction());
  void dispatch(DictionaryActions.getPairsAction());
  void dispatch(DictionaryActions.getZonesAction());
  void dispatch(AppActions.getAppBannerAction());
});

export const usePreload = createLoader(() => DeviceFunction.preloadImages());
