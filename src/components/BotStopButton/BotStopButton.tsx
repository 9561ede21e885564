import type { BotType } from '#/constants/sharedSettings';
import { SpotGridStopButton, type SpotGridStopButtonProps } from './SpotGridStopButton';

type BotStopButtonProps = SpotGridStopButtonProps & { type: BotType };

/** Only spot-grid bots can be stopped here. The other bots are pages of the web app. */
export const BotStopButton = ({ type, ...props }: BotStopButtonProps) =>
  type === 'spot-grid' ? <SpotGridStopButton {...props} /> : null;
