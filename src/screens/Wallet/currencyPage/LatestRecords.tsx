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

/** The first page of a history, as long as it is, inside a page that scrolls. */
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
    // Without rows the room for them stays free: nothing is centred in it, out of sight.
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
