import { FlashList } from '@shopify/flash-list';
import { hashKey } from '@tanstack/react-query';
import {
  memo,
  type ReactElement,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { MarketListItem, type MarketRowVariant } from '#/components/MarketListItem/MarketListItem';
import { PaginatedListFailed } from '#/components/PaginatedList/slots';
import { AccountType, MarketsTabEnum } from '#/constants/enums';
import { GET_FUNDS_QUERY_KEY } from '#/constants/keys';
import { useKnowsMarkets, useMissingMarginList } from '#/data/markets/marketData';
import { useMarketIds } from '#/data/markets/useMarketIds';
import { useFunds } from '#/data/money/funds';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useRefetchOutdated } from '#/data/requests/useRefetchOutdated';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvDivider } from '#/kit';
import { rowWithErrorBoundary } from '#/kit/RowBoundary';
import type { MarketSortType } from '#/models/sorting';
import { afterNextFrame } from '#/platform/scheduler';
import { MarketListBottomSheet } from './MarketListBottomSheet';
import { MarketListPlain } from './MarketListPlain';
import { MarketsLoading, MissingMarginList, MissingMarkets } from './MissingMarkets';
import type { MarketListFrameProps, MarketListHandle, MarketRowsProps } from './parts';

export type { MarketListHandle } from './parts';

export type MarketListProps = MarketListFrameProps & {
  ref?: Ref<MarketListHandle>;
  zone?: number | string | null;
  /** All tabs except ALL ignore the zone and the search. */
  tab?: MarketsTabEnum;
  /** Currency id of the quote. */
  quoteType?: number;
  search?: string;
  sort?: MarketSortType | null;
  favsOnTop?: boolean;
  numberToShow?: number;
  showLeveragePairs?: boolean;
  showMarginPairs?: boolean;
  variant?: MarketRowVariant;
  /** Shows signed-in users a favourites star in each row. */
  showFav?: boolean;
  /** Applied to every row. */
  style?: StyleProp<ViewStyle>;
  backgroundSeparator?: boolean;
  dividerSeparator?: boolean;
  /** Renders all rows at once, for use inside another scroll view. */
  noFlashList?: boolean;
  /** Set if the list is inside a bottom sheet. It then adds ten rows at a time. */
  isModal?: boolean;
  ListFooterComponentStyle?: StyleProp<ViewStyle>;
  onItemPress?: (pairId: number) => void;
};

const SCROLL_EVENT_MS = 16;
const DRAW_DISTANCE = 250;
const JUMP_WITH_ORDER = { disabled: true };

const ALL_FUNDS = hashKey([GET_FUNDS_QUERY_KEY, undefined]);

/** The cached balances of the spot wallet. With `ask` they are refetched, for the assets tab. */
const useMainBalances = (ask: boolean) => {
  const { data, isLoading, isError, refetch } = useFunds({ enabled: false, refetchOnMount: false });
  useEffect(() => {
    if (ask) void refetch();
  }, [ask, refetch]);
  useRefetchOutdated(ALL_FUNDS, refetch, ask);
  const balances = useMemo(
    () => data.find(({ accountType }) => accountType === AccountType.MAIN)?.balances,
    [data],
  );
  // "Nothing found" would be wrong while the balances are still unknown.
  let unknown: ReactElement | undefined;
  if (ask && !balances && isError) unknown = <PaginatedListFailed onRetry={() => void refetch()} />;
  else if (ask && !balances && isLoading) unknown = <MarketsLoading />;
  return { balances, unknown };
};

/** After reordering, renders the visible rows first and those around them in the next frame. */
const useDrawDistance = (ids: number[]) => {
  const [settledIds, setSettledIds] = useState(ids);
  useEffect(() => afterNextFrame(() => setSettledIds(ids)), [ids]);
  return settledIds === ids ? DRAW_DISTANCE : 0;
};

/** Scrolls to the first row when the filter or the sorting changes. */
const useTopOfChoice = (ref: Ref<MarketListHandle> | undefined, choice: string) => {
  const list = useRef<MarketListHandle>(null);
  useImperativeHandle(ref, () => list.current as MarketListHandle);
  const shown = useRef(choice);
  useLayoutEffect(() => {
    if (shown.current === choice) return;
    shown.current = choice;
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [choice]);
  return list;
};

/** A market list. It re-renders when the order changes; a new price only re-renders its row. */
export const MarketList = memo(
  ({
    ref,
    zone = null,
    tab,
    quoteType,
    search,
    sort = null,
    favsOnTop = false,
    numberToShow,
    showLeveragePairs = false,
    showMarginPairs = false,
    variant = 'minimal',
    showFav = false,
    style,
    backgroundSeparator = false,
    dividerSeparator = false,
    noFlashList = false,
    isModal = false,
    ListFooterComponentStyle,
    onItemPress,
    ...frameProps
  }: MarketListProps) => {
    const { colors } = useAppTheme();
    const isLoggedIn = useIsLoggedIn();
    const isAssets = tab === MarketsTabEnum.ASSETS;
    const { balances, unknown } = useMainBalances(isAssets && isLoggedIn);
    const ids = useMarketIds({
      marketSort: sort,
      searchedKey: search,
      tab,
      selectedZone: Number(zone),
      marketQuote: quoteType,
      favsOnTop,
      balances,
      numberToShow,
      showLeveragePairs,
      showMarginPairs,
    });

    const list = useTopOfChoice(ref, [zone, tab, quoteType, search, sort].join());

    const oddColor = backgroundSeparator ? colors.backgroundSurfaceSecondary : 'transparent';
    const rowStyles = useMemo(
      () => ['transparent', oddColor].map((backgroundColor) => [{ backgroundColor }, style]),
      [oddColor, style],
    );
    const withStar = showFav && isLoggedIn;

    // FlashList doesn't re-render a row that only moves: without a new `renderItem`, the row would
    // keep the background of its old position.
    const striped = backgroundSeparator ? ids : undefined;
    // biome-ignore lint/correctness/useExhaustiveDependencies: see `striped`
    const renderItem = useMemo(
      () =>
        rowWithErrorBoundary(({ item, index }: { item: number; index: number }) => (
          <MarketListItem
            pairId={item}
            variant={variant}
            style={rowStyles[index % 2]}
            showFund={isAssets}
            showFav={withStar}
            onItemPress={onItemPress}
          />
        )),
      [variant, rowStyles, isAssets, withStar, onItemPress, striped],
    );

    const drawDistance = useDrawDistance(ids);

    let toCome = unknown;
    const limits = showLeveragePairs ? 'leveragePairs' : 'allowedTradingPairs';
    const missing = useMissingMarginList(showLeveragePairs || showMarginPairs ? limits : undefined);
    if (missing) toCome = <MissingMarginList name={missing} />;
    if (!useKnowsMarkets()) toCome = <MissingMarkets />;
    const frame = toCome ? { ...frameProps, ListEmptyComponent: toCome } : frameProps;
    const rows: MarketRowsProps = {
      data: ids,
      renderItem,
      ItemSeparatorComponent: dividerSeparator ? SvDivider : undefined,
    };

    if (noFlashList) {
      return (
        <MarketListPlain {...rows} {...frame} ListFooterComponentStyle={ListFooterComponentStyle} />
      );
    }
    if (isModal) return <MarketListBottomSheet ref={list} {...rows} {...frame} />;
    return (
      <FlashList
        ref={list as Ref<never>}
        {...rows}
        {...frame}
        drawDistance={drawDistance}
        keyExtractor={String}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={JUMP_WITH_ORDER}
        scrollEventThrottle={SCROLL_EVENT_MS}
        showsVerticalScrollIndicator={false}
      />
    );
  },
);
