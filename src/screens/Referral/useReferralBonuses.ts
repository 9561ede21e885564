import { useChaparPagination } from '#/data/requests/useChaparPagination';
import { ReferralBonus } from '#/models/referral';
import { FundChapar } from '#/services/fund/fundChapar';

/** One list for the section and the page. */
export const useReferralBonuses = () =>
  useChaparPagination({
    queryKey: ['user-referral-bonuses'],
    queryFn: ({ pageParam }) => FundChapar.getReferralBonuses({ offset: pageParam }),
    select: (bonus) => new ReferralBonus(bonus),
  });
