/*
 * Shows the column titles above the order book, with a divider below them unless it is disabled.
 * It renders again when the pair's id or one of the two flags changes, so a new `pair` object for
 * the same market is not enough.
 */
import { memo } from 'react';
import { useText } from '#/data/ui/useText';
import { SvDivider, SvText, SvView } from '#/kit';
import type { Pair } from '#/models/pair';
import { GlobalStyles } from '#/theme/globalStyles';

type OrderbookHeaderProps = { pair: Pair; dualForm?: boolean; disableDivider?: boolean };

export const OrderbookHeader = memo(
  ({ pair, dualForm, disableDivider }: OrderbookHeaderProps) => {
    const text = useText();
    const amountOfBase = text('nameAmount', { name: pair.baseCurrencyName() });
    // The dual form has one price column between two amount columns. Its outer titles are
    // identical, which is why the list below uses the position as key and not the title.
    const titles = dualForm
      ? [amountOfBase, text('price'), amountOfBase]
      : [text('priceName', { name: pair.quoteCurrencyName() }), text('amount')];
    return (
      <SvView style={GlobalStyles.gp1}>
        <SvView style={[GlobalStyles.flexRowBetween, { paddingHorizontal: 4 }]}>
          {titles.map((title, place) => (
            <SvText
              key={place}
              variant="caption-regular"
              color="textSecondary"
              numberOfLines={1}
              style={GlobalStyles.flexShrink}
            >
              {title}
            </SvText>
          ))}
        </SvView>
        {disableDivider ? null : <SvDivider />}
      </SvView>
    );
  },
  (before, after) =>
    before.pair.pairId === after.pair.pairId &&
    before.dualForm === after.dualForm &&
    before.disableDivider === after.disableDivider,
);
