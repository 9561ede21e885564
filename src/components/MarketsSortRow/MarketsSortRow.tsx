/*
 * Draws the sortable column titles above a market list and turns a press into the next sort value.
 * The current sort comes in as `value` and the new one leaves through `onChange`, so the parent
 * owns the state. One value holds both column and direction, which means that at most one column
 * is sorted at a time.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import type { MarketSortKey, MarketSortType } from '#/models/sorting';
import { GlobalStyles } from '#/theme/globalStyles';
import { marketSortTypeCreator } from '#/utils/typeUtils';
import { SortButton, type SortSide } from './SortButton';

type MarketsSortRowProps = {
  value: MarketSortType | null;
  /** Sorts by the user's balance instead of the volume. */
  isAsset?: boolean;
  style?: StyleProp<ViewStyle>;
  onChange: (sort: MarketSortType | null) => void;
};

/**
 * Compares the whole value, as in 'PRICE_UP' for the key 'PRICE'. The result is null both when
 * nothing is sorted and when another column is.
 */
const sideOf = (key: MarketSortKey, value: MarketSortType | null): SortSide | null => {
  if (value === marketSortTypeCreator(key, 'UP')) return 'UP';
  return value === marketSortTypeCreator(key, 'DOWN') ? 'DOWN' : null;
};

/** Repeated presses on a column sort it descending, then ascending, then not at all. */
export const nextSort = (key: MarketSortKey, value: MarketSortType | null) => {
  // A sort on another column counts as none, so the cycle restarts: 'NAME_FA' pressed during
  // 'CHANGE_UP' gives 'NAME_FA_DOWN'.
  const side = sideOf(key, value);
  if (side === 'UP') return null;
  return marketSortTypeCreator(key, side === 'DOWN' ? 'UP' : 'DOWN');
};

export const MarketsSortRow = memo(({ value, isAsset, style, onChange }: MarketsSortRowProps) => {
  const text = useText();

  // The arrow and the next value both derive from `value`, so they cannot disagree. Null passed to
  // `onChange` means that the sort is cleared.
  const column = (key: MarketSortKey, title: string) => (
    <SortButton sortSide={sideOf(key, value)} onPress={() => onChange(nextSort(key, value))}>
      {title}
    </SortButton>
  );
  const slash = (
    <SvText variant="caption-regular" color="textSecondary">
      /
    </SvText>
  );

  return (
    <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.px4, style]}>
      <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}>
        {column('NAME_FA', text('currencyName'))}
        {slash}
        {isAsset ? column('AMOUNT', text('amount')) : column('VOL', text('volume'))}
      </SvView>
      <SvView style={[GlobalStyles.flexRowEnd, GlobalStyles.gp1]}>
        {column('PRICE', text('lastPrice'))}
        {slash}
        {column('CHANGE', text('24Changes'))}
      </SvView>
    </SvView>
  );
});
