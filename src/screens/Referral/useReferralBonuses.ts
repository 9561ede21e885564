import { useChaparPagination } from '#/data/requests/useChaparPagination';
import { ReferralBonus } from '#/models/referral';
import { FundChapar } from '#/services/fund/fundChapar';

/** Shared by the section on the referral page and the page with all bonuses. */
export const useReferralBonuses = () =>
  useChaparPagination({
    queryKey: ['user-referral-bonuses'],
    queryFn: ({ pageParam }) => FundChapar.getReferralBonuses({ offset: pageParam }),
    select: (bonus) => new ReferralBonus(bonus),
  });
