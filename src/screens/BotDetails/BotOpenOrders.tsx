/*
 * Shows the open orders of a bot in two columns, buy next to sell, below a card with figures and a
 * bar with the counts. One hook loads the orders and splits them by side, and the last price comes
 * from the market data. While the bot is being created, only its first order is shown, with the
 * same figures. Without an order there is an empty list, and a failed first load gives a retry
 * view instead.
 */
import { KeyValue, PaginatedListFailed } from '#/components';
import { usePairLastTradePriceStr } from '#/data/markets/pairs';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvCard, SvScrollView, SvText, SvView } from '#/kit';
import { EmptyList, ListLayout } from '#/layouts';
import type { SpotGridBot } from '#/models/bots/spotGridBot';
import type { Pair } from '#/models/pair';
import { BASE_RADIUS, GlobalStyles } from '#/theme/globalStyles';
import { useSpotGridOpenOrders } from './botDetailsData';
import { OrderSide } from './OrderSide';
import type { SpotGridBotOrder } from './spotGridBotOrder';

/**
 * The same fixed height in both columns keeps the rows of the buy and sell side level with each
 * other.
 */
const ROW_HEIGHT = 22;
const BAR_HEIGHT = 32;
const BAR_RADIUS = BASE_RADIUS * 2;

/**
 * Used by the initial order and by the head of the list. Both strings are already formatted but
 * have no unit, so the component that shows them adds the currency name.
 */
type Figures = { market: Pair; perGridVolume: string; price: string };

/** The first order of a new bot. It provides the currencies for the orders that follow. */
const BotInitialOrder = ({
  order,
  market,
  perGridVolume,
  price,
}: Figures & { order: SpotGridBotOrder }) => {
  const text = useText({ namespace: 'bot' });
  const { baseCurrency, quoteCurrency } = market;
  // Prices are quoted in the quote currency and volumes in the base currency. These two helpers
  // keep the units apart in the rows below.
  const inQuote = (amount: string) => `${amount} ${market.quoteCurrencyName()}`;
  const inBase = (amount: string) => `${amount} ${market.baseCurrencyName()}`;
  return (
    <SvCard bgColor="backgroundPaper" topRounded bottomRounded style={GlobalStyles.gp3}>
      <KeyValue
        label={text('openOrders.startOrder.title')}
        valueComponent={<OrderSide order={order} />}
      />
      <KeyValue
        label={text('openOrders.startOrder.price')}
        value={inQuote(order.submittedPriceStr(quoteCurrency.precision))}
      />
      <KeyValue
        label={text('openOrders.startOrder.volume')}
        value={inBase(order.volumeStr(baseCurrency.precision))}
      />
      <KeyValue label={text('openOrders.lastPrice')} value={inQuote(price)} />
      <KeyValue label={text('openOrders.perGridVolume')} value={inBase(perGridVolume)} />
    </SvCard>
  );
};

type Counts = { buyOrdersCount: number; sellOrdersCount: number };

/** A bar with the numbers of buy and sell orders. */
const SidesBar = ({ buyOrdersCount, sellOrdersCount }: Counts) => {
  const text = useText();
  const { colors } = useAppTheme();
  // The order matters: the first side has its text at the start of the bar, the second at the end.
  // It also matches the order of the columns below the bar.
  const sides = [
    { label: text('buy'), count: buyOrdersCount, color: 'textSuccess', pale: 'success50' },
    { label: text('sell'), count: sellOrdersCount, color: 'textError', pale: 'error50' },
  ] as const;
  // Each side grows from a basis of 0 in proportion to its count, so 6 buy and 2 sell orders take
  // about three quarters and one quarter of the bar. A side without orders has no padding and no
  // text. It therefore takes no width, and the other side fills the bar.
  return (
    <SvView
      style={[
        GlobalStyles.flexRow,
        { height: BAR_HEIGHT, borderRadius: BAR_RADIUS, overflow: 'hidden' },
      ]}
    >
      {sides.map(({ label, count, color, pale }, place) => (
        <SvView
          key={label}
          style={[
            place === 0 ? GlobalStyles.flexRowStart : GlobalStyles.flexRowEnd,
            count > 0 && GlobalStyles.px2,
            { flexGrow: count, flexShrink: 1, flexBasis: 0, backgroundColor: colors[pale] },
          ]}
        >
          {count > 0 ? (
            <SvText variant="caption-medium" color={color} numberOfLines={1}>
              {`${label} ${count}`}
            </SvText>
          ) : null}
        </SvView>
      ))}
    </SvView>
  );
};

const BotOpenOrdersHead = ({ market, perGridVolume, price, ...counts }: Figures & Counts) => {
  const text = useText({ namespace: 'bot' });
  // The index title is there twice, once for the outer edge of each column, and the price title in
  // the middle serves both. Because of the repeated title, the place is used as the React key.
  const titles = [
    text('openOrders.index'),
    text('openOrders.price', { unit: market.quoteCurrencyName() }),
    text('openOrders.index'),
  ];
  // The row with the last price is left out as long as the price is an empty text. The volume row
  // doesn't depend on it.
  return (
    <SvView style={GlobalStyles.gp4}>
      <SvCard bgColor="backgroundPaper" topRounded bottomRounded style={GlobalStyles.gp3}>
        <KeyValue
          label={text('openOrders.perGridVolume')}
          value={`${perGridVolume} ${market.baseCurrencyName()}`}
        />
        {price ? (
          <KeyValue
            label={text('openOrders.lastPrice')}
            value={`${price} ${market.quoteCurrencyName()}`}
          />
        ) : null}
      </SvCard>
      <SidesBar {...counts} />
      <SvView style={GlobalStyles.flexRowBetween}>
        {titles.map((title, place) => (
          <SvText key={place} variant="caption-regular" color="textSecondary">
            {title}
          </SvText>
        ))}
      </SvView>
    </SvView>
  );
};

/** The row numbers are at the outer edges, so that the prices of both columns are side by side. */
const OrdersColumn = ({ orders, precision }: { orders: SpotGridBotOrder[]; precision: number }) => (
  <SvView style={GlobalStyles.flex}>
    {orders.map((order, place) => {
      // Any side other than "BUY" is drawn as a sell order. The caller passes orders of one side
      // per column, so all rows of a column run in the same direction, and the numbers start at 1
      // in each.
      const isBuy = order.orderSide === 'BUY';
      return (
        <SvView
          key={order.id}
          style={[
            GlobalStyles.justifyContentBetween,
            GlobalStyles.alignItemsCenter,
            isBuy ? GlobalStyles.flexRow : GlobalStyles.flexRowReverse,
            { height: ROW_HEIGHT },
          ]}
        >
          <SvText variant="caption-regular" color="textSecondary">
            {place + 1}
          </SvText>
          <SvText ltr variant="caption-medium" color={isBuy ? 'textSuccess' : 'textError'}>
            {order.submittedPriceStr(precision)}
          </SvText>
        </SvView>
      );
    })}
  </SvView>
);

/**
 * Needs a loaded bot, because the market and its currencies are read without a check.
 */
export const BotOpenOrders = ({ bot }: { bot: SpotGridBot }) => {
  const { pair: market, isCreating } = bot;
  const { orders, buyOrders, sellOrders, ordersLoading, onRetry } = useSpotGridOpenOrders(bot);
  // One of these values comes from a hook, so the object has to be built before the early return
  // below.
  const figures = {
    market,
    perGridVolume: bot.perGridVolumeStr(),
    price: usePairLastTradePriceStr(market.pairId),
  };
  if (onRetry) return <PaginatedListFailed onRetry={onRetry} />;
  // Undefined before the first response as well as for an empty list of orders.
  const first = orders?.[0];
  // The empty state covers two cases. A bot in creation that has an order shows that order as its
  // initial one, and any bot without orders shows the empty list. The columns appear only if there
  // is an order and the creation is over.
  return (
    <ListLayout
      isLoading={ordersLoading}
      isEmpty={isCreating || !first}
      emptyComponent={first ? <BotInitialOrder {...figures} order={first} /> : <EmptyList />}
    >
      <SvScrollView fullscreen nestedScrollEnabled>
        <BotOpenOrdersHead
          {...figures}
          buyOrdersCount={buyOrders?.length ?? 0}
          sellOrdersCount={sellOrders?.length ?? 0}
        />
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp6, GlobalStyles.pt2]}>
          {[buyOrders, sellOrders].map((side, place) => (
            <OrdersColumn
              key={place}
              orders={side ?? []}
              precision={market.quoteCurrency.precision}
            />
          ))}
        </SvView>
      </SvScrollView>
    </ListLayout>
  );
};
