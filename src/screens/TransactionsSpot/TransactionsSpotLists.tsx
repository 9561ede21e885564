/*
 * Provides the three lists of the spot history: deposits, withdrawals and trades. Deposits and
 * withdrawals share a switch between rial and crypto, whose index decides both the query and
 * whether the currency filter applies. Trades have a switch for the side instead. The currency
 * comes from the screen's context, while each switch is local state of its list. The withdrawal
 * list also settles the withdrawals that the route asked to look for.
 */
import { useIsFocused, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { HistoryList, OrderList, TransactionCard } from '#/components';
import { MarketType } from '#/constants/enums';
import { useOrderList } from '#/data/money/orderLists';
import { useDeposits, useWithdraws } from '#/data/money/spotTransactions';
import { endUnfinished } from '#/data/money/unfinishedWithdraws';
import { useText } from '#/data/ui/useText';
import { SvSwitchController, SvView } from '#/kit';
import type { Deposit, Withdraw } from '#/models/transaction';
import { GlobalStyles } from '#/theme/globalStyles';
import { TransactionsSpotHeader } from './TransactionsSpotHeader';
import { useTransactionsSpotContext } from './TransactionsSpotProvider';

/**
 * The order must match the texts of the switch in VariantHeader, because only the index passes
 * between them: 0 is rial and 1 is crypto.
 */
const VARIANTS = ['rial', 'cryptocurrency'] as const;
const CRYPTO = VARIANTS.indexOf('cryptocurrency');

/** The choice between rial and crypto. Only crypto can be filtered by currency. */
const useVariant = () => {
  const { currencyId, currencyVariant } = useTransactionsSpotContext();
  // The context gives only the starting position. A later change of parameters, such as a return
  // from the filter screen without a variant, leaves the switch where the user put it.
  const [index, setIndex] = useState(currencyVariant === 'cryptocurrency' ? CRYPTO : 0);
  return {
    index,
    setIndex,
    key: [currencyId ?? 0, index],
    filter: {
      currencyType: VARIANTS[index],
      currencyId: index === CRYPTO ? currencyId : undefined,
    },
  };
};

type VariantHeaderProps = Pick<ReturnType<typeof useVariant>, 'index' | 'setIndex'>;

/**
 * The filter button is hidden for rial, where the currency is left out of the query.
 */
const VariantHeader = ({ index, setIndex }: VariantHeaderProps) => {
  const text = useText();
  const { currencyId } = useTransactionsSpotContext();
  return (
    <TransactionsSpotHeader currencyId={currencyId} show={index === CRYPTO}>
      <SvSwitchController
        variant="tertiary"
        values={[text('rial'), text('crypto')]}
        selectedIndex={index}
        onChange={setIndex}
      />
    </TransactionsSpotHeader>
  );
};

type ListViewProps = { onPress: (transaction: object) => void };

type VariantListProps = ListViewProps & {
  variant: VariantHeaderProps;
  history: ReturnType<typeof useDeposits> | ReturnType<typeof useWithdraws>;
};

/**
 * Receives the finished query result, so that deposits and withdrawals can use the same layout
 * though their hooks differ.
 */
const VariantList = ({ variant, history, onPress }: VariantListProps) => {
  const renderItem = useCallback(
    ({ item }: { item: Deposit | Withdraw }) => (
      <TransactionCard
        transaction={item}
        bgColor="background"
        onPress={() => onPress(item.getInterface())}
      />
    ),
    [onPress],
  );
  return (
    <SvView style={GlobalStyles.flex1}>
      <VariantHeader {...variant} />
      <HistoryList {...history} renderItem={renderItem} />
    </SvView>
  );
};

export const TransactionsSpotDepositView = ({ onPress }: ListViewProps) => {
  const { key, filter, ...variant } = useVariant();
  const deposits = useDeposits({ queryKey: ['transactions-deposit', ...key], filter });
  return <VariantList variant={variant} history={deposits} onPress={onPress} />;
};

export const TransactionsSpotWithdrawView = ({ onPress }: ListViewProps) => {
  const { key, filter, ...variant } = useVariant();
  const { currencyVariant, soughtWithdraws } = useTransactionsSpotContext();
  // Unique to this instance of the screen; it enters the query key only if there are withdrawals
  // to look for, and otherwise the cached list can be reused.
  const page = useRoute().key;
  const withdraws = useWithdraws({
    // The route's key avoids the cache: unfinished withdrawals have to be checked in a fresh list.
    queryKey: ['transactions-withdraw', ...key, soughtWithdraws && page],
    filter,
  });
  // All three must hold: the screen has focus, the list has loaded, and the switch stands on the
  // variant named by the route. Sought crypto withdrawals can't be settled by a loaded rial list,
  // and with no variant in the route this stays false.
  const isSeen =
    useIsFocused() && withdraws.data !== undefined && filter.currencyType === currencyVariant;
  useEffect(() => {
    // Matches only the ids named by the route; without such a list the test is false for each
    // record.
    if (isSeen) endUnfinished(({ id }) => Boolean(soughtWithdraws?.includes(id)));
  }, [isSeen, soughtWithdraws]);
  return <VariantList variant={variant} history={withdraws} onPress={onPress} />;
};

/**
 * Positions match the texts of the switch below, so index 1 selects BUY.
 */
const SIDES = ['ALL', 'BUY', 'SELL'] as const;

export const TransactionsSpotTradeView = () => {
  const text = useText();
  const { currencyId } = useTransactionsSpotContext();
  const [side, setSide] = useState<(typeof SIDES)[number]>('ALL');
  // ALL and a missing currency become undefined in the filter, which leaves that condition out,
  // while the key holds ALL and 0 for them.
  const trades = useOrderList({
    queryKey: ['spot-trades-history', 'of-currency', currencyId ?? 0, side],
    filter: {
      states: ['PARTIALLY_EXECUTED', 'EXECUTED'],
      side: side === 'ALL' ? undefined : side,
      currencies: currencyId ? [currencyId] : undefined,
      marketType: MarketType.SPOT,
    },
  });
  return (
    <SvView style={GlobalStyles.flex1}>
      <TransactionsSpotHeader currencyId={currencyId}>
        <SvSwitchController
          variant="tertiary"
          values={[text('all'), text('buy'), text('sell')]}
          selectedIndex={0}
          onChange={(index) => setSide(SIDES[index] ?? 'ALL')}
        />
      </TransactionsSpotHeader>
      <OrderList {...trades} variant="traded" />
    </SvView>
  );
};
