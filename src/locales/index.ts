import enAccountManagement from './en/accountManagement';
import enAddresses from './en/addresses';
import enAuth from './en/auth';
import enBot from './en/bot';
import enCards from './en/cards';
import enCodePush from './en/codePush';
import enCommissions from './en/commissions';
import enCommon from './en/common';
import enConvert from './en/convert';
import enDeposit from './en/deposit';
import enErrors from './en/errors';
import enHome from './en/home';
import enIsolatedMargin from './en/isolatedMargin';
import enKyc from './en/kyc';
import enMargin from './en/margin';
import enMarket from './en/market';
import enNotifications from './en/notifications';
import enOrders from './en/orders';
import enPortfolio from './en/portfolio';
import enQuiz from './en/quiz';
import enReferrals from './en/referrals';
import enSecurity from './en/security';
import enSettings from './en/settings';
import enTrade from './en/trade';
import enTransaction from './en/transaction';
import enTutorial from './en/tutorial';
import enWallet from './en/wallet';
import enWithdraw from './en/withdraw';
import faAccountManagement from './fa/accountManagement';
import faAddresses from './fa/addresses';
import faAuth from './fa/auth';
import faBot from './fa/bot';
import faCards from './fa/cards';
import faCodePush from './fa/codePush';
import faCommissions from './fa/commissions';
import faCommon from './fa/common';
import faConvert from './fa/convert';
import faDeposit from './fa/deposit';
import faErrors from './fa/errors';
import faHome from './fa/home';
import faIsolatedMargin from './fa/isolatedMargin';
import faKyc from './fa/kyc';
import faMargin from './fa/margin';
import faMarket from './fa/market';
import faNotifications from './fa/notifications';
import faOrders from './fa/orders';
import faPortfolio from './fa/portfolio';
import faQuiz from './fa/quiz';
import faReferrals from './fa/referrals';
import faSecurity from './fa/security';
import faSettings from './fa/settings';
import faTrade from './fa/trade';
import faTransaction from './fa/transaction';
import faTutorial from './fa/tutorial';
import faWallet from './fa/wallet';
import faWithdraw from './fa/withdraw';

/** A table: names lead to texts or to further names. */
export type TextTree = { readonly [name: string]: string | TextTree };

export const EnLocales = {
  common: enCommon,
  home: enHome,
  market: enMarket,
  auth: enAuth,
  trade: enTrade,
  wallet: enWallet,
  orders: enOrders,
  cards: enCards,
  transaction: enTransaction,
  withdraw: enWithdraw,
  deposit: enDeposit,
  portfolio: enPortfolio,
  notifications: enNotifications,
  settings: enSettings,
  security: enSecurity,
  commissions: enCommissions,
  referrals: enReferrals,
  kyc: enKyc,
  accountManagement: enAccountManagement,
  margin: enMargin,
  bot: enBot,
  errors: enErrors,
  convert: enConvert,
  isolatedMargin: enIsolatedMargin,
  tutorial: enTutorial,
  codePush: enCodePush,
  addresses: enAddresses,
  quiz: enQuiz,
};

export type Namespace = keyof typeof EnLocales;

export const FaLocals: Record<Namespace, TextTree> = {
  common: faCommon,
  home: faHome,
  market: faMarket,
  auth: faAuth,
  trade: faTrade,
  wallet: faWallet,
  orders: faOrders,
  cards: faCards,
  transaction: faTransaction,
  withdraw: faWithdraw,
  deposit: faDeposit,
  portfolio: faPortfolio,
  notifications: faNotifications,
  settings: faSettings,
  security: faSecurity,
  commissions: faCommissions,
  referrals: faReferrals,
  kyc: faKyc,
  accountManagement: faAccountManagement,
  margin: faMargin,
  bot: faBot,
  errors: faErrors,
  convert: faConvert,
  isolatedMargin: faIsolatedMargin,
  tutorial: faTutorial,
  codePush: faCodePush,
  addresses: faAddresses,
  quiz: faQuiz,
};

type LeafPath<Tree> = {
  [Name in keyof Tree & (string | number)]: Tree[Name] extends string
    ? `${Name}`
    : `${Name}.${LeafPath<Tree[Name]>}`;
}[keyof Tree & (string | number)];

type NodePath<Tree> = {
  [Name in keyof Tree & (string | number)]: Tree[Name] extends string
    ? never
    : `${Name}` | `${Name}.${NodePath<Tree[Name]>}`;
}[keyof Tree & (string | number)];

/** Every key path of a namespace that leads to a text. */
export type TextKey<Name extends Namespace> = {
  [Each in Name]: LeafPath<(typeof EnLocales)[Each]>;
}[Name];
/** Every key path of a namespace that leads to a sub-tree. */
export type TreeKey<Name extends Namespace> = {
  [Each in Name]: NodePath<(typeof EnLocales)[Each]>;
}[Name];

/**
 * `Key` itself when it is put together at run time, else one of `Known`: a key that is written out
 * has to exist.
 */
export type Checked<Key extends string, Known extends string> =
  Record<never, never> extends Record<Key, 1> ? Key : Known;
