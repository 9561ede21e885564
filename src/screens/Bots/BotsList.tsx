/*
 * Draws a heading and one full card for each entry of BOTS, in the order of that array. The `type`
 * also serves as the React key, so it must be unique.
 */
import { BOTS } from '#/data/money/botLeaderboards';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { BotCard } from './BotCard';

export const BotsList = () => {
  const text = useText({ namespace: 'bot' });
  return (
    <SvView style={GlobalStyles.gp4}>
      <SvText role="heading" variant="subtitle1-bold" color="textTitle">
        {text('bots')}
      </SvText>
      {BOTS.map((bot) => (
        <BotCard key={bot.type} {...bot} />
      ))}
    </SvView>
  );
};
