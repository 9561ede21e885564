/*
 * Lays out a bot from the history as one card: title and copy button, then rows for market, profit
 * and investment. The whole card opens the details through `onPress`, while the copy button gets
 * the bot itself and starts a new one from its settings.
 */
import { ArrowIcon } from '#/components/ArrowButton/ArrowIcon';
import { BotCopyButton } from '#/components/BotCopyButton/BotCopyButton';
import { useText } from '#/data/ui/useText';
import { SvCard, SvPressable, SvStatus, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { BotAmount, BotMarket, BotProfitRow, BotRow, SpotGridTitle } from './figures';
import type { BotCardProps } from './SpotGridActiveCard';

/** The card of a spot-grid bot that has stopped or is stopping. */
export const SpotGridHistoryCard = ({ bot, onPress }: BotCardProps) => {
  // Needed for the stopping message only; `BotRow` translates its own label from the row name.
  const text = useText({ namespace: 'bot' });
  // `isStopping` decides between two rows, of which exactly one is shown: a stopping bot has the
  // status row at the end and no stop time, and a stopped bot has the stop time below the market
  // and no status.
  return (
    <SvPressable onPress={onPress}>
      <SvCard bgColor="backgroundPaper" topRounded bottomRounded style={GlobalStyles.gp2}>
        <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.mb2]}>
          <SvView style={GlobalStyles.flexRowStart}>
            <SpotGridTitle color="textSecondary" />
            <ArrowIcon size={14} />
          </SvView>
          <BotCopyButton
            type="spot-grid"
            data={bot}
            hasIcon
            buttonProps={{
              variant: 'outlined',
              color: 'secondary',
              size: 'xsm',
              withPaddingX: true,
            }}
          />
        </SvView>
        <BotRow name="market" valueComponent={<BotMarket pair={bot.pair} />} />
        {bot.isStopping ? null : (
          <BotRow
            name="stoppedTime"
            value={`${bot.endDateStr('date')} - ${bot.endDateStr('time')}`}
            valueProps={{ ltr: true }}
          />
        )}
        <BotProfitRow bot={bot} />
        <BotRow
          name="investment"
          valueComponent={<BotAmount value={bot.entryInvestingStr()} pair={bot.pair} />}
        />
        {bot.isStopping ? (
          <BotRow
            name="status"
            valueComponent={
              <SvStatus variant="error" size="sm" message={text('history.stoppingState')} />
            }
          />
        ) : null}
      </SvCard>
    </SvPressable>
  );
};
