/*
 * Picks a bank's logo, the Vandar image or a generic bank icon, in that order of precedence.
 */
import type { Bank } from '#/constants/banks';
import { IMAGE_SRC } from '#/constants/images';
import { SvIcon, SvImage } from '#/kit';

type CreditCardImageProps = { bankInfo?: Bank | null; isVandar?: boolean; size?: number };

/**
 * Used for both fallbacks: the `size` prop affects only the logo of a known bank.
 */
const OTHER_SIZE = 24;

/** The logo of a card's bank. */
export const CreditCardImage = ({ bankInfo, isVandar, size = 32 }: CreditCardImageProps) => {
  if (bankInfo) {
    const source = IMAGE_SRC.BANKS(bankInfo.nickname.toLowerCase());
    return <SvImage source={source} size={size} resizeMode="cover" />;
  }
  if (isVandar) return <SvImage source={IMAGE_SRC.VANDAR} size={OTHER_SIZE} />;
  return <SvIcon name="account_balance" size={OTHER_SIZE} iconColor="main" />;
};
