import { useMemo } from 'react';
import { hideBootSplash } from '#/platform/bootSplash';
import { dispatch } from '#/state/access';
import { AppSlice } from '#/state/app';

export const useRNLoad = () =>
  useMemo(
    () => ({
      rnLoaded: () => hideBootSplash(),
      mainTabLoaded: () => {
        dispatch(AppSlice.turnOffCoreLoading());
      },
    }),
    [],
  );
