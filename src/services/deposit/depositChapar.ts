/*
 * Fetches the card or account for a deposit: the kind selects the URL, and `getDepositCardDTO`
 * turns the reply into a record or null.
 */
import { chapar } from '#/services/chapar/chapar';
import {
  GET_DEPOSIT_ACCOUNT_CARD_LIST,
  GET_DEPOSIT_BRIDGE_CARD_LIST,
  GET_DEPOSIT_CARD_LIST,
} from './endpoints';
import { getDepositCardDTO } from './transformers';
import type { DepositKind } from './types';

/**
 * The `Record` type makes the compiler demand a URL for each `DepositKind`, so a new kind cannot
 * be added without one.
 */
const ENDPOINTS: Record<DepositKind, string> = {
  card: GET_DEPOSIT_CARD_LIST,
  account: GET_DEPOSIT_ACCOUNT_CARD_LIST,
  bridge: GET_DEPOSIT_BRIDGE_CARD_LIST,
};

export const DepositChapar = {
  getDepositCards: (kind: DepositKind) =>
    chapar.sendChapar(ENDPOINTS[kind], { method: 'get', setToken: true, dto: getDepositCardDTO }),
};
