import { useState } from 'react';
import type { ChaparResult } from '#/services/chapar/types';
import { AppUtils } from '#/utils/appUtils';
import { settle } from './outcome';

interface ServiceOptions<TArgs extends unknown[], TData> {
  serviceFn: (...args: TArgs) => Promise<ChaparResult<TData>>;
  /** Under this name an exception is logged; by default the function's own. */
  operation?: string;
  /** In the common text table. */
  successMessageKey?: string;
  /** Runs after an accepted request only. */
  onSuccessCb?: () => unknown;
  loadingMessage?: string;
}

/** Runs a call of the user's under the loading overlay and keeps what it last brought. */
export const useService = <TArgs extends unknown[], TData>({
  serviceFn,
  operation = serviceFn.name,
  successMessageKey,
  onSuccessCb,
  loadingMessage,
}: ServiceOptions<TArgs, TData>) => {
  const [data, setData] = useState<TData | null>(null);

  /** Resolves after failures too: look at `success`. */
  const request = (...args: TArgs): Promise<ChaparResult<TData>> =>
    AppUtils.withOverlay(async () => {
      const result = await settle(() => serviceFn(...args), operation);
      if (result.success) {
        if (successMessageKey) {
          AppUtils.showSnackbar({ variant: 'success', messageKey: successMessageKey });
        }
        void onSuccessCb?.();
      }
      setData(result.data ?? null);
      return result;
    }, loadingMessage);

  return { data, request, setData };
};
