import { type QueryKey, useMutation } from '@tanstack/react-query';
import type { ChaparResult } from '#/services/chapar/types';
import { QueryFunctions } from '#/state/queryClient';
import { AppUtils } from '#/utils/appUtils';
import { Logger } from '#/utils/logger';
import { NavigationFunctions } from '../ui/navigationRef';
import { useLatest } from '../ui/timing';
import { settle } from './outcome';

interface PostRequestOptions<TBody, TData> {
  service: (body: TBody) => Promise<ChaparResult<TData>>;
  /** Sent instead of what `onSendPostRequest` is given. */
  body?: TBody;
  /** Runs after an accepted request only. */
  onAccepted?: (data: TData | undefined, variables: TBody) => unknown;
  /** Despite its name it also runs after refusals and lost answers: look at `data.success`. */
  onSuccess?: (answer: { data: ChaparResult<TData>; variables: TBody }) => unknown;
  /** The query to fetch again after an answer. */
  invalidateKey?: string | QueryKey;
  /** Text key for when the server says nothing itself. */
  successMessage?: string;
  disableLoading?: boolean;
  disableSuccessMessage?: boolean;
  /** After an accepted request the overlay stays until the next screen is there. */
  continuousLoading?: boolean;
}

/** Sends what the user has asked for, with the overlay, the snackbar and the refresh around it. */
export const usePostRequest = <TBody, TData>(options: PostRequestOptions<TBody, TData>) => {
  const latest = useLatest(options);

  const announce = async (result: ChaparResult<TData>, variables: TBody) => {
    try {
      const { onSuccess, onAccepted } = latest.current;
      await onSuccess?.({ data: result, variables });
      if (result.success) await onAccepted?.(result.data, variables);
    } catch (error) {
      // The server has answered: what fails afterwards must not make it look as if it had not.
      Logger.log({ fileName: 'usePostRequest', description: 'onSuccess', log: error });
    }
  };

  /** Resolves after failures too: look at `success`. */
  const send = async (argument: TBody | undefined): Promise<ChaparResult<TData>> => {
    const variables = latest.current.body ?? argument ?? ({} as TBody);
    const result = await settle(
      () => latest.current.service(variables),
      latest.current.service.name,
    );
    void announce(result, variables);

    const { invalidateKey, successMessage, disableSuccessMessage } = latest.current;
    if (invalidateKey && !result.mayBeDone) QueryFunctions.fetchQuery([invalidateKey].flat());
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
