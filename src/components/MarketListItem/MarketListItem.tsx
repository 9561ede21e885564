import { memo } from 'react';
import { SvPressable } from '#/kit';
import { ListItemList } from './ListItemList';
import { ListItemListRecent } from './ListItemListRecent';
import { ListItemMinimal, type MarketRowProps } from './ListItemMinimal';

const ROWS = {
  list: ListItemList,
  minimal: ListItemMinimal,
  recent: ListItemListRecent,
};

export type MarketRowVariant = keyof typeof ROWS;

export type MarketListItemProps = MarketRowProps & {
  variant?: MarketRowVariant;
  onItemPress?: (pairId: number) => void;
};

/** One market of a list. It is told the id only and reads the rest, so a price redraws its row alone. */
export const MarketListItem = memo(
  ({ variant = 'minimal', onItemPress, ...rowProps }: MarketListItemProps) => {
    const Row = ROWS[variant];
    return (
      <SvPressable touchable testID="market-row" onPress={() => onItemPress?.(rowProps.pairId)}>
        <Row {...rowProps} />
      </SvPressable>
    );
  },
);
