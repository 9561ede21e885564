/*
 * Lists the bot accounts of the selected type below the wallet header. The same list shows
 * placeholders during loading and a message when no account is left, so the header and its tabs
 * stay in place in all three cases. A pull on the list refreshes the accounts and the bots.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { RefreshControl } from 'react-native';
import { useFocusScrollTop } from '#/data/ui/screenEvents';
import { SvItemSeparator } from '#/kit';
import { rowWithErrorBoundary } from '#/kit/RowBoundary';
import { useRefreshLook } from '#/kit/SvScrollView';
import { GlobalStyles } from '#/theme/globalStyles';
import { NoFunds } from '../NoFunds';
import { BotFundsLoader } from './BotFundsLoader';
import type { UserFundBot } from './userFundBot';
import { useWalletBotContext } from './WalletBotContext';
import { WalletBotHeader } from './WalletBotHeader';
import { WalletItem } from './WalletItem';

/** A number is a placeholder row. */
type Row = number | UserFundBot;

const PLACEHOLDERS = [0, 1, 2];
/** Keeps the scroll offset when a refresh changes the order of the bots. */
const STAY = { disabled: true };

/**
 * The prefix keeps the keys of placeholders apart from bot ids: row 0 becomes "loading 0", which
 * differs from a bot with the id "0".
 */
const keyOf = (row: Row) => (typeof row === 'number' ? `loading ${row}` : row.botId);
/**
 * FlashList recycles views within one type, so a bot card is never built from a placeholder's
 * view.
 */
const typeOf = (row: Row) => (typeof row === 'number' ? 'loading' : 'bot');
const drawRow = rowWithErrorBoundary(({ item }: { item: Row }) =>
  typeof item === 'number' ? <BotFundsLoader /> : <WalletItem userFundBot={item} />,
);

/**
 * Reads the context itself, because the list renders it without props.
 */
const NoBots = () => <NoFunds accountType="BOT" wallet={useWalletBotContext()} />;

export const WalletBotView = () => {
  const refreshLook = useRefreshLook();
  // Placeholders depend on the accounts only. Bots that are still loading don't hold the rows
  // back.
  const { botFunds, fundsIsLoading, refreshWallet } = useWalletBotContext();
  const list = useRef<FlashListRef<Row>>(null);
  useFocusScrollTop(list);
  return (
    <FlashList<Row>
      ref={list}
      data={fundsIsLoading ? PLACEHOLDERS : botFunds}
      keyExtractor={keyOf}
      maintainVisibleContentPosition={STAY}
      getItemType={typeOf}
      renderItem={drawRow}
      ItemSeparatorComponent={SvItemSeparator}
      ListHeaderComponent={<WalletBotHeader />}
      ListEmptyComponent={NoBots}
      contentContainerStyle={GlobalStyles.pb4}
      showsVerticalScrollIndicator={false}
      refreshControl={
        <RefreshControl {...refreshLook} refreshing={false} onRefresh={refreshWallet} />
      }
    />
  );
};
