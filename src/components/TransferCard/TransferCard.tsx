/*
 * Draws a transfer between accounts as a card in a minimal or a detailed layout. A shared hook
 * turns the transfer into ready-made texts and a status element, and the layouts merely arrange
 * them. A lookup table maps the variant's name to its layout, and its keys are also the type of
 * the prop.
 */
import { KeyValue } from '#/components/KeyValue/KeyValue';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useCurrency } from '#/data/markets/currencies';
import { useText } from '#/data/ui/useText';
import { SvCard, SvStatus, SvText, SvView } from '#/kit';
import type { TextKey } from '#/locales';
import type { AccountTransaction } from '#/models/accountTransaction';
import { GlobalStyles } from '#/theme/globalStyles';

type VariantProps = { transfer: AccountTransaction };

/**
 * Shared by both layouts so that they word and format a transfer alike. It also returns `text`,
 * which the detailed layout needs for its labels.
 */
const useTransferTexts = (transfer: AccountTransaction) => {
  const text = useText({ namespace: 'margin' });
  // The transfer holds just a currency id; the symbol and the number of decimals come from the
  // currency.
  const { symbol, precision } = useCurrency(transfer.currencyId);
  // The key is built at run time, hence the cast: the compiler can't check that the text exists.
  // An action "ABC" becomes "transactions.abc". For an action without a text, the raw value is
  // given as the fallback, or the placeholder if there is no action at all.
  const action = `transactions.${transfer.balanceAction?.toLowerCase()}` as TextKey<'margin'>;
  return {
    text,
    action: text(action, { orElse: transfer.balanceAction ?? EMPTY_STRING }),
    symbol: symbol.toUpperCase(),
    amount: transfer.amountStr(precision, 'TRANSFER'),
    // The server only lists completed transfers.
    status: <SvStatus variant="success" size="sm" message={text('transactions.status.done')} />,
  };
};

/**
 * Two lines: action and amount, then date and status. The amount and its symbol form one
 * left-to-right text, which keeps their order in a right-to-left layout.
 */
const TransferCardMinimal = ({ transfer }: VariantProps) => {
  const { action, amount, symbol, status } = useTransferTexts(transfer);
  return (
    <>
      <SvView style={GlobalStyles.flexRowBetween}>
        <SvText variant="body2-medium">{action}</SvText>
        <SvText ltr variant="body2-medium">{`${amount} ${symbol}`}</SvText>
      </SvView>
      <SvView style={GlobalStyles.flexRowBetween}>
        <SvText ltr variant="caption-regular" color="textSecondary">
          {transfer.dateStr()}
        </SvText>
        {status}
      </SvView>
    </>
  );
};

/**
 * Labelled rows. The first one uses the currency's symbol as its label, so the amount below is
 * shown without it.
 */
const TransferCardDetailed = ({ transfer }: VariantProps) => {
  const { text, action, amount, symbol, status } = useTransferTexts(transfer);
  return (
    <>
      <KeyValue
        label={symbol}
        labelProps={{ variant: 'body2-medium', color: 'textPrimary' }}
        value={transfer.dateStr()}
        valueProps={{ ltr: true }}
      />
      <KeyValue label={text('transactions.table.account')} value={action} />
      <KeyValue
        label={text('transactions.table.value')}
        value={amount}
        valueProps={{ ltr: true }}
      />
      <KeyValue label={text('transactions.table.status')} valueComponent={status} />
    </>
  );
};

/**
 * A new layout needs just an entry here: the type of `variant` follows from the keys.
 */
const VARIANTS = { minimal: TransferCardMinimal, detailed: TransferCardDetailed };

type TransferCardProps = VariantProps & { variant?: keyof typeof VARIANTS };

/** A completed transfer in a list. */
export const TransferCard = ({ transfer, variant = 'minimal' }: TransferCardProps) => {
  const Variant = VARIANTS[variant];
  return (
    <SvCard bgColor="background" topRounded bottomRounded style={GlobalStyles.gp2}>
      <Variant transfer={transfer} />
    </SvCard>
  );
};
