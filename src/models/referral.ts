import { HOST_NAME } from '#/constants/env';
import { RIAL_CURRENCY_ID, TETHER_CURRENCY_ID, TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import type { ReferralBonusRecord } from '#/services/fund/types';
import type { InviteLinkRecord, UserReferralInfo } from '#/services/user/referral';
import { getState } from '#/state/access';
import { formatDate } from '#/utils/dateUtils';
import { MathLib } from '#/utils/mathLib';
import { addComma } from '#/utils/numberUtils';
import { SearchingFunctions } from './currencyLookup';
import { TextLang } from './textLang';

const { findPairByCurrencyId, findPairPriceByPairId } = SearchingFunctions;

/** An invite link. Each one splits the friends' trade fees between the user and the friends. */
export class Referral implements InviteLinkRecord {
  readonly id: number;
  readonly refCode: string;
  readonly inviteCode: string;
  readonly friendsCount: number;
  /** The user's and the friend's share of the friend's trade fees, in percent. */
  readonly myBonus: number;
  readonly guestBonus: number;
  readonly description: string;
  readonly isDefault: boolean;
  readonly url: string;

  constructor(link: InviteLinkRecord) {
    this.id = link.id;
    this.refCode = link.refCode;
    this.inviteCode = link.inviteCode;
    this.friendsCount = link.friendsCount;
    this.myBonus = link.myBonus;
    this.guestBonus = link.guestBonus;
    this.description = link.description;
    this.isDefault = Boolean(link.isDefault);
    this.url = link.url;
  }
}

export const findDefaultReferral = (links: readonly Referral[] = []): Referral | undefined =>
  links.find(({ isDefault }) => isDefault) ?? links[0];

/** Income from a friend's trade. */
export class ReferralBonus {
  readonly id: ReferralBonusRecord['id'];
  readonly amount: ReferralBonusRecord['amount'];
  readonly currencyId: number;
  /** In seconds, despite its name. */
  readonly createdAtMs: number;

  constructor({ id, amount, currencyId, createdAtMs }: ReferralBonusRecord) {
    this.id = id;
    this.amount = amount;
    this.currencyId = Number(currencyId);
    this.createdAtMs = Number(createdAtMs);
  }

  date(): string {
    return formatDate(this.createdAtMs * 1000);
  }
}

/** Last price of a currency in rials, converted through tether if there is no rial market. */
const rialPriceOf = (currencyId: number): number => {
  const rialPair = findPairByCurrencyId(currencyId);
  if (rialPair) return findPairPriceByPairId(rialPair.pairId);
  const tetherPair = Object.values(getState().Dictionary.pairs).find(
    ({ baseCurrency, quoteCurrency }) =>
      baseCurrency.currencyId === currencyId && quoteCurrency.currencyId === TETHER_CURRENCY_ID,
  );
  if (!tetherPair) return 0;
  return MathLib.mul(
    findPairPriceByPairId(tetherPair.pairId),
    findPairPriceByPairId(TETHER_RIAL_PAIR_ID),
  );
};

/** The user's total income from invited friends. */
export class UserReferral {
  readonly description: TextLang;
  readonly moreInfoUrl: string;
  readonly referralCode: string;
  readonly refCount: number;
  /** `income` is an amount in the currency `currencyId`. */
  readonly referrals: { currencyId: number; income: number }[];

  constructor({
    description,
    referralInfo,
  }: UserReferralInfo & { referralInfo: NonNullable<UserReferralInfo['referralInfo']> }) {
    this.description = new TextLang(description);
    this.moreInfoUrl = referralInfo.moreInfoUrl;
    this.referralCode = referralInfo.referralCode;
    this.refCount = Number(referralInfo.refCount);
    this.referrals = referralInfo.referrals;
  }

  /** Returns undefined for a response without `referralInfo`. */
  static from(info?: UserReferralInfo): UserReferral | undefined {
    return info?.referralInfo && new UserReferral({ ...info, referralInfo: info.referralInfo });
  }

  /** In whole rials, at the last prices at the time of the call. */
  totalEarned(): string {
    const total = this.referrals
      .filter(({ income }) => income > 0)
      .reduce((sum, { currencyId, income }) => {
        const price = currencyId === RIAL_CURRENCY_ID ? 1 : rialPriceOf(currencyId);
        return MathLib.add(sum, MathLib.mul(income, price));
      }, 0);
    return addComma(total, { precision: 0 });
  }

  descriptionText(): string {
    return this.description.text;
  }

  moreInfoLink(): string {
    return this.moreInfoUrl;
  }

  invitationLink(): string {
    return `${HOST_NAME}/exchange/pt/signup?ref-code=${encodeURIComponent(this.referralCode)}`;
  }
}
