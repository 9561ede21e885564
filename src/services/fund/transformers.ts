/*
 * Turns replies about the user's funds into the records that the app uses, renaming fields and
 * passing amounts through `amountDTO`. Row transformers convert one item each; the DTO functions
 * apply them to whole replies and add what the reply lacks, such as the account around the
 * balances. Paged lists share `pagedDTO`, which takes its rows from the payload and its pagination
 * from the response's meta data.
 */
import { AccountType } from '#/constants/enums';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { MathLib } from '#/utils/mathLib';
import { amountDTO, otpDTO, paginationDTO } from '../chapar/mappings';
import { listOrEmpty, readRows } from '../chapar/readRows';
import type { ChaparMeta, PagedList } from '../chapar/types';
import type { AccountDetailRecord, UserFundBalance } from '../wallet/types';
import type {
  DepositRecord,
  ReferralBonusRecord,
  ServerDeposit,
  ServerFund,
  ServerReferralBonus,
  ServerWithdraw,
  ServerWithdrawRequestResult,
  UserCommission,
  WithdrawRecord,
  WithdrawRequestResult,
} from './types';

export const fundTransformer = (fund: ServerFund): UserFundBalance => {
  const total = amountDTO(fund.total_nr);
  // `null` means that no amount is in orders; if the field is missing, the amount is unknown (NaN).
  const inOrder = Number(fund.in_order_nr);
  // `available` is not sent by the server but computed: a total of 10 with 3 in orders leaves 7.
  // These rows know no accounts or loans, hence the null account and the zero debt and interest.
  return {
    currencyId: fund.currency_id,
    total,
    inOrder,
    available: MathLib.sub(total, inOrder),
    accountId: null,
    debt: 0,
    interest: 0,
  };
};

/**
 * The literal `type` lets code that mixes deposits and withdrawals in one list tell them apart.
 * The server's deposit has no tag, so the record says null.
 */
export const depositTransformer = (deposit: ServerDeposit): DepositRecord => ({
  type: 'deposit',
  address: deposit.address,
  amount: amountDTO(deposit.amount_nr),
  createdAtMS: deposit.created_at_ms,
  currencyId: deposit.currency_id,
  id: deposit.id,
  link: deposit.link,
  network: deposit.network,
  txid: deposit.txid,
  confirm: deposit.confirm,
  tag: null,
});

/**
 * The English status name falls back to `fa_name` when it is missing or empty, which is why `||`
 * is used and not `??`: with `fa_name` "X" alone, both languages show "X". A missing `status` or
 * `verification_status` gives undefined members instead of an exception.
 */
export const withdrawTransformer = (withdraw: ServerWithdraw): WithdrawRecord => ({
  type: 'withdraw',
  canBeCanceled: withdraw.can_be_canceled,
  createdAt: withdraw.created_at,
  hasTag: withdraw.has_tag,
  id: withdraw.id,
  isCreated: withdraw.is_created,
  networkId: withdraw.network_id,
  networkName: withdraw.network_name,
  status: {
    en: withdraw.status?.en_name || withdraw.status?.fa_name,
    fa: withdraw.status?.fa_name,
  },
  statusId: withdraw.status_id,
  verifiable: withdraw.verifiable,
  verificationStatus: {
    cellNumber: withdraw.verification_status?.cell_number,
    remained: withdraw.verification_status?.remained,
    verified: withdraw.verification_status?.verified,
  },
  address: withdraw.address,
  amount: amountDTO(withdraw.amount_nr),
  createdAtMS: withdraw.created_at_ms,
  currencyId: withdraw.currency_id,
  link: withdraw.link,
  txid: withdraw.txid,
});

export const referralBonusTransformer = (bonus: ServerReferralBonus): ReferralBonusRecord => ({
  id: bonus.id,
  amount: amountDTO(bonus.amount),
  currencyId: bonus.currency_id,
  createdAtMs: bonus.created_at_ms,
});

/** Returns the balances of users without separate wallet accounts as one main account. */
export const getFundsDTO = (payload?: ServerFund[]): { funds: AccountDetailRecord[] } => ({
  funds: [
    {
      accountType: AccountType.MAIN,
      balances: readRows(payload ?? [], fundTransformer),
      id: 0,
      name: '',
    },
  ],
});

const ZERO_RIAL_FUND: ServerFund = { currency_id: RIAL_CURRENCY_ID, total_nr: 0, in_order_nr: 0 };

export const getSingleFundDTO = (payload: ServerFund[] | undefined, currencyId: number) => ({
  fund: fundTransformer(payload?.find((fund) => fund.currency_id === currencyId) ?? ZERO_RIAL_FUND),
});

/**
 * The reply holds just the available amount. `total` and `inOrder` are filled with 0, so the rule
 * of `fundTransformer` that available is total minus in orders does not hold here: 5 available
 * comes with a total of 0. Do not read the total from this result.
 */
export const getAvailableFundDTO = (
  payload: number,
  currencyId: number,
): { fund: UserFundBalance } => ({
  fund: {
    currencyId,
    total: 0,
    inOrder: 0,
    available: amountDTO(payload),
    accountId: null,
    debt: 0,
    interest: 0,
  },
});

/**
 * Takes the row transformer first and returns the function that `chapar` calls with payload and
 * meta data. A null or missing payload is treated as an empty list, while the pagination is still
 * read from the meta data.
 */
const pagedDTO =
  <TServer, TRecord>(transformer: (row: TServer) => TRecord) =>
  (
    payload: readonly TServer[] | null | undefined,
    { pagination }: ChaparMeta,
  ): PagedList<TRecord> => ({
    dataList: readRows(payload ?? [], transformer),
    pagination: paginationDTO(pagination),
  });

/**
 * Runs when the module loads, so it has to stay below `pagedDTO` and the transformers: a `const`
 * cannot be read before its declaration has run.
 */
export const getDepositsDTO = pagedDTO(depositTransformer);
export const getWithdrawsDTO = pagedDTO(withdrawTransformer);

/**
 * Not exported, because the payload of bonuses has to go through `listOrEmpty` first, a step that
 * the deposit and withdrawal lists do not have.
 */
const bonusesDTO = pagedDTO(referralBonusTransformer);
export const getReferralBonusesDTO = (
  payload: ServerReferralBonus[] | undefined,
  meta: ChaparMeta,
) => bonusesDTO(listOrEmpty(payload), meta);

/**
 * Without a `verification_status`, the phone is empty, `verified` is false and the remaining time
 * counts as 0. The spread of `otpDTO` supplies the `otp` field that the result type requires.
 */
export const requestWithdrawDTO = (
  payload: ServerWithdrawRequestResult,
): WithdrawRequestResult => ({
  withdrawId: payload.withdraw_id,
  smsVerification: payload.sms_verification,
  verificationStatus: {
    phone: payload.verification_status?.cell_number ?? '',
    verified: payload.verification_status?.verified ?? false,
  },
  ...otpDTO(payload.verification_status?.remained ?? 0),
});

/**
 * Here the phone and remaining time lie at the top level of the reply and have no defaults, unlike
 * in `requestWithdrawDTO`.
 */
export const resendRequestWithdrawDTO = (payload: { cell_number: string; remained: number }) => ({
  phone: payload.cell_number,
  ...otpDTO(payload.remained),
});

export const getUserCommissionDTO = (payload: {
  commissionLevel: UserCommission;
}): { commission: UserCommission } => {
  // Copies three named fields, so anything else in the level is dropped. A reply without
  // `commissionLevel` throws here, since undefined cannot be destructured.
  const { next, current, isLastLevel } = payload.commissionLevel;
  return { commission: { next, current, isLastLevel } };
};
