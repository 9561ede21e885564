import { ProfitValue, ValueSymbolText } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import type { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';

/** Neither colour nor percentage while nobody knows how the position stands. */
export const PositionProfit = ({ position }: { position: IsolatedMarginPosition }) => {
  const { pnl, pnlPercent, quoteCurrency } = position;
  if (pnl === null) return <ValueSymbolText value={EMPTY_STRING} />;
  return (
    <ProfitValue
      profit={pnl}
      profitPercent={Number(pnlPercent)}
      precision={quoteCurrency.precision}
      symbol={quoteCurrency.symbol.toUpperCase()}
    />
  );
};
