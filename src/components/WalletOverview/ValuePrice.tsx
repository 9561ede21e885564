/*
 * Formats a rial amount as the large figure of a wallet, with an optional unit beside it. The
 * figure comes either from the quote hook, which follows the user's currency, or straight from the
 * rial amount. The same flag also picks the unit and the direction of the row, so the three must
 * stay in step. An error replaces the figure with a placeholder and drops the unit.
 */
import { EMPTY_STRING } from '#/constants/identifiers';
import { useQuoteFund } from '#/data/money/quoteFund';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import { GlobalStyles } from '#/theme/globalStyles';
import type { TextVariant } from '#/theme/textVariants';
import { addComma } from '#/utils/numberUtils';

/**
 * Shared by unit and figure, so that their different text variants line up in the row.
 */
const LINE_HEIGHT = 42;

type ValuePriceProps = {
  rialEq: number;
  error?: boolean;
  showQuote?: boolean;
  showRialValue?: boolean;
  titleProps?: Partial<SvTextProps>;
  titleVariant?: TextVariant;
};

/** Shows a rial amount in the currency that the user has selected for the wallet. */
export const ValuePrice = ({
  rialEq,
  error,
  showQuote,
  showRialValue,
  titleProps,
  titleVariant = 'h1-bold',
}: ValuePriceProps) => {
  const text = useText();
  // Called even when the plain rial value is shown, because hooks must run in the same order at
  // each render.
  const quote = useQuoteFund(rialEq, true);
  // The rial figure has no decimals. With the flag unset, value and symbol both come from the same
  // quote, so they cannot disagree.
  const value = showRialValue
    ? addComma(rialEq, { precision: 0, negativeStandard: true })
    : quote.value;

  // The title props come after the defaults and can replace variant, colour or line height, while
  // their style is merged so that the figure can still shrink.
  return (
    <SvView
      style={[
        showRialValue ? GlobalStyles.flexRowReverse : GlobalStyles.flexRow,
        GlobalStyles.alignItemsCenter,
        GlobalStyles.gp2,
        GlobalStyles.flexShrink,
      ]}
    >
      {showQuote && !error ? (
        <SvText variant="subtitle1-regular" color="textSecondary" lineHeight={LINE_HEIGHT}>
          {showRialValue ? text('rial') : quote.symbol}
        </SvText>
      ) : null}
      <SvText
        testID="wallet-total"
        ltr
        fitView
        variant={titleVariant}
        color="textTitle"
        lineHeight={LINE_HEIGHT}
        {...titleProps}
        style={[GlobalStyles.flexShrink, titleProps?.style]}
      >
        {error ? EMPTY_STRING : value}
      </SvText>
    </SvView>
  );
};
