/*
 * Shows a rial amount as the value and symbol of the quote fund. The caller's text props are
 * spread last, so they override the default variant and color.
 */
import { PrivateText } from '#/components';
import { useQuoteFund } from '#/data/money/quoteFund';
import type { SvTextProps } from '#/kit/SvText';

type QuoteFundPrivateTextProps = Omit<SvTextProps, 'children'> & {
  /** In rial. */
  value: number;
};

export const QuoteFundPrivateText = ({ value, ...textProps }: QuoteFundPrivateTextProps) => {
  const quote = useQuoteFund(value, true);
  return (
    <PrivateText ltr variant="subtitle2-regular" color="textSecondary" {...textProps}>
      {`${quote.value} ${quote.symbol}`}
    </PrivateText>
  );
};
