/*
 * Wraps the content of a screen and turns boolean props into background, spacing and safe-area
 * padding. An optional footer is rendered after the children inside `FooterLayout`. The styles
 * form one ordered list in which later entries win, so the order of the array decides which prop
 * prevails.
 */
import type { ComponentProps, ReactNode } from 'react';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useSafeArea } from '#/data/ui/window';
import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { FooterLayout, type FooterLayoutProps } from './FooterLayout';

export type ScreenWrapperProps = Omit<ComponentProps<typeof SvView>, 'bgColor'> & {
  fullScreen?: boolean;
  bgColor?: ColorToken;
  withPadding?: boolean;
  withPaddingX?: boolean;
  topSpace?: boolean;
  bottomSpace?: boolean;
  footerComponent?: ReactNode;
  /**
   * Reserves the footer's bottom padding without rendering a footer, for screens that bring their
   * own.
   */
  withFooter?: boolean;
  footerWithBorder?: boolean;
  /**
   * Spread after `footerWithBorder`, so a border setting in here wins over that prop.
   */
  footerLayoutProps?: Partial<FooterLayoutProps>;
  withBottomSafeView?: boolean;
  withoutAppbar?: boolean;
};

/** Fills the screen but never grows past it, so that lists inside scroll instead. */
const FILL = { flexGrow: 1, flexShrink: 1, minHeight: 0 } as const;

export const ScreenWrapper = ({
  children,
  fullScreen = false,
  bgColor,
  withPadding = false,
  withPaddingX = false,
  topSpace,
  bottomSpace,
  style,
  footerComponent,
  withFooter = false,
  footerWithBorder,
  footerLayoutProps,
  withBottomSafeView = false,
  withoutAppbar = false,
  ...viewProps
}: ScreenWrapperProps) => {
  const { colors } = useAppTheme();
  const { top, bottom, footerSafeView } = useSafeArea();

  // `style` can override the background and the spacing props, but not the insets, which come
  // after it. Insets replace padding instead of adding to it: with `footerSafeView` 20 and
  // `bottom` 34, a screen with both a footer and `withBottomSafeView` gets 34, not 54.
  return (
    <SvView
      {...viewProps}
      style={[
        fullScreen && FILL,
        bgColor && { backgroundColor: colors[bgColor] },
        withPadding && GlobalStyles.p4,
        withPaddingX && GlobalStyles.px4,
        topSpace && GlobalStyles.mt4,
        bottomSpace && GlobalStyles.mb4,
        style,
        (Boolean(footerComponent) || withFooter) && { paddingBottom: footerSafeView },
        withBottomSafeView && { paddingBottom: bottom },
        withoutAppbar && { paddingTop: top },
      ]}
    >
      {children}
      {footerComponent ? (
        <FooterLayout footerWithBorder={footerWithBorder} {...footerLayoutProps}>
          {footerComponent}
        </FooterLayout>
      ) : null}
    </SvView>
  );
};
