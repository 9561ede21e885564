/*
 * Adapts a paginated list to spot-grid bots, with the same empty state, separators and padding
 * wherever it is used. The caller provides the pages and draws each bot with `renderBot`; loading,
 * fetching more and retrying pass straight through to `PaginatedList`.
 */
import type { ReactElement } from 'react';
import { EmptyListBot, PaginatedList } from '#/components';
import { SvItemSeparator } from '#/kit';
import type { SpotGridBot } from '#/models/bots/spotGridBot';

type BotsListViewProps = {
  data: SpotGridBot[];
  isLoading: boolean;
  hasNextPage: boolean;
  onFetchMore: () => unknown;
  onRetry?: () => unknown;
  renderBot: (bot: SpotGridBot) => ReactElement;
};

/**
 * List keys must be strings.
 */
const keyOf = ({ id }: SpotGridBot) => String(id);

export const BotsListView = ({ data, hasNextPage, renderBot, ...list }: BotsListViewProps) => (
  <PaginatedList
    {...list}
    list={data}
    hasMore={hasNextPage}
    emptyComponent={EmptyListBot}
    keyExtractor={keyOf}
    renderItem={({ item }) => renderBot(item)}
    ItemSeparatorComponent={SvItemSeparator}
    contentContainerStyle={{ padding: 16 }}
  />
);
