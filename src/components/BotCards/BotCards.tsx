/*
 * Picks the card for a bot by its type and connects a press on it to the details page. Types other
 * than `spot-grid` render nothing.
 */
import type { BotType } from '#/constants/sharedSettings';
import { useAppNavigation } from '#/data/ui/navigation';
import type { SpotGridBot } from '#/models/bots/spotGridBot';
import { SpotGridActiveCard } from './SpotGridActiveCard';
import { SpotGridHistoryCard } from './SpotGridHistoryCard';

/* Only spot-grid bots have these cards. The other bots are pages of the web app. */

type CardProps = { type: BotType; bot: SpotGridBot };

/**
 * Both cards call this hook before they check the type, because hooks must run in the same order
 * at each render.
 */
const useOpenDetails = ({ type, bot }: CardProps) => {
  const { navigate } = useAppNavigation();
  return () => navigate('BOT_DETAILS', { type, id: bot.id });
};

export const BotActiveCard = ({ onStop, ...props }: CardProps & { onStop?: () => void }) => {
  const openDetails = useOpenDetails(props);
  return props.type === 'spot-grid' ? (
    <SpotGridActiveCard bot={props.bot} onPress={openDetails} onStop={onStop} />
  ) : null;
};

export const BotHistoryCard = (props: CardProps) => {
  const openDetails = useOpenDetails(props);
  return props.type === 'spot-grid' ? (
    <SpotGridHistoryCard bot={props.bot} onPress={openDetails} />
  ) : null;
};
