/*
 * Renders one translated sentence with the minimum amount, or nothing while there is no currency
 * or amount to name. The rial takes its own path through the code: it has separate translations,
 * is shown by name instead of symbol, and is the only currency with a loading placeholder.
 */
import { EMPTY_STRING } from '#/constants/identifiers';
import { SvHint, SvShimmer, SvText } from '#/kit';
import { RichText } from '#/locales/RichText';
import type { Currency } from '#/models/currency';
import { isolateDirection } from '#/utils/languageUtils';

type DepositWithdrawMinAmountHintProps = {
  type: 'withdraw' | 'deposit';
  /** The formatted amount. */
  minAmount: string;
  currency?: Currency | null;
  network?: string;
  error?: boolean;
  isLoading?: boolean;
};

/**
 * Defined outside the component, so that every render reuses the same elements.
 */
const BOLD = [
  <SvText key="amount" variant="body2-bold" />,
  <SvText key="unit" variant="body2-bold" />,
];

/** States the minimum amount of a deposit or withdrawal. */
export const DepositWithdrawMinAmountHint = ({
  type,
  minAmount,
  currency,
  network,
  error = false,
  isLoading = false,
}: DepositWithdrawMinAmountHintProps) => {
  // This check comes before the loading check, so the placeholder also needs a currency and an
  // amount.
  if (!currency?.currencyId || minAmount === EMPTY_STRING) return null;
  const isRial = currency.isRial();
  if (isLoading && isRial) return <SvShimmer height={48} width="100%" />;
  // Both translations take the same values. A symbol such as `usdt` is shown as `USDT`.
  const text = {
    components: BOLD,
    values: {
      symbol: isRial ? currency.nameText() : currency.symbol.toUpperCase(),
      minAmount,
      network: isolateDirection(network),
    },
  };
  return (
    <SvHint variant={error ? 'error' : 'info'} textProps={{ variant: 'body2-regular' }}>
      {type === 'withdraw' ? (
        <RichText ns="withdraw" i18nKey={isRial ? 'withdrawMinRial' : 'withdrawMin'} {...text} />
      ) : (
        <RichText ns="deposit" i18nKey={isRial ? 'depositMinRial' : 'depositMin'} {...text} />
      )}
    </SvHint>
  );
};
