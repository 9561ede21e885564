/*
 * Draws the shell that the leaderboard cards share: a header with an avatar and the title and icon
 * of the bot type, a panel with the yield and profit rows, and a footer with the running time and
 * the copy button. The card of a specific bot type passes in its own avatar, dates and extra rows,
 * which appear in the panel below the two shared ones. The loading flag reaches the shared rows,
 * the running time and the copy button, while the avatar and the extra rows must handle loading
 * themselves.
 */
import type { ComponentProps, ReactNode } from 'react';
import { BotCopyButton } from '#/components/BotCopyButton/BotCopyButton';
import { BotExecTime } from '#/components/BotExecTime/BotExecTime';
import { BotIcon } from '#/components/BotIcon/BotIcon';
import { KeyValue } from '#/components/KeyValue/KeyValue';
import type { BotType } from '#/constants/sharedSettings';
import { useText } from '#/data/ui/useText';
import { SvCard, SvText, SvView } from '#/kit';
import type { BotLeaderboard } from '#/models/bots/leaderboards';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * 'ai' is left out because `BotLeaderboardCard` returns nothing for that type before it gets to a
 * card.
 */
export type LeaderboardKind = Exclude<BotType, 'ai'>;

const LABEL_PROPS = { variant: 'body2-medium' } as const;
/**
 * Base style of a value. `LeaderboardRow` spreads the caller's `valueProps` over it, so the profit
 * row can pass just a `color` and keep the variant and the left-to-right direction.
 */
const FIGURE_PROPS = { variant: 'body1-semiBold', ltr: true } as const;

/** A label and a value on a leaderboard card. */
export const LeaderboardRow = ({ valueProps, ...row }: ComponentProps<typeof KeyValue>) => (
  <KeyValue labelProps={LABEL_PROPS} valueProps={{ ...FIGURE_PROPS, ...valueProps }} {...row} />
);

type LeaderboardCardFrameProps = {
  type: LeaderboardKind;
  bot?: BotLeaderboard;
  /**
   * Decides alone between placeholders and values. The rows read `bot?.` without a further check,
   * so false without a bot hands them undefined.
   */
  isLoading: boolean;
  external?: boolean;
  /** Icons of the bot's market or currencies. */
  avatar: ReactNode;
  /** By default the current time. */
  start?: Date;
  end?: Date;
  /** Height of the placeholder for the running time. */
  timeHeight?: number;
  children: ReactNode;
};

/**
 * Without `start`, `new Date()` is evaluated again on each render, so the running time then begins
 * at the moment of that render.
 */
export const LeaderboardCardFrame = ({
  type,
  bot,
  isLoading,
  external,
  avatar,
  start,
  end,
  timeHeight,
  children,
}: LeaderboardCardFrameProps) => {
  const text = useText({ namespace: 'bot' });
  return (
    <SvCard variant="outlined" style={[GlobalStyles.w100, GlobalStyles.gp4]}>
      <SvView style={GlobalStyles.flexRowBetween}>
        {avatar}
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
          <SvText variant="caption-medium" color="textSecondary">
            {text(`types.${type}.title`)}
          </SvText>
          <BotIcon type={type} />
        </SvView>
      </SvView>
      <SvCard bgColor="backgroundPaper" topRounded bottomRounded style={GlobalStyles.gp2}>
        <LeaderboardRow label={text('leaderboard.apr')} value={bot?.aprStr()} loading={isLoading} />
        <LeaderboardRow
          label={text('leaderboard.profit')}
          value={bot?.profitPercentStr()}
          valueProps={{ color: bot?.profitColor }}
          loading={isLoading}
        />
        {children}
      </SvCard>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
        <KeyValue
          vertical
          yAlign="flex-start"
          style={[GlobalStyles.flexShrink, { maxWidth: 160 }]}
          label={text('leaderboard.executedTime')}
          labelProps={{ variant: 'caption-medium', color: 'textSecondary' }}
          loading={isLoading}
          loadingProps={timeHeight ? { height: timeHeight } : undefined}
          valueComponent={
            <BotExecTime
              startDate={start ?? new Date()}
              baseDate={end}
              dividerChar={text('executedTime.divider')}
              variant="caption-medium"
              color="textSecondary"
            />
          }
        />
        <BotCopyButton
          type={type}
          data={bot}
          external={external}
          loading={isLoading}
          buttonProps={{ size: 'sm', variant: 'outlined', withPaddingX: true }}
        />
      </SvView>
    </SvCard>
  );
};
