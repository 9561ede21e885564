/*
 * Shows the referral bonuses as a paginated list in a card that fills a screen of its own. Rows,
 * paging and retry all come from one hook, and the wrapper component only adds the layout.
 */
import { PaginatedList } from '#/components';
import { SvItemSeparator } from '#/kit';
import { CardLayout, ScreenWrapper } from '#/layouts';
import { BonusListItem } from './BonusListItem';
import { useReferralBonuses } from './useReferralBonuses';

const ReferralBonusesView = () => {
  // A retry handler is passed on only while isError is true; otherwise the list gets undefined.
  const { list, isLoading, isError, hasNextPage, onFetchMore, refetch } = useReferralBonuses();
  return (
    <PaginatedList
      list={list}
      renderItem={({ item }) => <BonusListItem bonus={item} />}
      isLoading={isLoading}
      hasMore={hasNextPage}
      onFetchMore={onFetchMore}
      onRetry={isError ? refetch : undefined}
      ItemSeparatorComponent={SvItemSeparator}
      contentContainerStyle={{ padding: 16 }}
    />
  );
};

export const ReferralBonusesScreen = () => (
  <ScreenWrapper fullScreen topSpace>
    <CardLayout>
      <ReferralBonusesView />
    </CardLayout>
  </ScreenWrapper>
);
