import { Fragment, type ReactNode } from 'react';
import { PaginatedListFailed } from '#/components';
import { SvView } from '#/kit';
import { ListLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

type LatestRecordsProps<Item> = {
  list: readonly Item[];
  isLoading: boolean;
  isError: boolean;
  refetch: () => unknown;
  children: (item: Item) => ReactNode;
};

/** The first page of a history. It doesn't scroll by itself: the page around it does. */
export const LatestRecords = <Item extends { id: number }>({
  list,
  isLoading,
  isError,
  refetch,
  children,
}: LatestRecordsProps<Item>) => {
  const isEmpty = list.length === 0;
  if (isError && isEmpty) return <PaginatedListFailed onRetry={refetch} />;
  return (
    // Keeps the spinner and the empty state at the top: centered in the tab's minimum height, they
    // could be below the visible area.
    <SvView>
      <ListLayout isLoading={isLoading} isEmpty={isEmpty}>
        <SvView style={[GlobalStyles.gp4, GlobalStyles.px4]}>
          {list.map((item) => (
            <Fragment key={item.id}>{children(item)}</Fragment>
          ))}
        </SvView>
      </ListLayout>
    </SvView>
  );
};
