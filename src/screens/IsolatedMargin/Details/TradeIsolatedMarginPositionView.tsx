/*
 * Turns the record it is given into a model and passes it to the detail sections, replacing it
 * with the queried position as soon as there is one. The sections therefore have something to show
 * from the first render.
 */
import { useMemo } from 'react';
import { usePairLastTradePrice } from '#/data/markets/pairs';
import { SvView } from '#/kit';
import { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import type { IsolatedMarginPosition as PositionRecord } from '#/services/isolatedMargin/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { useGetPosition } from '../positionsData';
import {
  IsolatedMarginPositionIdBalanceInfoView,
  IsolatedMarginPositionIdBasicInfoView,
  IsolatedMarginPositionIdOptionalInfoView,
  IsolatedMarginPositionIdOrderInfoView,
  IsolatedMarginPositionIdPriceInfoView,
} from './sections';

export const TradeIsolatedMarginPositionView = ({
  position: record,
}: {
  position: PositionRecord;
}) => {
  // Memoized so that the model is built again only for another record, not at each price change.
  const opened = useMemo(() => new IsolatedMarginPosition(record), [record]);
  // The last argument is false for a position that was already closed when the screen opened, as
  // its details are final.
  const { data: fresh } = useGetPosition(opened.botId, opened.accountId, !opened.isClosed());
  // The passed record remains the fallback while the query has no data.
  const position = fresh ?? opened;
  // Re-renders when the market price changes, since the position's value depends on it.
  usePairLastTradePrice(position.pairId);
  return (
    <SvView style={GlobalStyles.gp6}>
      <IsolatedMarginPositionIdBasicInfoView position={position} />
      <IsolatedMarginPositionIdBalanceInfoView position={position} />
      <IsolatedMarginPositionIdPriceInfoView position={position} />
      <IsolatedMarginPositionIdOrderInfoView position={position} />
      <IsolatedMarginPositionIdOptionalInfoView position={position} />
    </SvView>
  );
};
