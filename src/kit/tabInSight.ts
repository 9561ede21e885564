import { type RefObject, useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { isRightToLeft } from '#/platform/layoutDirection';
import { offsetToScroll } from './rowScroll';

/** Where a tab lies in its row, as its layout tells it. */
type Spot = { x: number; width: number };

/** Distance of a tab's middle from where the row starts. */
const middleOf = ({ x, width }: Spot, rowWidth: number): number =>
  isRightToLeft() ? rowWidth - x - width / 2 : x + width / 2;

type TabInSight = {
  /** The selected tab; the row moves when there is another one, and not when tabs change their width. */
  tab: unknown;
  /** Undefined until it is measured. */
  middle?: number;
  content: number;
  view: number;
};

/** Brings the selected tab of a scrolling row into its middle. */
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

/** The same for a scroll view that holds nothing but its tabs, with what measures them. */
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
