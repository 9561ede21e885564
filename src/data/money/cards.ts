/*
 * Provides two kinds of `CreditCard` models through React Query: the user's own cards as a list,
 * and a single deposit card or account per type. The cache holds the raw responses, and `select`
 * builds the models from them.
 */
import { useQuery } from '@tanstack/react-query';
import { CreditCard } from '#/models/creditCard';
import type { ChaparResult } from '#/services/chapar/types';
import { DepositChapar } from '#/services/deposit/depositChapar';
import type { DepositCard } from '#/services/deposit/types';
import type { CreditCardRecord } from '#/services/user/cards';
import { UserChapar } from '#/services/user/userChapar';
import { QueryFunctions } from '#/state/queryClient';
import { rejectIfFailed } from '../requests/rejectIfFailed';

/**
 * Declared outside the hook, so React Query runs it again only for a new response, not on each
 * render.
 */
const toCards = ({ data }: ChaparResult<{ creditCards: CreditCardRecord[] }>): CreditCard[] =>
  data?.creditCards.map((card) => new CreditCard(card)) ?? [];

/**
 * Shared by the hook and `refetchCreditCards`, which must address the same cache entry.
 */
const CREDIT_CARDS = ['credit-cards'];

const refetchCreditCards = () => QueryFunctions.fetchQuery(CREDIT_CARDS);

/** The user's registered cards and bank accounts. */
export const useCreditCards = (enabled = true) => {
  const { data, isLoading, isFetching, isError } = useQuery({
    queryKey: CREDIT_CARDS,
    queryFn: () => rejectIfFailed(UserChapar.getCreditCards()),
    enabled,
    select: toCards,
  });
  return { data, isLoading, isFetching, isError, refetch: refetchCreditCards };
};

/**
 * Null means that the response had no card; while there is no response, the hook's `data` is
 * undefined.
 */
const toCard = ({ data }: ChaparResult<DepositCard | null>): CreditCard | null =>
  data ? new CreditCard(data) : null;

/** The exchange's own card or bank account, to which users transfer rials. */
export const useDepositCards = (type: 'card' | 'account') =>
  useQuery({
    queryKey: ['cards', type],
    queryFn: () => rejectIfFailed(DepositChapar.getDepositCards(type)),
    select: toCard,
  });
