/*
 * Manages the user's invite links and reads the referral summary. Reads go through the DTOs, which
 * rename the fields and pass bonus and income amounts through `amountDTO`. Changes share the
 * `POST` options and have no DTO, so callers must fetch the links again to see the effect, for
 * instance which link is now the default.
 */
import { chapar } from '../chapar/chapar';
import { amountDTO } from '../chapar/mappings';
import { listOrEmpty, readRows } from '../chapar/readRows';
import type { BilingualText } from '../chapar/types';

export const GET_REFERRAL_LINKS_EP = 'users/me/invite_links';
export const GET_REFERRAL_INFO_EP = 'users/me/referral_info';
export const SEND_INVITE_SMS_EP = 'users/me/send_invite_sms';
export const CREATE_INVITE_LINK_EP = 'users/me/make_invite_link';
export const MAKE_INVITE_LINK_DEFAULT_EP = 'users/me/set_default_invite_link';
export const DELETE_INVITE_LINK_EP = 'users/me/delete_invite_link';

export interface ServerInviteLink {
  id: number;
  description: string;
  friends_count: number;
  guest_bonus_amount: number;
  invite_code: string;
  /**
   * May be a boolean or 0 and 1; `referralTransformer` makes it a boolean, and `createInviteLink`
   * sends 1 or 0.
   */
  is_default: boolean | number;
  my_bonus_amount: number;
  ref_code: string;
  url: string;
}

export interface InviteLinkRecord {
  id: number;
  description: string;
  friendsCount: number;
  guestBonus: number;
  inviteCode: string;
  isDefault: boolean;
  myBonus: number;
  refCode: string;
  url: string;
}

export interface ServerReferralInfo {
  description: BilingualText;
  /**
   * May be absent while `description` is still sent, so the app's `referralInfo` is optional too.
   */
  referral_info?: {
    ref_count: number;
    more_info_url: string;
    referral_code: string;
    referrals?: { currency_id: number; income: number }[];
  };
}

export interface UserReferralInfo {
  description: BilingualText;
  referralInfo?: {
    refCount: number;
    moreInfoUrl: string;
    referralCode: string;
    /**
     * Always a list when `referralInfo` is there, even if the server leaves `referrals` out.
     */
    referrals: { currencyId: number; income: number }[];
  };
}

export interface NewInviteLink {
  description: string;
  isDefault: boolean;
  /** The inviting user's own share in percent, as typed. */
  myBonusAmount: string;
}

/**
 * `guestBonus` and `myBonus` drop the word "amount" from the server's names. Both go through
 * `amountDTO`, as does the income in `getReferralInfoDTO`.
 */
export const referralTransformer = (link: ServerInviteLink): InviteLinkRecord => ({
  id: link.id,
  description: link.description,
  friendsCount: link.friends_count,
  guestBonus: amountDTO(link.guest_bonus_amount),
  inviteCode: link.invite_code,
  isDefault: Boolean(link.is_default),
  myBonus: amountDTO(link.my_bonus_amount),
  refCode: link.ref_code,
  url: link.url,
});

/**
 * A null or missing answer gives an empty list.
 */
export const getReferralLinksDTO = (
  links?: ServerInviteLink[] | null,
): { links: InviteLinkRecord[] } => ({
  links: readRows(listOrEmpty(links), referralTransformer),
});

/**
 * `info &&` keeps an absent summary undefined instead of building one full of undefined members.
 * Each income stays tied to its currency id; amounts of different currencies are not added up.
 */
export const getReferralInfoDTO = ({
  description,
  referral_info: info,
}: ServerReferralInfo): { userReferralInfo: UserReferralInfo } => ({
  userReferralInfo: {
    description,
    referralInfo: info && {
      refCount: info.ref_count,
      moreInfoUrl: info.more_info_url,
      referralCode: info.referral_code,
      referrals: (info.referrals ?? []).map(({ currency_id, income }) => ({
        currencyId: currency_id,
        income: amountDTO(income),
      })),
    },
  },
});

const GET = { method: 'get', setToken: true } as const;
/**
 * `callTimingFn` is part of the shared options, so each operation built on this constant has it; a
 * new one that must not have it needs its own options.
 */
const POST = { method: 'post', setToken: true, callTimingFn: true } as const;

export const userReferralOperations = {
  getReferralLinks: () =>
    chapar.sendChapar(GET_REFERRAL_LINKS_EP, { ...GET, dto: getReferralLinksDTO }),

  getUserReferralInfo: () =>
    chapar.sendChapar(GET_REFERRAL_INFO_EP, { ...GET, dto: getReferralInfoDTO }),

  // The phone number is sent as `number`, not `phone`.
  sendInviteSMS: ({ phone }: { phone: string }) =>
    chapar.sendChapar(SEND_INVITE_SMS_EP, { ...POST, body: { number: phone } }),

  // `myBonusAmount` goes out as the text the user typed, without conversion or a range check, so
  // validation belongs in the caller. The boolean becomes 1 or 0: `isDefault: true` is sent as
  // `is_default: 1`.
  createInviteLink: ({ description, isDefault, myBonusAmount }: NewInviteLink) =>
    chapar.sendChapar(CREATE_INVITE_LINK_EP, {
      ...POST,
      body: { description, is_default: isDefault ? 1 : 0, my_bonus_amount: myBonusAmount },
    }),

  // Names only the new default link; nothing is sent about the one that was default before.
  makeInviteLinkDefault: ({ id }: { id: number }) =>
    chapar.sendChapar(MAKE_INVITE_LINK_DEFAULT_EP, { ...POST, body: { id } }),

  deleteInviteLink: ({ id }: { id: number }) =>
    chapar.sendChapar(DELETE_INVITE_LINK_EP, { ...POST, body: { id } }),
};
