/*
 * Draws one tab as a pressable with a rounded background and a single line of text, and exports
 * the measurements by which a strip makes room for the touch area. Background and text color
 * depend on the color group and on whether the tab is active. An inactive tab also changes its
 * text from the given variant to the regular weight.
 */
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { GlobalStyles } from '#/theme/globalStyles';
import type { TextVariant } from '#/theme/textVariants';
import type { ColorToken } from '#/theme/tokens';
import { SvPressable } from './SvPressable';
import { SvText } from './SvText';

export type TabButtonProps = {
  title: string;
  active: boolean;
  onPress?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
  /**
   * Only 'primary' is told apart: any other string selects the second group of looks and is not
   * used as a color itself.
   */
  color?: string;
  variant?: TextVariant;
};

type Look = { background: ColorToken; text: ColorToken };

const LOOKS: Record<'primary' | 'other', Record<'active' | 'inactive', Look>> = {
  primary: {
    active: { background: 'primary', text: 'textButton' },
    inactive: { background: 'backgroundSurfaceSecondary', text: 'textSecondary' },
  },
  other: {
    active: { background: 'background', text: 'textTitle' },
    inactive: { background: 'transparent', text: 'textSecondary' },
  },
};

/**
 * Extra touch room above and below: 32 + 6 + 6 = 44. The hit slop, the margin of the tab and the
 * negative margin of the strip share this value, because the strip keeps its visible height only
 * if they match.
 */
const TOUCH_MARGIN = 6;
/** Tabs are 32 points high and have a touch target of 44. */
export const TAB_TOUCH = {
  hitSlop: { top: TOUCH_MARGIN, bottom: TOUCH_MARGIN },
  style: { marginVertical: TOUCH_MARGIN },
};
/** Cancels out the tabs' touch margins, which lie inside the strip because it clips its content. */
export const TAB_STRIP: ViewStyle = { marginVertical: -TOUCH_MARGIN };

/**
 * Keeps the part before the first hyphen, so 'caption-medium' becomes 'caption-regular'. The cast
 * skips the type check, so a variant passed here needs a regular counterpart.
 */
const regularOf = (variant: TextVariant) => `${variant.split('-')[0]}-regular` as TextVariant;

export const TabButton = ({
  title,
  active,
  onPress,
  onLayout,
  style,
  color = 'primary',
  variant = 'caption-medium',
}: TabButtonProps) => {
  const { colors } = useAppTheme();
  const look = LOOKS[color === 'primary' ? 'primary' : 'other'][active ? 'active' : 'inactive'];
  return (
    <SvPressable
      role="tab"
      aria-selected={active}
      hitSlop={TAB_TOUCH.hitSlop}
      onPress={() => onPress?.()}
      onLayout={onLayout}
      style={[
        TAB_TOUCH.style,
        GlobalStyles.radius2,
        GlobalStyles.px4,
        GlobalStyles.py2,
        {
          height: 32,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: colors[look.background],
        },
        style,
      ]}
    >
      <SvText
        variant={active ? variant : regularOf(variant)}
        color={look.text}
        textAlign="center"
        numberOfLines={1}
      >
        {title}
      </SvText>
    </SvPressable>
  );
};
