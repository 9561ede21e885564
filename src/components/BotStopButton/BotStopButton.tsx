import type { BotType } from '#/constants/sharedSettings';
import { SpotGridStopButton, type SpotGridStopButtonProps } from './SpotGridStopButton';

type BotStopButtonProps = SpotGridStopButtonProps & { type: BotType };

/** Only spot-grid bots are stopped in the app; the others on pages of their own. */
export const BotStopButton = ({ type, ...props }: BotStopButtonProps) =>
  type === 'spot-grid' ? <SpotGridStopButton {...props} /> : null;
