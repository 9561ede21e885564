import { FlashList, type FlashListRef } from '@shopify/flash-list';
import {
  createContext,
  type ReactElement,
  use,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { useFocusScrollTop, useListScroller } from '#/data/ui/screenEvents';
import { rowWithErrorBoundary } from '#/kit/RowBoundary';
import { drawFieldsScroller } from '#/layouts/FormScrollView';
import type { UserFund } from '#/models/userFund';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { AssetCardRow } from '../Info/AssetRows';
import { useTradeLayoutContext } from './TradeLayoutContext';

/** In points. Lets the user scroll the last rows away from the chart below the page. */
const CHART_SPACE = 240;
/** In points, below the last asset. */
const ROWS_SPACE = 16;

const NO_ASSETS: UserFund[] = [];
/** Keeps the scroll offset when the order of the assets changes. */
const STAY = { disabled: true };

const AssetRowsContext = createContext<(assets: UserFund[]) => void>(() => {});

/** Renders the assets as the last rows of the page while the calling component is mounted. */
export const useAssetRows = (assets: UserFund[]) => {
  const showRows = use(AssetRowsContext);
  useLayoutEffect(() => {
    showRows(assets);
    return () => showRows(NO_ASSETS);
  }, [showRows, assets]);
};

const keyOf = ({ currencyId }: UserFund) => String(currencyId);

/** Scrolls the trade page. Only the visible ones of the rows below `children` are rendered. */
export const TradeScroller = ({ children }: { children: ReactElement }) => {
  const [assets, showRows] = useState(NO_ASSETS);
  const { chartIsOpen } = useTradeLayoutContext();
  const chartPosition = useAppSelector(PrefsSelectors.chartPositionSelector);
  const isChartBelow = chartIsOpen && chartPosition === 'down';
  const page = useRef<FlashListRef<UserFund>>(null);
  useFocusScrollTop(useListScroller(page));

  // A new function for each list: otherwise a row that becomes the last one, or no longer is, would
  // not be rendered again.
  const drawRow = useMemo(
    () =>
      // With `keyOf`, a press that began on one asset never opens another one in a reused row.
      rowWithErrorBoundary(
        ({ item, index }: { item: UserFund; index: number }) => (
          <AssetCardRow asset={item} isFirst={index === 0} isLast={index === assets.length - 1} />
        ),
        keyOf,
      ),
    [assets],
  );

  return (
    <AssetRowsContext value={showRows}>
      <FlashList
        ref={page}
        data={assets}
        keyExtractor={keyOf}
        maintainVisibleContentPosition={STAY}
        renderItem={drawRow}
        ListHeaderComponent={children}
        renderScrollComponent={drawFieldsScroller}
        bounces={false}
        nestedScrollEnabled
        keyboardDismissMode="on-drag"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{
          paddingBottom: (assets.length > 0 ? ROWS_SPACE : 0) + (isChartBelow ? CHART_SPACE : 0),
        }}
      />
    </AssetRowsContext>
  );
};
