/*
 * Stops a spot-grid bot after the user has confirmed. `StopBot` supplies the button and the
 * confirmation sheet, and this code fills the sheet with the market and the amounts invested in
 * both currencies. Confirming sends the bot's id to the server; once the request is accepted, a
 * success message appears and the caller's `onStop` runs. The `bot` object is not changed here, so
 * showing the new state is left to the caller.
 */
import { KeyValue } from '#/components/KeyValue/KeyValue';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useText } from '#/data/ui/useText';
import { SvCard, SvText, SvView } from '#/kit';
import type { SpotGridBot } from '#/models/bots/spotGridBot';
import { BotChapar } from '#/services/bot/botChapar';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';
import { useOneAtATime } from '#/utils/secondTap';
import { StopBot, type StopButtonProps } from './StopBot';

export type SpotGridStopButtonProps = StopButtonProps & {
  bot: SpotGridBot;
  /** Called when the server has accepted the request. The bot itself stops a few seconds later. */
  onStop?: () => void;
};

const StopSummary = ({ bot }: { bot: SpotGridBot }) => {
  const text = useText({ namespace: 'bot' });
  const { pair } = bot;
  // The quote currency comes first, then the base currency. Length and order are fixed, which is
  // why the index can serve as the key below.
  const amounts = [
    { currency: pair.quoteCurrencyName(), value: bot.quoteInvestmentStr() },
    { currency: pair.baseCurrencyName(), value: bot.baseInvestmentStr() },
  ];
  return (
    <SvView style={GlobalStyles.gp4}>
      <SvText variant="body2-bold" color="textTitle">
        {text('stop.text', { market: pair.fullSymbol() })}
      </SvText>
      <SvCard bgColor="background" topRounded bottomRounded style={GlobalStyles.gp4}>
        <SvText variant="body2-regular" color="textSecondary">
          {text('stop.description')}
        </SvText>
        <SvCard topRounded bottomRounded style={GlobalStyles.gp2}>
          {amounts.map(({ currency, value }, place) => (
            <KeyValue
              key={place}
              gap={4}
              label={text('stop.amount', { currency })}
              value={value}
              valueProps={{ ltr: true, variant: 'body1-bold', color: 'textTitle' }}
            />
          ))}
        </SvCard>
      </SvCard>
    </SvView>
  );
};

export const SpotGridStopButton = ({ bot, onStop, ...buttonProps }: SpotGridStopButtonProps) => {
  // The request's own success message is switched off because `onAccepted` shows a specific one.
  const { onSendPostRequest } = usePostRequest({
    service: BotChapar.spotGridStop,
    disableSuccessMessage: true,
    // The message is requested before the callback runs, so an error thrown in `onStop` cannot
    // suppress it.
    onAccepted: () => {
      AppUtils.showSnackbar({ variant: 'success', messageKey: 'messages.botStopped' });
      onStop?.();
    },
  });

  // The arrow function returns the promise of the request, which lets `useOneAtATime` know when it
  // has settled. `StopBot` expects no result, so the promise of `stop()` is dropped with `void`.
  const stop = useOneAtATime(() => onSendPostRequest({ id: bot.id, type: 'both' }));
  return (
    <StopBot {...buttonProps} botId={bot.id} onStop={() => void stop()}>
      <StopSummary bot={bot} />
    </StopBot>
  );
};
