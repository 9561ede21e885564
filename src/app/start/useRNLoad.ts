import { CodePushFunctions } from '#/data/device/update/nativeUpdate';
import { hideBootSplash } from '#/platform/bootSplash';
import { dispatch } from '#/state/access';
import { AppSlice } from '#/state/app';

const UPDATE_DELAY = 500;

const operations = {
  /** For when the first real screen is in place. */
  rnLoaded: () => hideBootSplash(),

  mainTabLoaded: () => {
    dispatch(AppSlice.turnOffCoreLoading());
    setTimeout(CodePushFunctions.checkNativeUpdateFirstSeen, UPDATE_DELAY);
  },
};

export const useRNLoad = () => operations;
