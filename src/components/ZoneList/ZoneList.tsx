/*
 * Builds the tabs that filter markets by zone and reports the chosen one. The tab for all zones is
 * fixed, favourites and assets need a login, and news appears only when the loaded zones include
 * it with a name.
 */
import { memo, useMemo } from 'react';
import { ALL_ZONE_ID, ASSETS_ZONE_ID, FAV_ZONE_ID, NEWS_ZONE_ID } from '#/constants/identifiers';
import { useZones } from '#/data/markets/pairs';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useText } from '#/data/ui/useText';
import { SvTabController } from '#/kit';

type ZoneListProps = {
  zone: number | string;
  /** Called with the id of the zone as a string. */
  onChange: (zone: string) => void;
};

/**
 * Memoised, so a parent should pass a stable onChange to benefit from it.
 */
export const ZoneList = memo(({ zone, onChange }: ZoneListProps) => {
  const text = useText();
  const isLoggedIn = useIsLoggedIn();
  const news = useZones().find(({ id }) => id === NEWS_ZONE_ID)?.name.text;

  // The order here is the order on screen. If the selected tab disappears at logout, nothing is
  // reported; the parent still holds the old zone.
  const tabs = useMemo(
    () => [
      ...(isLoggedIn ? [{ value: FAV_ZONE_ID, title: text('favorites') }] : []),
      { value: ALL_ZONE_ID, title: text('all') },
      ...(isLoggedIn ? [{ value: ASSETS_ZONE_ID, title: text('assets') }] : []),
      ...(news ? [{ value: NEWS_ZONE_ID, title: news }] : []),
    ],
    [text, isLoggedIn, news],
  );

  // Tab values are numbers, so a zone given as "3" is converted to 3 to match its tab.
  return (
    <SvTabController<number>
      isV2
      items={tabs}
      selected={Number(zone)}
      textVariant="body1-regular"
      onChange={onChange}
    />
  );
});
