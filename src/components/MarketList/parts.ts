import type { ComponentType, ReactElement } from 'react';
import type {
  NativeScrollEvent,
  NativeSyntheticEvent,
  RefreshControlProps,
  StyleProp,
  ViewStyle,
} from 'react-native';

export type MarketListHandle = {
  scrollToOffset: (to: { offset: number; animated?: boolean }) => void;
};

type Slot = ComponentType | ReactElement | null;

/** Props for everything except the rows. `MarketListPlain` ignores those for scrolling. */
export type MarketListFrameProps = {
  ListHeaderComponent?: Slot;
  ListFooterComponent?: Slot;
  ListEmptyComponent?: Slot;
  ListHeaderComponentStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: ViewStyle;
  pagingEnabled?: boolean;
  refreshControl?: ReactElement<RefreshControlProps>;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
};

/** The market ids, and how the rows and their separators are rendered. */
export type MarketRowsProps = {
  data: number[];
  renderItem: (row: { item: number; index: number }) => ReactElement;
  ItemSeparatorComponent?: ComponentType;
};
