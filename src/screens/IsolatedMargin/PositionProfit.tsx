import { ProfitValue, ValueSymbolText } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import type { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';

/** The profit and its percentage in green or red, or a placeholder while they are unknown. */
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
