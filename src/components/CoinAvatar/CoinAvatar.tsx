/*
 * Chooses between three avatars by the data that the props carry: a list of currencies first, then
 * a single currency, and a market otherwise.
 */
import {
  CurrencyAvatar,
  type CurrencyAvatarProps,
  CurrencyListAvatar,
  type CurrencyListAvatarProps,
} from './CurrencyAvatar';
import { PairAvatar, type PairAvatarProps } from './PairAvatar';

export type CoinAvatarProps = CurrencyListAvatarProps | CurrencyAvatarProps | PairAvatarProps;

/** Icons and names of a currency, several currencies or a market. */
export const CoinAvatar = (props: CoinAvatarProps) => {
  // The truthiness check lets a key that is present but undefined fall through to the next case.
  // An empty list still counts as a list.
  if ('currencyList' in props && props.currencyList) return <CurrencyListAvatar {...props} />;
  if ('currency' in props && props.currency) return <CurrencyAvatar {...props} />;
  return <PairAvatar {...(props as PairAvatarProps)} />;
};
