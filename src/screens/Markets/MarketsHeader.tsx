/*
 * Stacks the filter rows of the markets tab. It holds no state: the rows show values from the
 * markets context and hand changes back to it, so the list, which reads the same context, follows.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { MarketsSortRow, MarketsTypeRow, ZoneList } from '#/components';
import { ALL_ZONE_ID } from '#/constants/identifiers';
import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { MarketsAllZone } from './MarketsAllZone';
import { useMarketsContext } from './MarketsProvider';

export const MarketsHeader = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const {
    zone,
    innerZone,
    type,
    sort,
    onZoneChange,
    onInnerZoneChange,
    onTypeChange,
    onSortChange,
  } = useMarketsContext();
  // The inner zone's row is drawn only for "all". Hiding it does not reset `innerZone`, so the
  // earlier choice is still there on return.
  return (
    <SvView bgColor="surface" style={style}>
      <ZoneList zone={zone} onChange={onZoneChange} />
      <MarketsTypeRow
        value={type}
        onChange={onTypeChange}
        style={[GlobalStyles.alignSelfStart, GlobalStyles.mx4, GlobalStyles.mt3, GlobalStyles.mb1]}
      />
      {Number(zone) === ALL_ZONE_ID ? (
        <MarketsAllZone innerZone={innerZone} onInnerZoneChange={onInnerZoneChange} />
      ) : null}
      <MarketsSortRow value={sort} onChange={onSortChange} />
    </SvView>
  );
};
