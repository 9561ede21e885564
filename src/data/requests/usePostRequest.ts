import { type QueryKey, useMutation } from '@tanstack/react-query';
import type { ChaparResult } from '#/services/chapar/types';
import { QueryFunctions } from '#/state/queryClient';
import { AppUtils } from '#/utils/appUtils';
import { Logger } from '#/utils/logger';
import { NavigationFunctions } from '../ui/navigationRef';
import { useLatest } from '../ui/timing';
import { runAndShowFailure } from './outcome';

interface PostRequestOptions<TBody, TData> {
  service: (body: TBody) => Promise<ChaparResult<TData>>;
  /** Sent instead of the argument of `onSendPostRequest`. */
  body?: TBody;
  /** Called only after a successful request. */
  onAccepted?: (data: TData | undefined, variables: TBody) => unknown;
  /** Despite its name also called after a failed request: check `data.success`. */
  onSuccess?: (answer: { data: ChaparResult<TData>; variables: TBody }) => unknown;
  /** The whole key of the query to refetch after the request. */
  invalidateKey?: string | QueryKey;
  /** Translation key of the message shown if the server sends none. */
  successMessage?: string;
  disableLoading?: boolean;
  disableSuccessMessage?: boolean;
  /** Keeps the overlay after a successful request until the next screen is shown. */
  continuousLoading?: boolean;
}

/** Sends a request for the user, with loading overlay, snackbar and refetch. */
export const usePostRequest = <TBody, TData>(options: PostRequestOptions<TBody, TData>) => {
  const latest = useLatest(options);

  const announce = async (result: ChaparResult<TData>, variables: TBody) => {
    try {
      const { onSuccess, onAccepted } = latest.current;
      await onSuccess?.({ data: result, variables });
      if (result.success) await onAccepted?.(result.data, variables);
    } catch (error) {
      // An error in a callback must not make the request itself look failed.
      Logger.log({ fileName: 'usePostRequest', description: 'onSuccess', log: error });
    }
  };

  /** Also resolves after a failure: check `success`. */
  const send = async (argument: TBody | undefined): Promise<ChaparResult<TData>> => {
    const variables = latest.current.body ?? argument ?? ({} as TBody);
    const result = await runAndShowFailure(
      () => latest.current.service(variables),
      latest.current.service.name,
    );
    void announce(result, variables);

    const { invalidateKey, successMessage, disableSuccessMessage } = latest.current;
    if (invalidateKey && !result.mayBeDone && result.noReply !== 'unsent') {
      QueryFunctions.fetchQuery([invalidateKey].flat());
    }
    if (result.success && !disableSuccessMessage && (result.message || successMessage)) {
      AppUtils.showSnackbar({
        variant: 'success',
        ...(result.message ? { message: result.message } : { messageKey: successMessage }),
      });
    }
    return result;
  };

  const sendCovered = (argument: TBody | undefined) =>
    AppUtils.withOverlay(async () => {
      const asking = NavigationFunctions.getCurrentRoute()?.key;
      const result = await send(argument);
      if (result.success && latest.current.continuousLoading) {
        void AppUtils.withOverlay(() => NavigationFunctions.whenLeft(asking));
      }
      return result;
    });

  const { data, isPending, mutateAsync, reset } = useMutation({
    mutationFn: options.disableLoading ? send : sendCovered,
  });
  return {
    onSendPostRequest: (body?: TBody) => mutateAsync(body),
    data,
    isLoading: isPending,
    reset,
  };
};
