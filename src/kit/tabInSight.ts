import { type RefObject, useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { isRightToLeft } from '#/platform/layoutDirection';
import { offsetToScroll } from './rowScroll';

/** Position of a tab in its row, as reported by `onLayout`. */
type Spot = { x: number; width: number };

/** Distance of a tab's centre from the start of the row. */
const middleOf = ({ x, width }: Spot, rowWidth: number): number =>
  isRightToLeft() ? rowWidth - x - width / 2 : x + width / 2;

type TabInSight = {
  /** The selected tab. The row scrolls when it changes, not when a tab changes its width. */
  tab: unknown;
  /** Distance of the tab's centre from the start of the row; undefined until it is measured. */
  middle?: number;
  content: number;
  view: number;
};

/** Scrolls the selected tab to the middle of the row. */
export const useTabInSight = (
  row: RefObject<ScrollView | null>,
  { tab, middle, content, view }: TabInSight,
): void => {
  const shown = useRef<{ tab: unknown }>(undefined);
  useEffect(() => {
    if (middle === undefined || !content || !view || shown.current?.tab === tab) return;
    const isFirst = !shown.current;
    shown.current = { tab };
    if (content <= view) return;
    const offset = Math.min(Math.max(0, middle - view / 2), content - view);
    row.current?.scrollTo({ x: offsetToScroll(offset, { content, view }), animated: !isFirst });
  }, [row, tab, middle, content, view]);
};

/** `useTabInSight` for a scroll view that contains only tabs, with the props that measure them. */
export const useTabStrip = (selected: unknown) => {
  const row = useRef<ScrollView>(null);
  const [content, setContent] = useState(0);
  const [view, setView] = useState(0);
  const [spots, setSpots] = useState<Record<string, Spot>>({});
  const spot = spots[String(selected)];
  useTabInSight(row, { tab: selected, middle: spot && middleOf(spot, content), content, view });
  return {
    row,
    content,
    view,
    stripProps: {
      ref: row,
      onContentSizeChange: setContent,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setView(nativeEvent.layout.width),
    },
    measureTab:
      (tab: unknown) =>
      ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
        setSpots((known) => ({ ...known, [String(tab)]: layout })),
  };
};
