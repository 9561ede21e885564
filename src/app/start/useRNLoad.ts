import { CodePushFunctions } from '#/data/app/update/nativeUpdate';
import { hideBootSplash } from '#/platform/bootSplash';
import { dispatch } from '#/state/access';
import { AppSlice } from '#/state/app';

const UPDATE_DELAY = 500;
const SURELY_DRAWN = 5000;

const operations = {
  /** Fallback: hides the splash screen after 5 s if the first screen fails to render. */
  rnLoaded: () => void setTimeout(hideBootSplash, SURELY_DRAWN),

  mainTabLoaded: () => {
    dispatch(AppSlice.turnOffCoreLoading());
    setTimeout(CodePushFunctions.checkNativeUpdateFirstSeen, UPDATE_DELAY);
  },
};

export const useRNLoad = () => operations;
