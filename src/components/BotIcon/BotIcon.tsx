/*
 * Maps a bot type to its logo and draws it as a square image.
 */
import type { ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';
import { IMAGE_SRC } from '#/constants/images';
import type { BotType } from '#/constants/sharedSettings';
import { SvImage } from '#/kit';

/**
 * The `Record` type demands an entry for each bot type, so one without a logo is listed as
 * undefined.
 */
const LOGOS: Record<BotType, ImageSourcePropType | undefined> = {
  'spot-grid': IMAGE_SRC.BOT.SPOT_GRID_LOGO,
  martingale: IMAGE_SRC.BOT.MARTINGALE_LOGO,
  rebalance: IMAGE_SRC.BOT.REBALANCE_LOGO,
  ai: undefined,
};

type BotIconProps = {
  type: BotType;
  size?: number;
  /**
   * Applied after the default `marginTop` of -4, so a margin given here wins.
   */
  style?: StyleProp<ImageStyle>;
};

/** The logo of a bot type; empty for types without a logo. */
export const BotIcon = ({ type, size = 16, style }: BotIconProps) => (
  <SvImage source={LOGOS[type]} size={size} style={[{ marginTop: -4 }, style]} />
);
