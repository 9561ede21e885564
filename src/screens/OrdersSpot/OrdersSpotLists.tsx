/*
 * Draws the three spot lists: open orders, order history and trade history. Open orders can be
 * filtered by side, and the order history can leave out cancelled orders; the views read and
 * change these filters through the context, while the rows come from the hooks in `spotOrders`. A
 * press on a row goes to the caller's `onPress`.
 */
import { OrderList } from '#/components';
import { listedStatuses } from '#/data/money/orderLists';
import { useText } from '#/data/ui/useText';
import { SvCheckbox, SvSelect, SvText, SvView } from '#/kit';
import type { UserOrderRecord } from '#/models/userOrder';
import { GlobalStyles, LIST_BOTTOM_SHEET_HEIGHT } from '#/theme/globalStyles';
import { useOrdersSpotContext } from './OrdersSpotProvider';
import { useSpotOpenOrders, useSpotOrdersHistory, useSpotTradesHistory } from './spotOrders';

type ListViewProps = { onPress: (order: UserOrderRecord) => void };

const SIDES = [
  { value: 'ALL', text: 'all' },
  { value: 'BUY', text: 'buy' },
  { value: 'SELL', text: 'sell' },
] as const;

/**
 * Derived from `SIDES`, so a new entry there extends the type as well.
 */
type SideFilter = (typeof SIDES)[number]['value'];

const ROW_HEIGHT = 40;
/**
 * The row height is used here and again in `listItemStyle`, so both have to change together. The
 * number of rows follows `SIDES`, at present 3, and the sheet is 40 higher than the list.
 */
const LIST_HEIGHT = LIST_BOTTOM_SHEET_HEIGHT(SIDES.length, ROW_HEIGHT, 80);
const SHEET_HEIGHT = LIST_HEIGHT + 40;

/** The style of the headers, which stay visible above the list while it scrolls or loads. */
const HEADER = [GlobalStyles.flexRowStart, GlobalStyles.gp2, GlobalStyles.pb3];

type OpenOrdersHeaderProps = {
  value?: SideFilter | null;
  onChange: (side: SideFilter) => void;
};

export const OpenOrdersHeader = ({ value, onChange }: OpenOrdersHeaderProps) => {
  const text = useText();
  return (
    <SvView style={HEADER}>
      <SvText variant="body2-regular">{text('side')}</SvText>
      <SvSelect<SideFilter>
        size="sm"
        modalTitle={text('side')}
        items={SIDES.map((side) => ({ value: side.value, label: text(side.text) }))}
        value={value}
        onChange={onChange}
        height={SHEET_HEIGHT}
        listWrapperStyle={{ height: LIST_HEIGHT }}
        listItemStyle={{ height: ROW_HEIGHT }}
        containerStyle={{ width: 120 }}
      />
    </SvView>
  );
};

type OrdersHistoryHeaderProps = { value: boolean; onChange: () => void };

/**
 * `onChange` carries no value: the box shows its new state only when the owner passes a new
 * `value`.
 */
export const OrdersHistoryHeader = ({ value, onChange }: OrdersHistoryHeaderProps) => (
  <SvView style={HEADER}>
    <SvCheckbox
      label={useText({ namespace: 'trade' })('hideCancels')}
      value={value}
      onChange={onChange}
    />
  </SvView>
);

export const OrdersSpotOpenOrdersView = ({ onPress }: ListViewProps) => {
  const { orderSide, setOrderSide } = useOrdersSpotContext();
  // `useSpotOpenOrders` is a hook although it is called inside the JSX, so it must not move behind
  // a condition.
  return (
    <SvView style={GlobalStyles.flex1}>
      <OpenOrdersHeader value={orderSide} onChange={setOrderSide} />
      <OrderList {...useSpotOpenOrders()} onPress={onPress} />
    </SvView>
  );
};

export const OrdersSpotOrdersHistoryView = ({ onPress }: ListViewProps) => {
  const { toggleCancel, ...params } = useOrdersSpotContext();
  // The box says "hide" while the filter names what is listed, hence the negation: with CANCELED
  // among the statuses the box is empty, without it the box is ticked.
  return (
    <SvView style={GlobalStyles.flex1}>
      <OrdersHistoryHeader
        value={!listedStatuses(params).includes('CANCELED')}
        onChange={toggleCancel}
      />
      <OrderList {...useSpotOrdersHistory()} variant="executed" onPress={onPress} />
    </SvView>
  );
};

export const OrdersSpotTradesHistoryView = ({ onPress }: ListViewProps) => (
  <OrderList {...useSpotTradesHistory()} variant="traded" onPress={onPress} />
);
