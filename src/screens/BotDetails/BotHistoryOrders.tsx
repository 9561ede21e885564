/*
 * Lists the executed orders of a bot page by page, with their total count in a card above. The
 * pagination hook supplies the orders, the count and the callbacks for the next page and for a
 * retry. Each order becomes a card whose amounts are formatted with the precisions of the market's
 * currencies.
 */
import { KeyValue, PaginatedList } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvCard, SvItemSeparator } from '#/kit';
import { FundFunctions } from '#/models/currencyLookup';
import type { Pair } from '#/models/pair';
import type { Id } from '#/services/bot/endpoints';
import { GlobalStyles } from '#/theme/globalStyles';
import { useSpotGridHistoryOrders } from './botDetailsData';
import { OrderSide } from './OrderSide';
import type { SpotGridBotOrder } from './spotGridBotOrder';

const CAPTION = { variant: 'caption-regular' } as const;

const BotHistoryOrderCard = ({ market, order }: { market: Pair; order: SpotGridBotOrder }) => {
  const text = useText({ namespace: 'bot' });
  const { baseCurrency, quoteCurrency } = market;
  // Each name is both the React key and the last part of a text key, so it must exist under
  // `ordersHistory.table`. The price and the total are in the quote currency and the volume is in
  // the base currency. The total has its own money precision, which is looked up separately from
  // the precision of the price.
  const figures = [
    {
      name: 'executedPrice',
      value: `${order.executedPriceStr(quoteCurrency.precision)} ${market.quoteCurrencyName()}`,
    },
    {
      name: 'volume',
      value: `${order.volumeStr(baseCurrency.precision)} ${market.baseCurrencyName()}`,
    },
    {
      name: 'totalPrice',
      value: `${order.totalPriceStr(FundFunctions.moneyPrecision(quoteCurrency))} ${market.quoteCurrencyName()}`,
    },
  ] as const;
  return (
    <SvCard variant="outlined" style={GlobalStyles.gp2}>
      <KeyValue
        label={order.executedDateStr()}
        labelProps={{ ...CAPTION, color: 'textPrimary', ltr: true }}
        valueComponent={<OrderSide order={order} />}
      />
      {figures.map(({ name, value }) => (
        <KeyValue
          key={name}
          label={text(`ordersHistory.table.${name}`)}
          labelProps={CAPTION}
          value={value}
          valueProps={CAPTION}
        />
      ))}
    </SvCard>
  );
};

/** The executed orders of a bot, newest first. */
export const BotHistoryOrders = ({ botId, market }: { botId: Id; market?: Pair }) => {
  const text = useText({ namespace: 'bot' });
  const { executedOrders, ordersCount, hasNextPage, historyLoading, onFetchMore, onRetry } =
    useSpotGridHistoryOrders({ id: botId });
  // A card can't be formatted without the market's currencies, so the rows stay empty until
  // `market` is given. The count card is hidden only if a request failed and there are no orders
  // at all. If a failure comes after some orders were loaded, both the orders and the count stay
  // visible.
  return (
    <PaginatedList
      nestedScrollEnabled
      list={executedOrders}
      renderItem={({ item }) =>
        market ? <BotHistoryOrderCard market={market} order={item} /> : null
      }
      hasMore={hasNextPage}
      isLoading={historyLoading}
      onFetchMore={onFetchMore}
      onRetry={onRetry}
      ItemSeparatorComponent={SvItemSeparator}
      ListHeaderComponentStyle={GlobalStyles.mb4}
      ListHeaderComponent={
        onRetry && executedOrders.length === 0 ? null : (
          <SvCard bgColor="backgroundPaper" topRounded bottomRounded>
            <KeyValue label={text('ordersHistory.executedOrdersCount')} value={ordersCount} />
          </SvCard>
        )
      }
    />
  );
};
