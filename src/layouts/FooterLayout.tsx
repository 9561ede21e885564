/*
 * Lays out a row at the bottom of a screen, with the surface colour and padding for the bottom
 * inset. By default it has a fixed height, a top border and an absolute position, and each of
 * these can be switched off.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useSafeArea } from '#/data/ui/window';
import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

const FOOTER_HEIGHT = 64;

export type FooterLayoutProps = {
  children?: ReactNode;
  /**
   * When true, the height is 64 plus the inset, for example 98 with an inset of 34. When false,
   * the content sets the height and gets padding above it.
   */
  staticHeight?: boolean;
  withAbsolutePosition?: boolean;
  footerWithBorder?: boolean;
  /**
   * Applied last, so it can override the styles above, including the padding for the inset.
   */
  style?: StyleProp<ViewStyle>;
};

export const FooterLayout = ({
  children,
  staticHeight = true,
  withAbsolutePosition = true,
  footerWithBorder = true,
  style,
}: FooterLayoutProps) => {
  const { colors } = useAppTheme();
  const { safeBottom } = useSafeArea();

  return (
    <SvView
      style={[
        GlobalStyles.flexRow,
        GlobalStyles.alignItemsCenter,
        GlobalStyles.w100,
        GlobalStyles.px4,
        { backgroundColor: colors.surface },
        staticHeight ? { height: FOOTER_HEIGHT + safeBottom } : GlobalStyles.pt4,
        withAbsolutePosition && { position: 'absolute', bottom: 0, start: 0 },
        footerWithBorder && { borderTopWidth: 1, borderTopColor: colors.divider },
        { paddingBottom: safeBottom },
        style,
      ]}
    >
      {children}
    </SvView>
  );
};
