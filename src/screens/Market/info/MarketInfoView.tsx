/*
 * Puts the market's order book, trades and the user's orders into tabs inside a page that scrolls
 * as a whole. `routes` decides which tabs exist, and `scenes` builds the content for a route's
 * key. Each `Scene` measures its content and reports the height to `makeRoom`, which raises the
 * minimum height of the navigator when needed.
 */
import { type PropsWithChildren, useCallback, useMemo, useState } from 'react';
import { View } from 'react-native';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useText } from '#/data/ui/useText';
import { SvTabNavigator } from '#/kit';
import { InfoLastTradeTab } from './InfoLastTradeTab';
import { InfoMyOrdersTab } from './InfoMyOrdersTab';
import { InfoOrderbookTab } from './InfoOrderbookTab';

/**
 * The navigator starts at this height and doesn't go below it, even if the tabs have little
 * content.
 */
const LEAST_HEIGHT = 820;
const TAB_BAR_HEIGHT = 40;

type SceneProps = PropsWithChildren<{ onHeight: (height: number) => void }>;

const Scene = ({ onHeight, children }: SceneProps) => (
  <View onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>{children}</View>
);

/** Tabs with the market's order book and trades, and with the orders of a signed-in user. */
export const MarketInfoView = ({ pairId }: { pairId: number }) => {
  const text = useText({ namespace: 'market' });
  const isLoggedIn = useIsLoggedIn();
  // The page scrolls, not the tabs, so the tabs must be as high as their content: on phones, they
  // cut off the rest.
  const [height, setHeight] = useState(LEAST_HEIGHT);
  // The height only grows. From 820, a scene of 900 gives 940 with the tab bar, and a later scene
  // of 600 leaves it at 940, so the page doesn't jump between tabs. The updater reads the current
  // height itself, which lets the callback stay the same across renders.
  const makeRoom = useCallback(
    (sceneHeight: number) => setHeight((room) => Math.max(room, sceneHeight + TAB_BAR_HEIGHT)),
    [],
  );

  // The order tabs come last, so the indexes of the first two don't change when the user signs in
  // or out.
  const routes = useMemo(
    () => [
      { key: 'orderbook', title: text('orderbook') },
      { key: 'trades', title: text('tradesList') },
      ...(isLoggedIn
        ? [
            { key: 'spotOrders', title: text('spotOrders') },
            { key: 'allOrders', title: text('allOrders') },
          ]
        : []),
    ],
    [text, isLoggedIn],
  );

  // The keys must match those in `routes`; a route without an entry here renders an empty scene.
  // The trades tab ignores `isActive`, while the others use it to hold back or pause their
  // requests.
  const scenes: Record<string, (isActive: boolean) => React.ReactNode> = {
    orderbook: (isActive) => <InfoOrderbookTab pairId={pairId} isActive={isActive} />,
    trades: () => <InfoLastTradeTab pairId={pairId} />,
    spotOrders: (isActive) => <InfoMyOrdersTab pairId={pairId} isActive={isActive} showSpotOnly />,
    allOrders: (isActive) => <InfoMyOrdersTab pairId={pairId} isActive={isActive} />,
  };

  // The active route is looked up with `?.` because the list can shrink. With index 3 and two
  // routes left after signing out, it is undefined and no scene counts as active.
  return (
    <SvTabNavigator
      routes={routes}
      renderScene={(key, activeIndex) => (
        <Scene onHeight={makeRoom}>{scenes[key]?.(key === routes[activeIndex]?.key)}</Scene>
      )}
      wrapperStyle={{ minHeight: height }}
      tabBarProps={{ scrollEnabled: true, equalWidth: true, variant: 'caption-medium' }}
    />
  );
};
