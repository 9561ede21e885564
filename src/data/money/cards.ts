import { useQuery } from '@tanstack/react-query';
import { CreditCard } from '#/models/creditCard';
import type { ChaparResult } from '#/services/chapar/types';
import { DepositChapar } from '#/services/deposit/depositChapar';
import type { DepositCard } from '#/services/deposit/types';
import type { CreditCardRecord } from '#/services/user/cards';
import { UserChapar } from '#/services/user/userChapar';
import { answered } from '../requests/answered';

const toCards = ({ data }: ChaparResult<{ creditCards: CreditCardRecord[] }>): CreditCard[] =>
  data?.creditCards.map((card) => new CreditCard(card)) ?? [];

/** The user's registered cards and bank accounts. */
export const useCreditCards = (enabled = true) =>
  useQuery({
    queryKey: ['credit-cards'],
    queryFn: () => answered(UserChapar.getCreditCards()),
    enabled,
    select: toCards,
  });

const toCard = ({ data }: ChaparResult<DepositCard | null>): CreditCard | null =>
  data ? new CreditCard(data) : null;

/** The exchange's own card or bank account, to which users transfer rials. */
export const useDepositCards = (type: 'card' | 'account') =>
  useQuery({
    queryKey: ['cards', type],
    queryFn: () => answered(DepositChapar.getDepositCards(type)),
    select: toCard,
  });
