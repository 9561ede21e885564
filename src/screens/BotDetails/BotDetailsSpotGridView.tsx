/*
 * Loads one spot-grid bot and maps it to the props of the shared container, with the tabs as
 * children and a stop or copy button as the action. The bot comes from a query that is polled.
 * After a stop, that query is also refetched by hand, together with the orders and the money data.
 * If there is no bot to show because loading failed, a retry view replaces the whole page.
 */
import { useMemo } from 'react';
import { BotCopyButton, BotStopButton, PaginatedListFailed, ValueSymbolText } from '#/components';
import { BOT_CHANGING_STATUS_INTERVAL } from '#/constants/env';
import { refetchMoney } from '#/data/requests/invalidate';
import { useText } from '#/data/ui/useText';
import type { TextKey } from '#/locales';
import type { Id } from '#/services/bot/endpoints';
import { BotDetailsContainer } from './BotDetailsContainer';
import { useBotDetails, useRefreshSpotGridDetails } from './botDetailsData';
import { SpotGridDetailsTab } from './SpotGridDetailsTab';

const BUTTON = { variant: 'outlined', color: 'secondary', fullWidth: true } as const;

export const BotDetailsSpotGridView = ({ id }: { id: Id }) => {
  const text = useText({ namespace: 'bot' });
  const { botDetails: bot, isLoading, onRetry } = useBotDetails({ type: 'spot-grid', id });
  const refreshDetails = useRefreshSpotGridDetails({ id, botId: bot?.id });
  const refresh = () => {
    refreshDetails();
    void refetchMoney();
  };

  /** Refetches twice, because the server needs some seconds to stop a bot. */
  const onStop = () => {
    refresh();
    // The interval is given in seconds and the timer takes milliseconds, so 5 would become 5000.
    setTimeout(refresh, BOT_CHANGING_STATUS_INTERVAL * 1000);
  };
  // The list has its one item even before the bot is there, because the container counts the items
  // to size the placeholder.
  const headerItems = useMemo(
    () => [
      {
        label: text('details.currentAssetValue'),
        valueComponent: (
          <ValueSymbolText
            value={bot?.totalInvestingStr()}
            symbol={bot?.pair.quoteSymbol()}
            valueProps={{ variant: 'body1-semiBold' }}
            symbolProps={{ color: 'textPrimary' }}
          />
        ),
      },
    ],
    [bot, text],
  );

  // This return has to stay below the hooks, since React needs the same hooks in every render.
  if (onRetry) return <PaginatedListFailed text={text('details.notLoaded')} onRetry={onRetry} />;
  // A bot that is still being created counts as running, so it already gets the stop button and
  // the row with the creation date.
  const isRunning = Boolean(bot?.isActive || bot?.isCreating);
  return (
    <BotDetailsContainer
      botType="spot-grid"
      loading={isLoading}
      botId={bot?.id}
      active={isRunning}
      status={bot?.statusStr((key) => text(key as TextKey<'bot'>))}
      market={bot?.pair}
      startDate={bot?.startDate}
      baseDate={bot?.baseDate()}
      createdAt={bot?.createdAtStr()}
      endedAt={bot?.endDateStr()}
      headerItems={headerItems}
      action={
        bot && isRunning ? (
          <BotStopButton key="stop" {...BUTTON} type="spot-grid" bot={bot} onStop={onStop} />
        ) : (
          <BotCopyButton
            key="copy"
            external
            type="spot-grid"
            data={bot}
            buttonText={text('history.copy')}
            buttonProps={BUTTON}
          />
        )
      }
    >
      <SpotGridDetailsTab bot={bot} loading={isLoading} />
    </BotDetailsContainer>
  );
};
