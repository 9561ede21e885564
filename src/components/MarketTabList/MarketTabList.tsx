/*
 * Puts a row of zone tabs on top of a `MarketList` and keeps the selected zone in local state. A
 * tab press changes the zone, which reaches the list together with the quote currency derived from
 * it. The header, made of the caller's slot and the tabs, is placed either above the list or
 * inside it as its first scrolling content.
 */
import { memo, useMemo, useState } from 'react';
import { MarketList, type MarketListProps } from '#/components/MarketList/MarketList';
import { drawSlot } from '#/components/MarketList/MarketListPlain';
import {
  ALL_ZONE_ID,
  ASSETS_ZONE_ID,
  FAV_ZONE_ID,
  RIAL_CURRENCY_ID,
  RIAL_ZONE_ID,
  TETHER_CURRENCY_ID,
  TETHER_ZONE_ID,
} from '#/constants/identifiers';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useText } from '#/data/ui/useText';
import { SvTabController } from '#/kit';
import { EmptyList } from '#/layouts';

/**
 * Only the rial and tether zones fix a quote currency. For the other zones the lookup gives
 * undefined, so the list gets no `quoteType`.
 */
const QUOTE_OF_ZONE: Partial<Record<number, number>> = {
  [RIAL_ZONE_ID]: RIAL_CURRENCY_ID,
  [TETHER_ZONE_ID]: TETHER_CURRENCY_ID,
};

type MarketTabListProps = Omit<MarketListProps, 'zone' | 'quoteType' | 'ListEmptyComponent'> & {
  /** Adds a tab with the markets of the user's assets. */
  enableAssets?: boolean;
  /** The tabs stay in place while the rows scroll. */
  fixHeader?: boolean;
};

/** A market list with tabs that select the zone. */
export const MarketTabList = memo(
  ({
    ListHeaderComponent,
    enableAssets = false,
    fixHeader = false,
    ...listProps
  }: MarketTabListProps) => {
    const text = useText();
    const isLoggedIn = useIsLoggedIn();
    const [zone, setZone] = useState(ALL_ZONE_ID);

    // Favorites and assets belong to a user, so they depend on the login. A guest gets three tabs,
    // and a logged-in user gets four, or five with `enableAssets`.
    const tabs = useMemo(
      () => [
        { value: ALL_ZONE_ID, title: text('all') },
        ...(isLoggedIn ? [{ value: FAV_ZONE_ID, title: text('favorites') }] : []),
        ...(isLoggedIn && enableAssets ? [{ value: ASSETS_ZONE_ID, title: text('assets') }] : []),
        { value: RIAL_ZONE_ID, title: text('rial') },
        { value: TETHER_ZONE_ID, title: text('tether') },
      ],
      [text, isLoggedIn, enableAssets],
    );

    // Built once and used in exactly one of two places below, so the caller's header and the tabs
    // stay together wherever they go.
    const header = (
      <>
        {drawSlot(ListHeaderComponent)}
        <SvTabController<number>
          isV2
          items={tabs}
          selected={zone}
          v2IndicatorColor="textTitle"
          textVariant="body1-medium"
          onChange={(value) => setZone(Number(value))}
        />
      </>
    );
    // A list in a sheet has a fixed header even without `fixHeader`. The list then gets no header
    // of its own, or the tabs would appear twice.
    const isFixed = fixHeader || listProps.isModal;

    return (
      <>
        {isFixed ? header : null}
        <MarketList
          {...listProps}
          zone={zone}
          quoteType={QUOTE_OF_ZONE[zone]}
          ListHeaderComponent={isFixed ? undefined : header}
          ListEmptyComponent={EmptyList}
        />
      </>
    );
  },
);
