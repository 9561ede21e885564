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

/** What every form of the list draws around its rows. */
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

/** The ids and how a row and the space between two rows are drawn. */
export type MarketRowsProps = {
  data: number[];
  renderItem: (row: { item: number; index: number }) => ReactElement;
  ItemSeparatorComponent?: ComponentType;
};
