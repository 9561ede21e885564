/*
 * Decides what stands in the place of a list: a loading state first, then an empty state, and
 * otherwise `children` unchanged. The real list comes in as `children`, so the other `FlatList`
 * props reach only the skeleton list.
 */
import type { ComponentType, ReactNode } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { SvActivityIndicator, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { EmptyList } from './EmptyList';

const SKELETON_ROWS = [0, 1];

/**
 * `data` and `renderItem` are left out because the skeleton list sets its own.
 */
type ListLayoutProps = Omit<Partial<FlatListProps<number>>, 'data' | 'renderItem'> & {
  isLoading?: boolean;
  isEmpty?: boolean;
  children?: ReactNode;
  emptyText?: string;
  emptyDescription?: string;
  emptyComponent?: ReactNode;
  loadingSlot?: ReactNode;
  LoadingComponent?: ComponentType;
  LoadingSkeleton?: ComponentType;
};

const ListLayoutLoading = () => (
  <SvView style={[{ minHeight: 220 }, GlobalStyles.justifyContentCenter]}>
    <SvActivityIndicator size="small" />
  </SvView>
);

export const ListLayout = ({
  isLoading,
  isEmpty,
  children,
  emptyText,
  emptyDescription,
  emptyComponent,
  loadingSlot,
  LoadingComponent,
  LoadingSkeleton,
  ...skeletonListProps
}: ListLayoutProps) => {
  if (isLoading) {
    if (LoadingSkeleton) {
      return (
        <FlatList
          showsVerticalScrollIndicator={false}
          showsHorizontalScrollIndicator={false}
          {...skeletonListProps}
          data={SKELETON_ROWS}
          keyExtractor={String}
          renderItem={() => <LoadingSkeleton />}
        />
      );
    }
    // The spinner is the last resort. With `||`, a `loadingSlot` of `null` or `false` falls
    // through too.
    return loadingSlot || (LoadingComponent ? <LoadingComponent /> : <ListLayoutLoading />);
  }
  // Tested after `isLoading`, so a list that has no rows yet doesn't flash its empty text.
  if (isEmpty) {
    return emptyComponent || <EmptyList text={emptyText} description={emptyDescription} />;
  }
  return children;
};
