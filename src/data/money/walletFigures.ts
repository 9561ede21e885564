/*
 * Works out what the user's balances are worth in rials and groups them for display, by account
 * type or by currency. A single balance is valued first, less its debt, and the totals add up
 * those values. Currency data and prices are looked up at call time, so results are not updated
 * when prices change. Both groupings end in the same sort, which puts one chosen item ahead of the
 * rest.
 */
import { AccountType } from '#/constants/enums';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { CurrencyFundDetails } from '#/models/currencyFundDetails';
import { SearchingFunctions } from '#/models/currencyLookup';
import { UserFundDetail } from '#/models/userFundDetail';
import { MathLib } from '#/utils/mathLib';

type Balance = { currencyId: number; total: number; debt: number };

/** Truncated to the currency's decimals before multiplying: smaller fractions can't be spent. */
const netRialEq = ({ currencyId, total, debt }: Balance): number => {
  const { precision } = SearchingFunctions.findCurrencyById(currencyId);
  // Total and debt are cut separately, then subtracted: with one decimal, 0.79 and 0.1 give 0.7 -
  // 0.1 = 0.6. The net is negative if more is owed than held.
  const net = MathLib.cut(
    MathLib.sub(MathLib.cut(total, precision), MathLib.cut(debt, precision)),
    precision,
  );
  // Rials need no price: the net amount is the value.
  if (currencyId === RIAL_CURRENCY_ID) return net;
  return MathLib.cut(MathLib.mul(net, SearchingFunctions.findPairPriceByCurrencyId(currencyId)), 0);
};

/**
 * No balances give 0. One unknown amount (NaN) makes the whole sum NaN.
 */
const calcUserFundTotalRialEq = (balances: readonly Balance[] = []): number =>
  balances.reduce((sum, balance) => MathLib.add(sum, netRialEq(balance)), 0);

/** Items that match `isFirst`, followed by the others in descending order of value. */
const sortByValue = <Item>(
  items: Item[],
  isFirst: (item: Item) => boolean,
  worthOf: (item: Item) => number,
): Item[] =>
  items
    .map((item) => ({ item, value: isFirst(item) ? Number.POSITIVE_INFINITY : worthOf(item) || 0 }))
    .sort((a, b) => (a.value === b.value ? 0 : b.value - a.value))
    .map(({ item }) => item);

/** Calculations for the wallet screens, at the last prices when the function is called. */
export const WalletFunctions = {
  /** Merges the accounts of each type into one; the main account comes first. */
  groupAndCombineBalances(details: readonly UserFundDetail[]): UserFundDetail[] {
    const types = [...new Set(details.map(({ accountType }) => accountType))];
    // The first account of a type supplies the fields other than `id` and `balances`. The new `id`
    // is the type's place in order of first appearance, given before sorting, so it differs from
    // the final position.
    const accounts = types.flatMap((type, id) => {
      const ofType = details.filter(({ accountType }) => accountType === type);
      const [first] = ofType;
      const balances = ofType.flatMap((detail) => detail.balances);
      return first ? new UserFundDetail({ ...first, id, balances }) : [];
    });
    return sortByValue(
      accounts,
      ({ accountType }) => accountType === AccountType.MAIN,
      ({ total }) => total,
    );
  },

  calcUserFundTotalRialEq,

  calcUserFundDetailTotalRialEq: (accounts: readonly { balances: readonly Balance[] }[] = []) =>
    accounts.reduce((sum, { balances }) => MathLib.add(sum, calcUserFundTotalRialEq(balances)), 0),

  /** One entry for each currency with a value, rial first. */
  calcGroupByCurrencyId(details: readonly UserFundDetail[]): CurrencyFundDetails[] {
    const currencies = new Map<number, CurrencyFundDetails['accounts']>();
    for (const { accountType, balances } of details) {
      for (const fund of balances) {
        // Funds stay apart by account type within a currency, so that an entry can also tell how
        // much each type holds.
        const accounts = currencies.get(fund.currencyId) ?? {};
        const funds = [...(accounts[accountType] ?? []), fund];
        currencies.set(fund.currencyId, { ...accounts, [accountType]: funds });
      }
    }
    // Sorting by id first gives currencies of equal value a fixed order, because the later sort is
    // stable. The filter drops entries with a zero amount or value but keeps unknown ones, as NaN
    // is not equal to 0.
    const held = [...currencies]
      .sort(([a], [b]) => a - b)
      .map(([currencyId, accounts]) => new CurrencyFundDetails({ currencyId, accounts }))
      .filter((details) => details.total() !== 0 && details.totalRialEq !== 0);
    // Rial leads even when its value is negative. An unknown value is sorted as 0.
    return sortByValue(
      held,
      ({ currencyId }) => currencyId === RIAL_CURRENCY_ID,
      ({ totalRialEq }) => totalRialEq,
    );
  },
};
