/*
 * Holds the filters of the markets tab in component state and shares them through a context, so
 * that the header can change what the list shows. The zone is corrected on its way out: a zone
 * that belongs to a user becomes "all" while nobody is logged in.
 */
import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react';
import {
  ALL_ZONE_ID,
  ASSETS_ZONE_ID,
  FAV_ZONE_ID,
  RIAL_CURRENCY_ID,
} from '#/constants/identifiers';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import type { MarketSortType } from '#/models/sorting';

type ZoneId = number | string;

type MarketsContextValue = {
  zone: ZoneId;
  /** The filter within the zone "all": a zone from the server, or all markets. */
  innerZone: number;
  /** The id of the quote currency. */
  type: number;
  sort: MarketSortType | null;
  onZoneChange: (zone: ZoneId) => void;
  onInnerZoneChange: (zone: number) => void;
  onTypeChange: (currencyId: number) => void;
  onSortChange: (sort: MarketSortType | null) => void;
};

const nothing = () => {};

/**
 * Serves both as the initial state and as the context's value outside a provider, so a change here
 * affects both.
 */
export const MARKETS_DEFAULTS: MarketsContextValue = {
  zone: ALL_ZONE_ID,
  innerZone: ALL_ZONE_ID,
  type: RIAL_CURRENCY_ID,
  sort: null,
  onZoneChange: nothing,
  onInnerZoneChange: nothing,
  onTypeChange: nothing,
  onSortChange: nothing,
};

export const MarketsContext = createContext(MARKETS_DEFAULTS);

export const useMarketsContext = () => useContext(MarketsContext);

const ZONES_OF_USERS = [FAV_ZONE_ID, ASSETS_ZONE_ID];

/** The filters of the markets tab. They are not stored on the device. */
export const MarketsProvider = ({ children }: PropsWithChildren) => {
  const isLoggedIn = useIsLoggedIn();
  const [chosenZone, onZoneChange] = useState(MARKETS_DEFAULTS.zone);
  const [innerZone, onInnerZoneChange] = useState(MARKETS_DEFAULTS.innerZone);
  const [type, onTypeChange] = useState(MARKETS_DEFAULTS.type);
  const [sort, onSortChange] = useState(MARKETS_DEFAULTS.sort);

  // Ids may be strings and `includes` compares strictly, so without `Number` an id held as text
  // would not be found.
  const isOutOfReach = !isLoggedIn && ZONES_OF_USERS.includes(Number(chosenZone));
  // Derived, not written back to the state: `chosenZone` survives a logout and applies again after
  // a login.
  const zone = isOutOfReach ? ALL_ZONE_ID : chosenZone;

  // The setters of `useState` never change, so the dependencies leave them out.
  const value = useMemo(
    () => ({
      zone,
      innerZone,
      type,
      sort,
      onZoneChange,
      onInnerZoneChange,
      onTypeChange,
      onSortChange,
    }),
    [zone, innerZone, type, sort],
  );
  return <MarketsContext value={value}>{children}</MarketsContext>;
};
