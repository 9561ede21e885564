import { CodePushFunctions } from '#/data/app/update/nativeUpdate';
import { hideBootSplash } from '#/platform/bootSplash';
import { dispatch } from '#/state/access';
import { AppSlice } from '#/state/app';

const UPDATE_DELAY = 500;
const SURELY_DRAWN = 5000;

const operations = {
  /** The first real screen is under way. It takes the splash away, unless it cannot be drawn. */
  rnLoaded: () => void setTimeout(hideBootSplash, SURELY_DRAWN),

  mainTabLoaded: () => {
    dispatch(AppSlice.turnOffCoreLoading());
    setTimeout(CodePushFunctions.checkNativeUpdateFirstSeen, UPDATE_DELAY);
  },
};

export const useRNLoad = () => operations;
