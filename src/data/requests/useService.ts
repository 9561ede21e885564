import { useState } from 'react';
import type { ChaparResult } from '#/services/chapar/types';
import { AppUtils } from '#/utils/appUtils';
import { runAndShowFailure } from './outcome';

interface ServiceOptions<TArgs extends unknown[], TData> {
  serviceFn: (...args: TArgs) => Promise<ChaparResult<TData>>;
  /** Name under which exceptions are logged; defaults to the function's name. */
  operation?: string;
  /** Translation key in the `common` namespace. */
  successMessageKey?: string;
  /** Called only after a successful request. */
  onSuccessCb?: () => unknown;
  loadingMessage?: string;
}

/** Runs a request for the user under the loading overlay and keeps the last response's data. */
export const useService = <TArgs extends unknown[], TData>({
  serviceFn,
  operation = serviceFn.name,
  successMessageKey,
  onSuccessCb,
  loadingMessage,
}: ServiceOptions<TArgs, TData>) => {
  const [data, setData] = useState<TData | null>(null);

  /** Also resolves after a failure: check `success`. */
  const request = (...args: TArgs): Promise<ChaparResult<TData>> =>
    AppUtils.withOverlay(async () => {
      const result = await runAndShowFailure(() => serviceFn(...args), operation);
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
