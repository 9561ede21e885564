/*
 * Renders samples of the order book, order cards and order inputs. The book reads market data
 * through hooks, while the cards use two fixed orders built at module load. Trading starts the
 * currency and pair jobs, then shows the inputs, a switch that mounts or unmounts the book, and
 * the orders. State stays within each section, so closing the book doesn't affect an open trade
 * dialog or the chosen side.
 */
import { useState } from 'react';
import {
  ActivateInput,
  CancelAllOrders,
  CancelOrder,
  ChangeOrderSide,
  CircularProgress,
  OrderbookList,
  OrderbookLoading,
  OrderCard,
  OrderStatus,
  OrdersWeight,
  TradeDetails,
} from '#/components';
import { useOrderbook } from '#/data/markets/orderbook';
import { usePair } from '#/data/markets/pairs';
import { useCurrenciesJob, usePairsJob } from '#/jobs/marketJobs';
import { SvButton2, SvText, SvView } from '#/kit';
import { UserOrder } from '#/models/userOrder';
import { GlobalStyles } from '#/theme/globalStyles';
import { Sample } from '../Sample';

const STATUSES = [
  'OPEN',
  'PARTIALLY_EXECUTED',
  'EXECUTED',
  'CANCELED',
  'PENDING',
  'FAILED',
] as const;

/**
 * The amounts agree with each other, so keep them in step when changing one: 120.5 × 1,012,340 =
 * 121,986,970 for amountQuote, 40.25 × 1,012,000 = 40,733,000 for totalPayment, and 40.25 / 120.5
 * is about 33.4 percent. Date.now() runs once, when the module loads.
 */
const ORDER = new UserOrder({
  id: 7,
  pairId: 11,
  side: 'BUY',
  orderType: 'LIMIT',
  createdAtMS: Date.now(),
  status: 'OPEN',
  amount: 120.5,
  price: 1_012_340,
  stopPrice: 0,
  limitPrice: 0,
  stopLimitPrice: 0,
  executedPrice: 1_012_000,
  filled: 40.25,
  commission: 0.0123,
  accountId: 0,
  netReceived: 0,
  isMargin: false,
  percent: 33.4,
  totalPayment: 40_733_000,
  amountQuote: 121_986_970,
});

/**
 * Starts from the plain fields of ORDER and overrides those listed after the spread; placed before
 * it, they would be overwritten. The reason carries both languages.
 */
const SOLD = new UserOrder({
  ...ORDER.getInterface(),
  side: 'SELL',
  orderType: 'Stop Limit',
  status: 'PARTIALLY_EXECUTED',
  percent: 0,
  reason: { fa: 'مقدار سفارش از موجودی شما بیشتر بود و سفارش لغو شد.', en: 'Not enough balance' },
});

const Book = () => {
  // Both currencies of the pair are read below without a check, so usePair has to return a
  // complete pair from the first render.
  const pair = usePair(11);
  const { buyList, sellList, isLoading } = useOrderbook({ pair });
  const [price, setPrice] = useState<number>();
  // Both lists get the same onPress, so the price in the sample's title is the last one pressed on
  // either side.
  const shared = {
    baseCurrencyPrecision: pair.baseCurrency.precision,
    quoteCurrencyPrecision: pair.quoteCurrency.precision,
    loading: isLoading,
    onPress: setPrice,
  };
  // slice copies before reverse works in place, so sellList keeps its order for OrdersWeight
  // below. With ten sells, rows 4 to 10 are taken and handed over as 10 to 4, to a list that is
  // itself inverted. On the buy side the third row is copied with isForCurrentUser set, to show
  // the marking without changing the hook's data; with fewer than three buys no row is marked.
  return (
    <Sample name={`OrderbookList, OrdersWeight ${price ?? ''}`}>
      <SvView row style={GlobalStyles.gp2}>
        <OrderbookList
          {...shared}
          reverse
          orderbooks={sellList.slice(-7).reverse()}
          flatListProps={{ inverted: true }}
        />
        <OrderbookList
          {...shared}
          orderbooks={buyList
            .slice(0, 7)
            .map((row, index) => (index === 2 ? { ...row, isForCurrentUser: true } : row))}
        />
      </SvView>
      <OrdersWeight buyOrders={buyList} sellOrders={sellList} loading={isLoading} />
      <OrdersWeight buyOrders={[]} sellOrders={sellList} />
      <OrdersWeight buyOrders={[]} sellOrders={[]} loading />
      <OrderbookLoading length={2} />
    </Sample>
  );
};

const Orders = () => {
  // One TradeDetails serves all the cards: the pressed order is stored here, and null means the
  // dialog is closed.
  const [shown, setShown] = useState<UserOrder | null>(null);
  return (
    <>
      {(['contained', 'executed', 'traded', 'list', 'row'] as const).map((variant) => (
        <Sample key={variant} name={`OrderCard ${variant}`}>
          <OrderCard variant={variant} order={ORDER} onPress={() => setShown(ORDER)} />
          <OrderCard variant={variant} order={SOLD} onPress={() => setShown(SOLD)} />
        </Sample>
      ))}
      <TradeDetails open={shown !== null} order={shown} onClose={() => setShown(null)} />
      <Sample name="OrderStatus, CircularProgress" row>
        {STATUSES.map((status) => (
          <OrderStatus key={status} status={status} />
        ))}
        <CircularProgress />
        <CircularProgress value={100} orderSide="BUY" />
        <CircularProgress value={33.4} orderSide="SELL" size={64} />
      </Sample>
      <Sample name="CancelOrder, CancelAllOrders" row>
        <CancelOrder />
        <CancelOrder variant="text-button" />
        <CancelOrder variant="icon" />
        <CancelAllOrders pairId={11} />
        <CancelAllOrders pairId={11} hideOthers />
        <CancelAllOrders pairId={11} isEmpty />
      </Sample>
    </>
  );
};

const Inputs = () => {
  // The three ChangeOrderSide samples share this value, so a change in one shows in the others.
  const [side, setSide] = useState('BUY');
  // The text and the active flag live in one object, so onChange has to deliver both together.
  const [limit, setLimit] = useState({ value: '', active: false });
  return (
    <>
      <Sample name="ChangeOrderSide">
        <ChangeOrderSide value={side} onChange={setSide} />
        <ChangeOrderSide value={side} onChange={setSide} size="md" disableGap={false} />
        <ChangeOrderSide value={side} onChange={setSide} mode="leverage" />
      </Sample>
      <Sample name="ActivateInput">
        <ActivateInput
          label="حد سود"
          tooltip="با رسیدن قیمت به این مقدار، موقعیت بسته می‌شود."
          symbol="USDT"
          value={limit}
          onChange={setLimit}
          CurrencyInputProps={{ precision: 2, label: 'قیمت' }}
        />
      </Sample>
    </>
  );
};

export const Trading = () => {
  // These jobs are called here and not in Book, so they keep running while the book is switched
  // off.
  useCurrenciesJob();
  usePairsJob();
  // Switching off unmounts Book, which ends its use of the order book hook and forgets the pressed
  // price.
  const [withBook, setWithBook] = useState(true);
  return (
    <>
      <Inputs />
      <SvButton2 size="sm" variant="text" onPress={() => setWithBook(!withBook)}>
        {withBook ? 'Stop the book' : 'Follow the book'}
      </SvButton2>
      {withBook ? <Book /> : <SvText>-</SvText>}
      <Orders />
    </>
  );
};
