/*
 * Draws a plain grey placeholder block, or the children once loading is over.
 */
import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';

type BlockProps = {
  /**
   * The intersection accepts any string while editors still suggest the three known names; a bare
   * `string` would swallow them.
   */
  variant?: 'text' | 'rounded' | 'circular' | (string & Record<never, never>);
  height?: ViewStyle['height'];
  width?: ViewStyle['width'];
};

/**
 * A variant not listed here gets square corners, except 'circular', whose radius depends on the
 * width.
 */
const RADIUS: Record<string, number> = { text: 4, rounded: 4 };

export const ShimmerSimpleVariant = ({ variant = 'text', height = 14, width }: BlockProps) => {
  const { colors } = useAppTheme();
  // A circle needs a numeric width and an equal `height`: 40 gives a radius of 20, while '50%'
  // gives 0.
  const circleRadius = typeof width === 'number' ? width / 2 : 0;
  return (
    <View
      aria-hidden
      style={{
        width,
        maxWidth: '100%',
        height,
        backgroundColor: colors.gray300,
        borderRadius: variant === 'circular' ? circleRadius : (RADIUS[variant] ?? 0),
      }}
    />
  );
};

export type SvShimmerProps = BlockProps & { loading?: boolean; children?: ReactNode };

/** A grey block in place of content that is still loading. */
export const SvShimmer = ({ loading = true, children, ...block }: SvShimmerProps) =>
  loading ? <ShimmerSimpleVariant {...block} /> : children;
