import { type Ref, useEffect, useMemo, useRef, useState } from 'react';
import { SEARCH_DISMISS_MODE, SheetFlatList } from '#/kit/sheet/SheetLists';
import type { MarketListFrameProps, MarketListHandle, MarketRowsProps } from './parts';

const PAGE_ROWS = 10;
/** Distance from the end at which more rows are added, as a share of the visible height. */
const NEXT_PAGE_DISTANCE = 0.4;

type MarketListBottomSheetProps = MarketRowsProps &
  MarketListFrameProps & { ref?: Ref<MarketListHandle> };

/** Adds ten rows at a time as the user scrolls. New `data` starts with ten rows again. */
export const MarketListBottomSheet = ({ ref, data, ...listProps }: MarketListBottomSheetProps) => {
  const [shown, setShown] = useState({ data, pages: 1 });
  const pages = shown.data === data ? shown.pages : 1;
  const rows = useMemo(() => data.slice(0, pages * PAGE_ROWS), [data, pages]);

  const nextFrame = useRef<number | undefined>(undefined);
  useEffect(() => () => cancelAnimationFrame(nextFrame.current ?? 0), []);

  const showMore = () => {
    if (nextFrame.current !== undefined || rows.length === data.length) return;
    nextFrame.current = requestAnimationFrame(() => {
      nextFrame.current = undefined;
      setShown({ data, pages: pages + 1 });
    });
  };

  return (
    <SheetFlatList
      ref={ref as Ref<never>}
      {...listProps}
      data={rows}
      keyExtractor={String}
      keyboardDismissMode={SEARCH_DISMISS_MODE}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      onEndReached={showMore}
      onEndReachedThreshold={NEXT_PAGE_DISTANCE}
    />
  );
};
