/*
 * Draws the row of zone tabs that narrows the markets of the zone "all". It keeps no selection of
 * its own: the caller passes in the chosen zone and hears of a new one through
 * `onInnerZoneChange`.
 */
import { useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ALL_ZONE_ID, NEWS_ZONE_ID } from '#/constants/identifiers';
import { useZones } from '#/data/markets/pairs';
import { useText } from '#/data/ui/useText';
import { SvScrollableTabController } from '#/kit';

type MarketsAllZoneProps = {
  innerZone: number;
  withBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  onInnerZoneChange: (zone: number) => void;
};

export const MarketsAllZone = ({
  innerZone,
  withBorder = true,
  style,
  onInnerZoneChange,
}: MarketsAllZoneProps) => {
  const text = useText();
  const zones = useZones();
  // The news zone gets no tab. Three zones, one of them news, give three tabs: "all" and the other
  // two.
  const items = useMemo(
    () => [
      { value: ALL_ZONE_ID, title: text('all') },
      ...zones
        .filter(({ id }) => id !== NEWS_ZONE_ID)
        .map(({ id, name }) => ({ value: id, title: name.text })),
    ],
    [text, zones],
  );
  return (
    <SvScrollableTabController
      items={items}
      selected={innerZone}
      withBorder={withBorder}
      style={style}
      onChange={onInnerZoneChange}
    />
  );
};
