/*
 * Draws a deposit or withdrawal as a pressable card with one of two layouts. The outer component
 * picks the layout, the background and whether presses are accepted, then hands the record to the
 * chosen content component. Both layouts take their texts from the record's own formatting methods
 * and leave the status to a shared component, so they differ in arrangement and not in data.
 */
import { KeyValue } from '#/components/KeyValue/KeyValue';
import { NextIcon } from '#/components/NextIcon/NextIcon';
import { useText } from '#/data/ui/useText';
import { SvCard, SvPressable, SvText, SvView } from '#/kit';
import type { Deposit, Withdraw } from '#/models/transaction';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { TransactionStatus } from './TransactionStatus';

export type TransactionCardProps = {
  /** Background of the "contained" variant. */
  bgColor?: ColorToken;
  /**
   * The "list" variant always uses the "background" color and ignores `bgColor`.
   */
  variant?: 'contained' | 'list';
  /**
   * Without a handler the card is disabled and doesn't react to presses.
   */
  onPress?: () => void;
};

type RecordProps = { transaction: Deposit | Withdraw };

/**
 * Labelled rows under the currency's name. The record's type isn't shown here, so the place where
 * the card is used has to make clear whether it is a deposit or a withdrawal.
 */
const Contained = ({ transaction }: RecordProps) => {
  const text = useText();
  // A getter despite its name, so it is read without parentheses.
  const currency = transaction.getCurrency;
  return (
    <>
      <SvView style={GlobalStyles.flexRowBetween}>
        <SvText variant="body2-bold" color="textTitle" style={GlobalStyles.flexShrink}>
          {`${currency.nameText()} (${currency.symbol.toUpperCase()})`}
        </SvText>
        <NextIcon size={24} iconColor="secondary" active={false} />
      </SvView>
      <KeyValue
        label={text('time')}
        value={transaction.createdAtNewStr()}
        valueProps={{ ltr: true }}
      />
      <KeyValue label={text('amount')} value={transaction.amountStr()} valueProps={{ ltr: true }} />
      <KeyValue
        label={text('status')}
        valueComponent={<TransactionStatus transaction={transaction} />}
      />
    </>
  );
};

/**
 * Compact layout of two lines. The record's type serves as the text key of the title and also
 * decides the sign: "+" for a deposit, "-" for a withdrawal. The sign is a text of its own,
 * outside the left-to-right amount, so its position follows the direction of the row.
 */
const List = ({ transaction }: RecordProps) => {
  const text = useText();
  const symbol = transaction.getCurrency.symbol.toUpperCase();
  return (
    <>
      <SvView style={GlobalStyles.flexRowBetween}>
        <SvText variant="body2-medium">{text(transaction.type)}</SvText>
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp1]}>
          <SvText ltr variant="body2-medium">{`${transaction.amountStr()} ${symbol}`}</SvText>
          <SvText variant="body2-medium">{transaction.type === 'deposit' ? '+' : '-'}</SvText>
        </SvView>
      </SvView>
      <SvView style={[GlobalStyles.flexRowBetween, { flexWrap: 'wrap', rowGap: 4 }]}>
        <SvText ltr variant="caption-regular" color="textSecondary">
          {transaction.createdAtNewStr()}
        </SvText>
        <TransactionStatus transaction={transaction} />
      </SvView>
    </>
  );
};

/** A deposit or withdrawal in a list. */
export const TransactionCard = ({
  transaction,
  bgColor,
  variant = 'contained',
  onPress,
}: RecordProps & TransactionCardProps) => {
  const isList = variant === 'list';
  // The capital letter matters: JSX would treat a lowercase name as a built-in element.
  const Content = isList ? List : Contained;
  return (
    <SvPressable touchable disabled={!onPress} onPress={() => onPress?.()}>
      <SvCard
        bgColor={isList ? 'background' : bgColor}
        topRounded
        bottomRounded
        style={GlobalStyles.gp2}
      >
        <Content transaction={transaction} />
      </SvCard>
    </SvPressable>
  );
};
