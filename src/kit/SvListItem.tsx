/*
 * Renders one row of a list in one of four looks, chosen by `variant`; a row without a variant
 * gets the full look. The other three are light rows, plain views with no press handler of their
 * own that share one helper for the title. The full row becomes touchable when it gets `onPress`,
 * and then looks at the element at its end. If that is a switch, checkbox or radio button, the
 * whole row takes over its role and checked state, and the element is told through a context that
 * it is part of a larger control.
 */
import { isValidElement, type ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { isRightToLeft } from '#/platform/layoutDirection';
import { GlobalStyles } from '#/theme/globalStyles';
import type { TextVariant } from '#/theme/textVariants';
import type { ColorToken } from '#/theme/tokens';
import { pressKeys } from './pressTree';
import { SvCheckbox } from './SvCheckbox';
import { type IconName, SvIcon, type SvIconProps } from './SvIcon';
import { PartOfControl } from './SvPressable';
import { SvRadioButton } from './SvRadioButton';
import { SvSwitch } from './SvSwitch';
import { SvText } from './SvText';
import { SvTouchRipple } from './SvTouchRipple';

type TitleProps = {
  /** Strings are rendered as an `SvText`, other nodes as they are. */
  title?: ReactNode;
  titleVariant?: TextVariant;
  textColor?: ColorToken;
  /** Renders the title in the English font, with Latin digits. */
  forceEn?: boolean;
};

type LightRowProps = TitleProps & {
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/**
 * `variant` may be left out in this type alone, so a row without one narrows to these props and
 * reaches the default branch of `SvListItem`.
 */
type FullProps = TitleProps & {
  variant?: 'full';
  subtitle?: string;
  description?: ReactNode;
  left?: ReactNode;
  right?: ReactNode;
  rightText?: string;
  rightTextColor?: ColorToken;
  rightIcon?: IconName;
  arrowEnd?: boolean;
  leftIcon?: IconName;
  leftIconProps?: Partial<SvIconProps>;
  disabled?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

type SimpleProps = LightRowProps & {
  variant: 'simple';
  /** Size of the bullet. */
  iconSize?: number;
  iconColor?: ColorToken;
};

type NumericProps = LightRowProps & { variant: 'numeric'; index: number | string };

type LeftIconProps = LightRowProps & {
  variant: 'leftIcon';
  leftIcon: IconName;
  leftIconProps?: Partial<SvIconProps>;
};

export type SvListItemProps = FullProps | SimpleProps | NumericProps | LeftIconProps;

const DISABLED_OPACITY = 0.38;

/**
 * Variant, colour, font and style reach strings only. A node passed as `title` has to bring its
 * own look.
 */
const Title = ({
  title,
  titleVariant,
  textColor,
  forceEn,
  titleStyle,
}: TitleProps & Pick<LightRowProps, 'titleStyle'>) =>
  typeof title === 'string' ? (
    <SvText variant={titleVariant} color={textColor} forceEn={forceEn} style={titleStyle}>
      {title}
    </SvText>
  ) : (
    title
  );

/** Points in the reading direction: right in English, left in Persian. */
const Chevron = ({ color }: { color: string }) => {
  // The side follows the app's language, not the layout direction: any language other than `EN`
  // gets the left chevron.
  const { appLang } = useAppTheme();
  return <SvIcon name={appLang === 'EN' ? 'chevron_right' : 'chevron_left'} color={color} />;
};

/**
 * Shows at most one thing, in this order: `right`, `rightText` with a chevron, `rightIcon`, then a
 * bare chevron for `arrowEnd`. A row with both `rightText` and `rightIcon` therefore shows no
 * icon. `FullItem` hands over its raw props without its own defaults, so the default of
 * `textColor` is repeated here to keep the icon in the colour of the title.
 */
const EndPiece = ({
  right,
  rightText,
  rightTextColor = 'textPrimary',
  rightIcon,
  arrowEnd,
  textColor = 'textTitle',
}: FullProps) => {
  const { colors } = useAppTheme();
  if (right) return right;
  if (rightText) {
    return (
      <View style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
        <SvText variant="body1-regular" color={rightTextColor}>
          {rightText}
        </SvText>
        <Chevron color={colors.iconSecondary} />
      </View>
    );
  }
  if (rightIcon) return <SvIcon name={rightIcon} color={colors[textColor]} />;
  return arrowEnd ? <Chevron color={colors[textColor]} /> : null;
};

/**
 * The props that `controlOf` reads from an element whose type it hasn't compared yet, hence
 * optional and loosely typed.
 */
type Mark = { value?: unknown; checked?: boolean };

/**
 * A pressable row with a switch, checkbox or radio button at its end is exposed to screen readers
 * as that control, named by the row's title.
 */
const controlOf = (right: ReactNode) => {
  // Strings, numbers, arrays and null aren't elements and give no control. The comparisons below
  // look at the outermost element alone, so a switch wrapped in a `View` isn't recognised, and its
  // row stays an ordinary pressable.
  if (!isValidElement<Mark>(right)) return undefined;
  const isOn = Boolean(right.props.value);
  if (right.type === SvSwitch) return { role: 'switch', isOn } as const;
  if (right.type === SvCheckbox) return { role: 'checkbox', isOn } as const;
  if (right.type !== SvRadioButton) return undefined;
  // A radio button holds its state in `checked`, so its `value` doesn't count: with a value of "a"
  // and no `checked` it is reported as off.
  return { role: 'radio', isOn: Boolean(right.props.checked) } as const;
};

const FullItem = (props: FullProps) => {
  const {
    title,
    titleVariant = 'body2-regular',
    textColor = 'textTitle',
    forceEn,
    subtitle,
    description,
    left,
    leftIcon,
    leftIconProps,
    disabled = false,
    onPress,
    style,
  } = props;
  const { colors } = useAppTheme();
  // Without `onPress` the row can't act for the control at its end, so the row takes no role and
  // `PartOfControl` gets false.
  const control = onPress ? controlOf(props.right) : undefined;
  const content = (
    <>
      {left ||
        (leftIcon ? (
          <SvIcon name={leftIcon} color={colors.iconPrimary} {...leftIconProps} />
        ) : null)}
      <View style={[GlobalStyles.flex, GlobalStyles.gp1, Boolean(leftIcon) && GlobalStyles.ml2]}>
        <View style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
          <Title
            title={title}
            titleVariant={titleVariant}
            textColor={textColor}
            forceEn={forceEn}
            titleStyle={GlobalStyles.flexShrink}
          />
          {subtitle ? <SvText color="textSecondary">{subtitle}</SvText> : null}
        </View>
        {typeof description === 'string' ? (
          <SvText color="textSecondary">{description}</SvText>
        ) : (
          description
        )}
      </View>
      <PartOfControl value={control !== undefined}>
        {control ? (
          <View>
            <EndPiece {...props} />
          </View>
        ) : (
          <EndPiece {...props} />
        )}
      </PartOfControl>
    </>
  );
  // The caller's `style` comes last and can override the height, which is 56 with a description
  // and 48 without. The dimming applies to pressable and plain rows alike.
  const rowStyle: StyleProp<ViewStyle> = [
    GlobalStyles.flexRow,
    GlobalStyles.alignItemsCenter,
    GlobalStyles.gp2,
    GlobalStyles.px4,
    { height: description ? 56 : 48 },
    disabled && { opacity: DISABLED_OPACITY },
    style,
  ];
  // Role, checked state and the keys that belong to the role are spread in for a row that stands
  // for a control. Otherwise `control` is undefined, and spreading that adds nothing. The arrow
  // function around `onPress` keeps the press event from reaching the caller, whose callback takes
  // no arguments.
  return onPress ? (
    <SvTouchRipple
      rounded={false}
      borderless={false}
      disabled={disabled}
      aria-disabled={disabled}
      {...(control && {
        ...(pressKeys(control.role) as object),
        role: control.role,
        'aria-checked': control.isOn,
      })}
      onPress={() => onPress()}
      style={rowStyle}
    >
      {content}
    </SvTouchRipple>
  ) : (
    <View style={rowStyle}>{content}</View>
  );
};

/**
 * The light rows call this as a function and place the result after their bullet, number or icon.
 * Its defaults differ from those of the full row, and `??` applies them just where the caller gave
 * no variant or colour.
 */
const lightTitle = (props: LightRowProps) => (
  <View style={GlobalStyles.flex}>
    <Title
      title={props.title}
      titleVariant={props.titleVariant ?? 'subtitle2-regular'}
      textColor={props.textColor ?? 'textPrimary'}
      forceEn={props.forceEn}
      titleStyle={props.titleStyle}
    />
  </View>
);

/**
 * Nested as the first entry of each light row's style array, so the styles after it, the caller's
 * last, win over it.
 */
const LIGHT_ROW = [GlobalStyles.flexRow, GlobalStyles.gp2];

const SimpleItem = (props: SimpleProps) => {
  // The bullet is a view whose corner radius is half its size: 6 points wide with a radius of 3
  // makes a circle. `iconSize` can thus change without a second value to keep in step.
  const { iconSize = 6, iconColor = 'primary', style } = props;
  const { colors } = useAppTheme();
  return (
    <View style={[LIGHT_ROW, style]}>
      <View
        style={{
          marginTop: 10,
          width: iconSize,
          height: iconSize,
          borderRadius: iconSize / 2,
          backgroundColor: colors[iconColor],
        }}
      />
      {lightTitle({ ...props, titleStyle: [GlobalStyles.py1, props.titleStyle] })}
    </View>
  );
};

/**
 * `index` is printed as given, so a caller that counts from 0 has to add 1 itself.
 */
const NumericItem = (props: NumericProps) => (
  <View style={[LIGHT_ROW, props.style]}>
    <SvText
      variant="subtitle2-regular"
      color="textMain"
      // Keeps the point after the number in both languages.
      style={{ writingDirection: isRightToLeft() ? 'rtl' : 'ltr' }}
    >
      {props.index}.
    </SvText>
    {lightTitle(props)}
  </View>
);

/**
 * The height is fixed at 24, so a title that wraps doesn't make the row grow unless `style`
 * overrides it. `leftIconProps` is spread after the size and can replace the 12 points.
 */
const LeftIconItem = (props: LeftIconProps) => (
  <View style={[LIGHT_ROW, GlobalStyles.alignItemsCenter, { height: 24 }, props.style]}>
    <SvIcon name={props.leftIcon} size={12} {...props.leftIconProps} />
    {lightTitle(props)}
  </View>
);

export const SvListItem = (props: SvListItemProps) => {
  switch (props.variant) {
    case 'simple':
      return <SimpleItem {...props} />;
    case 'numeric':
      return <NumericItem {...props} />;
    case 'leftIcon':
      return <LeftIconItem {...props} />;
    default:
      return <FullItem {...props} />;
  }
};
