/*
 * Puts content on a full-screen card with rounded top corners, and keeps its end clear of the
 * bottom inset.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeArea } from '#/data/ui/window';
import { SvCard } from '#/kit';
import type { ColorToken } from '#/theme/tokens';

type CardLayoutProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  bgColor?: ColorToken;
  /**
   * Added to the inset: 16 with an inset of 34 gives 50. A `paddingBottom` in `style` replaces the
   * sum.
   */
  pb?: number;
};

export const CardLayout = ({ children, style, bgColor, pb = 0 }: CardLayoutProps) => {
  const { safeBottom } = useSafeArea();
  return (
    <SvCard
      bgColor={bgColor}
      disablePadding
      fullscreen
      topRounded
      style={[{ paddingBottom: safeBottom + pb }, style]}
    >
      {children}
    </SvCard>
  );
};
