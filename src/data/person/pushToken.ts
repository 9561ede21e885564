import { useMutation, useQuery } from '@tanstack/react-query';
import { osName } from '#/platform/appInfo';
import { ChaparError } from '#/services/chapar/chapar';
import type { ChaparResult } from '#/services/chapar/types';
import { CodePushChapar } from '#/services/codePush/codePushChapar';
import type { CodePushResponse, UpdateCheck } from '#/services/codePush/types';
import { NotificationsChapar } from '#/services/notifications/notificationsChapar';
import { AccountSlice } from '#/state/account';
import { dropIfUserChanged } from '#/state/asyncAction';
import { useAppDispatch } from '#/state/hooks';
import { useUserSId } from './kyc';

/** Registers the device for the user's push messages and stores the registration's id. */
export const useSetFirebaseToken = () => {
  const dispatch = useAppDispatch();
  return useMutation({
    mutationFn: async (registration: { token: string }) => {
      const result = await dropIfUserChanged(() =>
        NotificationsChapar.setUserFirebaseToken(registration),
      );
      if (result.data?.id) dispatch(AccountSlice.setFirebaseTokenId(result.data.id));
      return result;
    },
  });
};

/** Deletes the push registration; the caller has to clear the stored id. */
export const useDeleteFirebaseToken = () =>
  useMutation({
    mutationFn: (registration: { id: number }) =>
      NotificationsChapar.deleteUserFirebaseToken(registration),
  });

interface UpdateQueryOptions extends Pick<UpdateCheck, 'jsVersion' | 'nativeVersion'> {
  /** In milliseconds. */
  refetchInterval?: number;
  enabled?: boolean;
}

const toUpdate = ({ data }: ChaparResult<CodePushResponse>) => data;

/** The update server's latest response, shared by the whole app. */
export const useCodePushQuery = ({
  jsVersion,
  nativeVersion,
  refetchInterval,
  enabled = false,
}: UpdateQueryOptions) => {
  const sId = useUserSId();
  // eslint-disable-next-line @tanstack/query/exhaustive-deps -- the whole app shares one response
  return useQuery<ChaparResult<CodePushResponse>, ChaparError, CodePushResponse | undefined>({
    queryKey: ['code_push'],
    queryFn: async () => {
      const answer = await CodePushChapar.getLatestVersion({
        platform: osName,
        jsVersion,
        nativeVersion,
        sId,
      });
      // A refusal withdraws the last offer. A lost response doesn't, so it rejects and the offer
      // stays cached.
      if (answer.noReply) throw new ChaparError('', 0, answer);
      return answer;
    },
    enabled,
    refetchInterval,
    select: toUpdate,
  });
};
