/*
 * Lists the details of a withdrawal as label and value rows. OrderRows picks one of three layouts
 * by the type of the order, and each layout builds on the shared Row and LtrRow. Most values come
 * from the order itself; the owner's name, phone number and national code come from the signed-in
 * user.
 */
import { CoinAvatar, KeyValue, type KeyValueProps } from '#/components';
import { GOLD_CURRENCY_ID } from '#/constants/withdraw';
import { useUser } from '#/data/person/user';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';
import { type MoneyOrder, orderAmountStr, type WithdrawOrder } from './withdrawOrder';

/**
 * The given props are spread last, so a caller can override any of these defaults.
 */
export const Row = (props: KeyValueProps) => (
  <KeyValue
    labelProps={{ color: 'textSecondary', style: GlobalStyles.flexShrink }}
    valueProps={{ variant: 'body2-medium' }}
    gap={4}
    {...props}
  />
);

/** Makes a long label wrap before its value does. */
const VALUE_FIRST = { flexShrink: 0, maxWidth: '62%' } as const;

type LtrRowProps = { label: string; value: string; forceEn?: boolean; fitView?: boolean };

/**
 * For values such as addresses and amounts, which must read from left to right even in a Persian
 * layout. The label stays at the top when the value takes several lines.
 */
export const LtrRow = ({ label, value, forceEn, fitView }: LtrRowProps) => (
  <Row
    label={label}
    yAlign="flex-start"
    valueComponent={
      <SvView style={VALUE_FIRST}>
        {/* "right" means the end edge, which is on the left in Persian. */}
        <SvText
          ltr
          forceEn={forceEn}
          fitView={fitView}
          variant="body2-medium"
          textAlign={DeviceFunction.isRTL() ? 'right' : 'left'}
        >
          {value}
        </SvText>
      </SvView>
    }
  />
);

/**
 * Prefers the formatted Sheba number of the card and falls back to the order's address if there is
 * no card. The owner's row is left out until the user is known.
 */
const RialRows = ({ order }: { order: WithdrawOrder }) => {
  const text = useText({ namespace: 'withdraw' });
  const { user } = useUser();
  return (
    <>
      <LtrRow fitView label={text('sheba')} value={order.card?.shebaStr() ?? order.address} />
      {user ? <Row label={text('accountOwner')} value={user.name} /> : null}
      <AmountRow order={order} />
    </>
  );
};

/**
 * Puts the symbol after the amount: "btc" with an amount text of 0.5 reads "0.5 BTC". It asks only
 * for a MoneyOrder, so it isn't tied to a full withdrawal.
 */
export const AmountRow = ({ order }: { order: MoneyOrder }) => {
  const text = useText({ namespace: 'withdraw' });
  return (
    <LtrRow
      label={text('amount')}
      value={`${orderAmountStr(order)} ${order.currency.symbol.toUpperCase()}`}
    />
  );
};

/**
 * The memo row has three cases: a memo is shown as it is, a network with tags but no memo says so
 * openly, and a network without tags gets no row. The withdrawal method depends on whether the
 * order carries a saved address.
 */
const CryptoRows = ({ order }: { order: WithdrawOrder }) => {
  const text = useText({ namespace: 'withdraw' });
  return (
    <>
      <Row
        label={text('currencyName')}
        valueComponent={<CoinAvatar currency={order.currency} size="lg" />}
      />
      <LtrRow forceEn label={text('address')} value={order.address} />
      {order.memo ? (
        <LtrRow forceEn label={text('memo')} value={order.memo} />
      ) : order.network.hasTag ? (
        <Row label={text('memo')} value={text('noMemo')} />
      ) : null}
      <LtrRow forceEn label={text('network', { isCommon: true })} value={order.network.name} />
      <Row
        label={text('withdrawalMethod')}
        value={text(order.savedAddress ? 'withdrawalMethodValue' : 'withdrawalMethodValueNormal')}
      />
      <AmountRow order={order} />
    </>
  );
};

/**
 * Writes the amount itself instead of using AmountRow, because here the symbol comes first.
 */
const CommodityRows = ({ order }: { order: WithdrawOrder }) => {
  const text = useText({ namespace: 'withdraw' });
  // The user may not be there yet. LtrRow accepts only strings, hence the empty fallback for the
  // phone number and the national code.
  const { user } = useUser();
  // Listing the names keeps the composed translation keys typed, so a misspelt one fails to
  // compile. The commission text has two versions: one for GOLD_CURRENCY_ID and the silver one for
  // any other currency.
  const label = (name: 'fullName' | 'phoneNumber' | 'nationalCode' | 'amount' | 'commission') =>
    text(`commodityWithdrawConfirmFields.${name}`);
  return (
    <>
      <Row
        label={text('commodityWithdrawConfirmFields.currency')}
        valueComponent={<CoinAvatar currency={order.currency} size="sm" />}
      />
      <Row label={label('fullName')} value={user?.name} />
      <LtrRow label={label('phoneNumber')} value={user?.cellNumber ?? ''} />
      <LtrRow label={label('nationalCode')} value={user?.nationalCode ?? ''} />
      <LtrRow
        label={label('amount')}
        value={`${order.currency.symbol.toUpperCase()} ${orderAmountStr(order)}`}
      />
      <Row
        label={label('commission')}
        value={text(
          order.currency.currencyId === GOLD_CURRENCY_ID
            ? 'commodityWithdrawConfirmFields.commissionValue'
            : 'commodityWithdrawConfirmFields.silverCommissionValue',
        )}
      />
    </>
  );
};

/**
 * The keys must cover every order type, since OrderRows uses the entry without checking that it
 * exists.
 */
const ROWS = { rial: RialRows, crypto: CryptoRows, gold: CommodityRows };

/** All details of the withdrawal, as they will be sent. */
export const OrderRows = ({ order }: { order: WithdrawOrder }) => {
  // The capital letter matters: JSX would take a lower-case name for a built-in element and not
  // for this variable.
  const Rows = ROWS[order.type];
  return (
    <SvView style={GlobalStyles.gp4}>
      <Rows order={order} />
    </SvView>
  );
};
