import { useQuery } from '@tanstack/react-query';
import { EMPTY_STRING } from '#/constants/identifiers';
import { Referral, UserReferral } from '#/models/referral';
import type { ChaparResult } from '#/services/chapar/types';
import type { InviteLinkRecord, UserReferralInfo } from '#/services/user/referral';
import { UserChapar } from '#/services/user/userChapar';
import { useAppSelector } from '#/state/hooks';
import { rejectIfFailed } from '../requests/rejectIfFailed';
import { useFocusQuery, useTransitionEnd } from '../ui/screenEvents';

/** The invite links, shared by the hooks below. */
const REFERRAL_LINKS_QUERY_KEY = ['home-referral-links'];

const toLinks = ({ links }: { links: InviteLinkRecord[] }) =>
  links.map((link) => new Referral(link));

/** For a card on a tab: fetches once, when the tab is first focused. */
export const useFocusReferralLinks = () =>
  useFocusQuery({
    queryKey: REFERRAL_LINKS_QUERY_KEY,
    queryFn: UserChapar.getReferralLinks,
    select: toLinks,
  });

const readLinks = ({ data }: ChaparResult<{ links: InviteLinkRecord[] }>) => data && toLinks(data);

/** For the page of invite links: fetches when its transition has ended, and on refresh. */
export const useReferralLinks = () => {
  const { data, isPending, isError, refetch } = useQuery({
    queryKey: REFERRAL_LINKS_QUERY_KEY,
    queryFn: () => rejectIfFailed(UserChapar.getReferralLinks()),
    select: readLinks,
    enabled: false,
  });
  useTransitionEnd(refetch);
  return { data, isLoading: isPending && !isError, isError, onRefresh: refetch };
};

const toUserReferral = ({ data }: ChaparResult<{ userReferralInfo: UserReferralInfo }>) =>
  UserReferral.from(data?.userReferralInfo) ?? null;

/** The number of invited friends and the income from them, in rial at current prices. */
export const useReferralStatistics = () => {
  const { data, isLoading } = useQuery({
    queryKey: ['user-referral'],
    queryFn: () => rejectIfFailed(UserChapar.getUserReferralInfo()),
    select: toUserReferral,
  });
  return {
    isLoading,
    invitees: data ? String(data.refCount) : EMPTY_STRING,
    earned: useAppSelector(() => data?.totalEarned() ?? EMPTY_STRING),
  };
};
