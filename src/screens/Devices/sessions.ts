/*
 * Loads the active sessions and removes one or all of the others. The hooks are tied together by
 * `SESSIONS_QUERY_KEY`: the query caches the response under it, and both removals name it as the
 * key to invalidate, so that the list is fetched again. `toSessions` splits the cached response
 * into current and other sessions when it is read.
 */
import { useQuery } from '@tanstack/react-query';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { ActiveSession } from '#/models/logins';
import type { ChaparResult } from '#/services/chapar/types';
import type { SessionRecord } from '#/services/user/types';
import { UserChapar } from '#/services/user/userChapar';

const SESSIONS_QUERY_KEY = 'get-active-sessions';

/**
 * A response without data gives two empty arrays. Otherwise the order is kept: of three sessions
 * with the second one current, `other` holds the first and the third.
 */
const toSessions = ({ data }: ChaparResult<{ activeSessions: SessionRecord[] }>) => {
  const sessions = (data?.activeSessions ?? []).map((session) => new ActiveSession(session));
  return {
    current: sessions.filter(({ current }) => current),
    other: sessions.filter(({ current }) => !current),
  };
};

const NONE = { current: [], other: [] };

export const useGetActiveSessions = () => {
  const { data, isLoading, isError, refetch } = useQuery({
    queryKey: [SESSIONS_QUERY_KEY],
    queryFn: () => rejectIfFailed(UserChapar.getActiveSessions()),
    select: toSessions,
  });
  // `isEmpty` tests `data` and not the fallback `NONE`, so it is false before the first load. If a
  // later refetch fails, the earlier `data` remains and `isUnknown` stays false, which keeps the
  // loaded list on screen.
  return {
    sessions: data ?? NONE,
    refetch,
    isLoading,
    isEmpty: data?.current.length === 0 && data.other.length === 0,
    /** The sessions could not be loaded. */
    isUnknown: isError && !data,
  };
};

/** Calls `onSuccess` even if the server refuses: the refetched list shows the current sessions. */
export const useRemoveSession = (id: number | undefined, onSuccess: () => void) => {
  const { onSendPostRequest } = usePostRequest({
    service: UserChapar.removeActiveSession,
    invalidateKey: SESSIONS_QUERY_KEY,
    onSuccess: ({ data }) => {
      // Without a reply it is unknown whether the session has ended, so the caller is not told
      // that it is done.
      if (!data.noReply) onSuccess();
    },
  });
  return {
    onRemoveSession: () => {
      if (id !== undefined) void onSendPostRequest(id);
    },
  };
};

export const useRemoveAllSession = () => {
  const { onSendPostRequest } = usePostRequest({
    service: () => UserChapar.removeAllActiveSessions(),
    invalidateKey: SESSIONS_QUERY_KEY,
  });
  return { removeAllSessions: () => void onSendPostRequest() };
};
