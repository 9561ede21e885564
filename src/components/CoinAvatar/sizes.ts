/*
 * Holds the size tables for avatars and leverage badges. A single size name selects matching icon
 * diameters and text styles, and the `Record` types make the compiler demand an entry in each
 * table when a size is added.
 */
import type { TextVariant } from '#/theme/textVariants';

export type AvatarSize = 'sm' | 'md' | 'lg' | 'xl' | 'xxl';
export type AvatarTextRole = 'primary' | 'secondary';

/** Diameters of icons. An icon that overlaps another one is one point larger, for its border. */
export const ICON_SIZE: Record<AvatarSize, number> = { sm: 14, md: 16, lg: 20, xl: 24, xxl: 28 };
/**
 * Diameters for an icon with stacked lines beside it. At "md", a base icon of 32 carries a quote
 * icon of 17, which is 16 plus the border point.
 */
export const LARGE_ICON_SIZE: Record<AvatarSize, number> = {
  sm: 28,
  md: 32,
  lg: 40,
  xl: 48,
  xxl: 55,
};

export const TEXT_VARIANT: Record<AvatarSize, Record<AvatarTextRole, TextVariant>> = {
  sm: { primary: 'caption-medium', secondary: 'overline-regular' },
  md: { primary: 'body1-medium', secondary: 'caption-regular' },
  lg: { primary: 'body1-medium', secondary: 'body1-regular' },
  xl: { primary: 'subtitle1-medium', secondary: 'body1-regular' },
  xxl: { primary: 'subtitle1-medium', secondary: 'body1-regular' },
};

export const VOLUME_VARIANT: Record<AvatarSize, TextVariant> = {
  sm: 'caption-medium',
  md: 'subtitle2-medium',
  lg: 'body1-medium',
  xl: 'body1-medium',
  xxl: 'body1-medium',
};

/**
 * A scale of its own, independent of the avatar's size.
 */
export type LeverageBadgeSize = 'sm' | 'md';
export const LEVERAGE_BOX_WIDTH: Record<LeverageBadgeSize, number> = { sm: 24, md: 32 };
export const LEVERAGE_BOX_HEIGHT: Record<LeverageBadgeSize, number> = { sm: 16, md: 24 };
export const LEVERAGE_BOX_RADIUS: Record<LeverageBadgeSize, number> = { sm: 5, md: 8 };
