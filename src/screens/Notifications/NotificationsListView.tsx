/*
 * Draws one tab of the notifications page, with all notifications or only the unread ones. The
 * rows come from `useNotifications`, and `PaginatedList` gets the means to load more, to retry and
 * to show a skeleton.
 */
import { PaginatedList } from '#/components';
import { SvCard, SvItemSeparator, SvShimmer, SvView } from '#/kit';
import type { Notification } from '#/models/notification';
import { GlobalStyles } from '#/theme/globalStyles';
import { NotificationsBox } from './NotificationsBox';
import { useNotifications } from './useNotifications';

/**
 * The skeleton has four cards with three bars each, as many as there are texts in the header of a
 * `NotificationsBox`.
 */
const CARDS = [0, 1, 2, 3];
const BARS = [120, 280, 120];

const NotificationsSkeleton = () => (
  <SvView style={[GlobalStyles.p4, GlobalStyles.gp4]}>
    {CARDS.map((card) => (
      <SvCard key={card} bgColor="background" topRounded bottomRounded style={GlobalStyles.gp3}>
        {BARS.map((width, bar) => (
          <SvShimmer key={bar} variant="rounded" width={width} height={14} />
        ))}
      </SvCard>
    ))}
  </SvView>
);

/**
 * Defined outside the component, so the list gets the same function on each render.
 */
const keyOf = ({ id }: Notification) => String(id);

export const NotificationsListView = ({ unread = false }: { unread?: boolean }) => {
  const { list, isLoading, isError, hasNextPage, onFetchMore, refetch } = useNotifications(unread);
  // `onRetry` is undefined unless the query has failed.
  return (
    <PaginatedList
      list={list}
      keyExtractor={keyOf}
      renderItem={({ item }) => <NotificationsBox notification={item} />}
      isLoading={isLoading}
      loadingSlot={<NotificationsSkeleton />}
      hasMore={hasNextPage}
      onFetchMore={onFetchMore}
      onRetry={isError ? refetch : undefined}
      ItemSeparatorComponent={SvItemSeparator}
      contentContainerStyle={{ padding: 16 }}
    />
  );
};
