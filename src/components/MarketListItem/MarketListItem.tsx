import { memo } from 'react';
import { View } from 'react-native';
import { FavIcon } from '#/components/FavIcon/FavIcon';
import { SvPressable } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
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

/**
 * Overlays the space that the row leaves free. As a child of the pressable row, the star could not
 * be reached by keyboard or screen reader.
 */
const Star = ({ pairId }: { pairId: number }) => (
  <View
    pointerEvents="box-none"
    style={[
      GlobalStyles.px4,
      { position: 'absolute', start: 0, top: 0, bottom: 0, justifyContent: 'center' },
    ]}
  >
    <FavIcon pairId={pairId} />
  </View>
);

/** A market row. It gets only the id and subscribes to the rest: a new price re-renders one row. */
export const MarketListItem = memo(
  ({ variant = 'minimal', onItemPress, ...rowProps }: MarketListItemProps) => {
    const Row = ROWS[variant];
    return (
      <View>
        <SvPressable touchable testID="market-row" onPress={() => onItemPress?.(rowProps.pairId)}>
          <Row {...rowProps} />
        </SvPressable>
        {rowProps.showFav && variant !== 'recent' ? <Star pairId={rowProps.pairId} /> : null}
      </View>
    );
  },
);
