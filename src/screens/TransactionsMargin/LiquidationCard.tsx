/*
 * Draws one liquidation record as a card: a summary that is in view at once, and a collapsible
 * part with the balances per currency. The card owns two pieces of state, whether the details are
 * open and which set of balances is chosen, and passes the chosen set down as a plain prop.
 * Amounts and dates are formatted by the model's own methods, so the components here only place
 * finished strings. Translations come from the margin namespace.
 */
import { useState } from 'react';
import { CoinAvatar, KeyValue } from '#/components';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard, SvCollapse, SvText, SvTextButton, SvView } from '#/kit';
import {
  LIQUIDATION_BALANCES_TYPES,
  type Liquidation,
  type LiquidationBalance,
  type LiquidationBalancesType,
} from '#/models/liquidation';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * The array order is the order of the rows in the summary. Each key must have an entry in the
 * values object of Summary, and "as const" keeps the keys literal so that the compiler can check
 * this lookup.
 */
export const liquidationHistoryItems = [
  { key: 'startedAt', text: 'liquidation.startedAt' },
  { key: 'endedAt', text: 'liquidation.endedAt' },
  { key: 'ratio', text: 'liquidation.ratio' },
  { key: 'total', text: 'liquidation.rialTotal' },
  { key: 'debt', text: 'liquidation.rialDebt' },
] as const;

const LABEL = { variant: 'caption-medium', color: 'textPrimary' } as const;
/**
 * Values are forced left to right, so that dates and numbers keep their order of characters in a
 * right-to-left layout.
 */
const VALUE = { variant: 'caption-semiBold', color: 'textPrimary', ltr: true } as const;
const UNIT = { variant: 'caption-semiBold', color: 'textPrimary' } as const;

const Summary = ({ liquidation }: { liquidation: Liquidation }) => {
  const text = useText({ namespace: 'margin' });
  // Each entry is spread into its row's KeyValue, so an entry may carry further props. Only the
  // two rial amounts have a postfix; the dates and the ratio go without a unit.
  const values = {
    startedAt: { value: liquidation.startedAtStr() },
    endedAt: { value: liquidation.endedAtStr() },
    ratio: { value: String(liquidation.ratio) },
    total: { value: liquidation.rialTotalAmountStr(), postfix: 'IRR' },
    debt: { value: liquidation.rialDebtAmountStr(), postfix: 'IRR' },
  };
  return liquidationHistoryItems.map((item) => (
    <KeyValue
      key={item.key}
      label={text(item.text)}
      labelProps={LABEL}
      valueProps={VALUE}
      postfixProps={UNIT}
      {...values[item.key]}
    />
  ));
};

/**
 * Both figures arrive as formatted text; nothing is rounded or converted here.
 */
type BalanceFigureProps = { label: string; value: string; rials: string };

const BalanceFigure = ({ label, value, rials }: BalanceFigureProps) => (
  <KeyValue
    label={label}
    labelProps={{ variant: 'body2-medium', color: 'textPrimary' }}
    valueComponent={
      <SvView style={GlobalStyles.alignItemsEnd}>
        <SvText ltr variant="body2-bold">
          {value}
        </SvText>
        <SvText ltr variant="caption-bold" color="textSecondary">
          {rials}
        </SvText>
      </SvView>
    }
  />
);

type LiquidationBalanceCardProps = {
  balances: LiquidationBalance[];
  balanceType: LiquidationBalancesType;
};

/**
 * Holds no state: a change of balanceType makes each model method return the figures of the other
 * set, while the list of currencies stays the same. The currency id is the React key, so a
 * currency may occur only once in balances.
 */
export const LiquidationBalanceCard = ({ balances, balanceType }: LiquidationBalanceCardProps) => {
  const text = useText({ namespace: 'margin' });
  const { colors } = useAppTheme();
  return (
    <SvView style={[GlobalStyles.w100, GlobalStyles.gp3]}>
      {balances.map((balance) => (
        <SvCard
          key={balance.currencyId}
          disablePadding
          topRounded
          bottomRounded
          style={[GlobalStyles.p3, GlobalStyles.gp2]}
        >
          <SvView
            style={[
              GlobalStyles.pb2,
              // iOS doesn't draw a dashed border if its four sides differ in colour.
              { borderBottomWidth: 1, borderStyle: 'dashed', borderColor: colors.border },
            ]}
          >
            <CoinAvatar currency={balance.currency} variant="primary" size="md" />
          </SvView>
          <BalanceFigure
            label={text('liquidation.total')}
            value={balance.totalStr(balanceType)}
            rials={balance.totalRialStr(balanceType)}
          />
          <BalanceFigure
            label={text('liquidation.debt')}
            value={balance.debtStr(balanceType)}
            rials={balance.debtRialStr(balanceType)}
          />
        </SvCard>
      ))}
    </SvView>
  );
};

export const LiquidationCard = ({ liquidation }: { liquidation: Liquidation }) => {
  const text = useText({ namespace: 'margin' });
  // Starts and ends the details; the same flag picks the arrow and the text of the button below,
  // so these can't disagree with the collapse.
  const { open, onToggle } = useOpenClose();
  // Kept in the card and not inside the collapsed part, so closing and reopening the details
  // leaves the chosen tab as it was. The tabs below come from LIQUIDATION_BALANCES_TYPES, and each
  // type is also the last part of its translation key, so a new type needs a text as well.
  const [balanceType, setBalanceType] = useState<LiquidationBalancesType>('initial');
  return (
    <SvCard variant="outlined" style={[GlobalStyles.w100, GlobalStyles.gp3]}>
      <Summary liquidation={liquidation} />
      <SvCollapse open={open}>
        <SvCard bgColor="background" topRounded bottomRounded style={GlobalStyles.gp4}>
          <SvView role="tablist" style={GlobalStyles.flexRow}>
            {LIQUIDATION_BALANCES_TYPES.map((type) => (
              <SvView key={type} style={[GlobalStyles.w50, GlobalStyles.alignItemsCenter]}>
                <SvTextButton
                  role="tab"
                  aria-selected={type === balanceType}
                  label={text(`liquidation.${type}`)}
                  variant={type === balanceType ? 'textMain' : 'secondary'}
                  textProps={{ variant: 'body1-medium', textAlign: 'center' }}
                  onPress={() => setBalanceType(type)}
                />
              </SvView>
            ))}
          </SvView>
          <LiquidationBalanceCard balances={liquidation.balances} balanceType={balanceType} />
        </SvCard>
      </SvCollapse>
      <SvButton2
        fullWidth
        size="sm"
        variant="text"
        color="secondary"
        endIcon={open ? 'keyboard_arrow_up' : 'keyboard_arrow_down'}
        onPress={onToggle}
      >
        {text(open ? 'liquidation.closeDetails' : 'liquidation.openDetails')}
      </SvButton2>
    </SvCard>
  );
};
