import { useQuery } from '@tanstack/react-query';
import { CreditCard } from '#/models/creditCard';
import type { ChaparResult } from '#/services/chapar/types';
import type { CreditCardRecord } from '#/services/user/cards';
import { UserChapar } from '#/services/user/userChapar';
import { answered } from '../lists/answered';

const toCards = ({ data }: ChaparResult<{ creditCards: CreditCardRecord[] }>): CreditCard[] =>
  data?.creditCards.map((card) => new CreditCard(card)) ?? [];

/** The cards and bank accounts that the user has registered. */
export const useCreditCards = (enabled = true) =>
  useQuery({
    queryKey: ['credit-cards'],
    queryFn: () => answered(UserChapar.getCreditCards()),
    enabled,
    select: toCards,
  });
