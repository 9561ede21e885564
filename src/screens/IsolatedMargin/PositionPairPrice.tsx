/*
 * Shows the last trade price of a pair with its symbol, or a placeholder while that price is not
 * above zero; the numeric price decides which, and the string is what gets displayed.
 */
import { type ComponentProps, memo } from 'react';
import { ValueSymbolText } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { usePairLastTradePrice, usePairLastTradePriceStr } from '#/data/markets/pairs';

type PositionPairPriceProps = {
  pairId: number;
  quoteSymbol?: string;
  /**
   * Ignored by the memo comparison below, so a change to this alone does not render again.
   */
  valueProps?: ComponentProps<typeof ValueSymbolText>['valueProps'];
};

/** The market's last price, updated live. */
export const PositionPairPrice = memo(
  ({ pairId, quoteSymbol, valueProps }: PositionPairPriceProps) => {
    const isKnown = usePairLastTradePrice(pairId) > 0;
    const price = usePairLastTradePriceStr(pairId);
    return (
      <ValueSymbolText
        value={isKnown ? price : EMPTY_STRING}
        symbol={quoteSymbol}
        valueProps={valueProps}
      />
    );
  },
  (before, after) => before.pairId === after.pairId && before.quoteSymbol === after.quoteSymbol,
);
