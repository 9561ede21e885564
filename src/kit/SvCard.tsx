/*
 * Draws a themed box that clips its children and can put a title above them. The style is an array
 * in which later entries override earlier ones, so its order decides the outcome: fill, padding,
 * corner rounding, outline, bottom inset and finally the caller's `style`. The corner flags are
 * tested separately and can be combined.
 */
import type { ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useSafeArea } from '#/data/ui/window';
import { BASE_RADIUS } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { SvText, type SvTextProps } from './SvText';
import { SvView, type SvViewProps } from './SvView';

/**
 * Multipliers of `BASE_RADIUS`, not pixel values. The keys are also the values that `roundSize`
 * accepts.
 */
export const CARD_ROUND_SIZE = { sm: 2, lg: 4 };

export type SvCardProps = Omit<SvViewProps, 'bgColor'> & {
  bgColor?: ColorToken;
  variant?: 'contained' | 'outlined';
  roundSize?: keyof typeof CARD_ROUND_SIZE;
  topRounded?: boolean;
  bottomRounded?: boolean;
  /** Rounds the corners on the start side: right in Persian, left in English. */
  rightRounded?: boolean;
  /** Rounds the corners on the end side. */
  leftRounded?: boolean;
  disablePadding?: boolean;
  fullscreen?: boolean;
  /**
   * Replaces the bottom padding instead of adding to it, because `paddingBottom` beats the general
   * `padding: 16`. With an inset of 34, the bottom padding is 34, not 50.
   */
  withBottomSafe?: boolean;
  title?: string;
  titleProps?: SvTextProps;
};

export const SvCard = ({
  bgColor = 'surface',
  variant = 'contained',
  roundSize = 'sm',
  topRounded,
  bottomRounded,
  rightRounded,
  leftRounded,
  disablePadding,
  fullscreen,
  withBottomSafe,
  title,
  titleProps,
  style,
  children,
  ...rest
}: SvCardProps) => {
  const { colors } = useAppTheme();
  const { safeBottom } = useSafeArea();
  const radius = BASE_RADIUS * CARD_ROUND_SIZE[roundSize];
  // Applied after the fill, so an outlined card is transparent whatever `bgColor` says. It also
  // rounds all four corners without any corner flag.
  const outlined: ViewStyle = {
    borderWidth: 1,
    borderColor: colors.divider,
    backgroundColor: 'transparent',
    borderRadius: radius,
  };
  return (
    <SvView
      {...rest}
      style={[
        { backgroundColor: colors[bgColor], overflow: 'hidden' },
        !disablePadding && { padding: 16 },
        fullscreen && { flex: 1 },
        topRounded && { borderTopStartRadius: radius, borderTopEndRadius: radius },
        bottomRounded && { borderBottomStartRadius: radius, borderBottomEndRadius: radius },
        rightRounded && { borderTopStartRadius: radius, borderBottomStartRadius: radius },
        leftRounded && { borderTopEndRadius: radius, borderBottomEndRadius: radius },
        variant === 'outlined' && outlined,
        withBottomSafe && { paddingBottom: safeBottom },
        style,
      ]}
    >
      {title ? (
        <SvText variant="subtitle1-regular" color="textTitle" {...titleProps}>
          {title}
        </SvText>
      ) : null}
      {children}
    </SvView>
  );
};
