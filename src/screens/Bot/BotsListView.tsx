import { Fragment, type ReactNode } from 'react';
import { EmptyListBot } from '#/components/BotCards/EmptyListBot';
import { PaginatedList } from '#/components/PaginatedList/PaginatedList';
import { SvItemSeparator } from '#/kit';
import type { SpotGridBot } from '#/models/bots/spotGridBot';

type BotsListViewProps = {
  data: SpotGridBot[];
  isLoading: boolean;
  hasNextPage: boolean;
  onFetchMore: () => unknown;
  onRetry?: () => unknown;
  renderBot: (bot: SpotGridBot) => ReactNode;
};

export const BotsListView = ({ data, hasNextPage, renderBot, ...list }: BotsListViewProps) => (
  <PaginatedList
    {...list}
    list={data}
    hasMore={hasNextPage}
    emptyComponent={EmptyListBot}
    // A row that the list uses again must not keep the open sheet of another bot.
    renderItem={({ item }) => <Fragment key={item.id}>{renderBot(item)}</Fragment>}
    ItemSeparatorComponent={SvItemSeparator}
    contentContainerStyle={{ padding: 16 }}
  />
);
