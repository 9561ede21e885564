/*
 * Card of a running spot-grid bot: title and market at the top, the figures in an inner card, and
 * the running time beside the stop button. Amounts and dates come already formatted from the bot
 * model, while the rows, labels and profit colours come from the shared figures, which the history
 * card uses too.
 */
import { ArrowIcon } from '#/components/ArrowButton/ArrowIcon';
import { BotExecTime } from '#/components/BotExecTime/BotExecTime';
import { BotIcon } from '#/components/BotIcon/BotIcon';
import { BotStopButton } from '#/components/BotStopButton/BotStopButton';
import { KeyValue } from '#/components/KeyValue/KeyValue';
import { useText } from '#/data/ui/useText';
import { SvCard, SvPressable, SvText, SvView } from '#/kit';
import type { SpotGridBot } from '#/models/bots/spotGridBot';
import { GlobalStyles } from '#/theme/globalStyles';
import { BotAmount, BotMarket, BotProfitRow, BotRow, SpotGridTitle } from './figures';

/**
 * Shared with `SpotGridHistoryCard`; what only running bots need, such as `onStop`, is added by
 * the active card itself.
 */
export type BotCardProps = { bot: SpotGridBot; onPress?: () => void };

/**
 * Size of the profit percentage in this card. `BotProfitRow` spreads it over the defaults of the
 * pill.
 */
const NARROW_PILL = { width: 60, style: { height: 22 } };

/**
 * The surrounding pressable opens the details, while `onStop` goes to the stop button alone, so
 * the two actions stay separate.
 */
export const SpotGridActiveCard = ({
  bot,
  onPress,
  onStop,
}: BotCardProps & { onStop?: () => void }) => {
  const text = useText({ namespace: 'bot' });
  const { pair } = bot;
  // In the `createdAt` row the label may not shrink but the value may, so a long date and time
  // gives way before the label does. The value is set left to right to keep the order "date -
  // time" in right-to-left languages as well.
  return (
    <SvPressable onPress={onPress}>
      <SvCard variant="outlined" style={[GlobalStyles.w100, GlobalStyles.gp4]}>
        <SvView style={GlobalStyles.flexRowBetween}>
          <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp2]}>
            <BotIcon type="spot-grid" style={{ marginTop: 4 }} />
            <SvView>
              <SpotGridTitle color="textTitle" />
              <SvView style={GlobalStyles.flexRowStart}>
                <SvText variant="caption-regular" color="textSecondary">
                  {text('history.table.details')}
                </SvText>
                <ArrowIcon size={14} />
              </SvView>
            </SvView>
          </SvView>
          <BotMarket pair={pair} />
        </SvView>
        <SvCard bgColor="backgroundPaper" topRounded bottomRounded style={GlobalStyles.gp2}>
          <BotRow
            name="createdAt"
            labelProps={{ style: { flexShrink: 0 } }}
            value={`${bot.createdAtStr('date')} - ${bot.createdAtStr('time')}`}
            valueProps={{ ltr: true, fitView: true, style: GlobalStyles.flexShrink }}
          />
          <BotProfitRow bot={bot} pillProps={NARROW_PILL} />
          <BotRow
            name="investment"
            valueComponent={<BotAmount value={bot.entryInvestingStr()} pair={pair} />}
          />
          <BotRow
            name="currentAssetValue"
            valueComponent={<BotAmount value={bot.totalInvestingStr()} pair={pair} />}
          />
          <BotRow name="executedOrdersCount" value={bot.executedOrdersCount} />
        </SvCard>
        <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
          <KeyValue
            vertical
            yAlign="flex-start"
            style={GlobalStyles.flex}
            label={text('history.table.executedTime')}
            labelProps={{ variant: 'caption-medium' }}
            valueComponent={
              <BotExecTime
                startDate={bot.startDate}
                dividerChar={text('executedTime.divider')}
                variant="caption-medium"
                color="textSecondary"
              />
            }
          />
          <BotStopButton type="spot-grid" bot={bot} size="sm" onStop={onStop} />
        </SvView>
      </SvCard>
    </SvPressable>
  );
};
