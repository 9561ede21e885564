/*
 * Lays out a label and a value in a row or a column. `KeyValue` hands the same props to both
 * halves, and each half picks out its own. The label half decides whether and how an explanation
 * can be opened; the value half chooses between a placeholder, a custom component and a text with
 * optional extras.
 */
import type { ComponentProps, ReactNode } from 'react';
import type { FlexStyle, StyleProp, ViewStyle } from 'react-native';
import { PrivateText } from '#/components/PrivateText/PrivateText';
import { SvIcon, SvShimmer, SvText, SvView } from '#/kit';
import { InfoSheet, type InfoSheetProps } from '#/kit/InfoSheet';
import type { SvTextProps } from '#/kit/SvText';
import { BASE_SPACE, GlobalStyles } from '#/theme/globalStyles';
import { KeyValueLabel } from './KeyValueLabel';

type TextProps = Partial<SvTextProps>;

type LabelSideProps = {
  label?: string;
  labelProps?: TextProps;
  /** Overrides `labelProps`. */
  LabelProps?: TextProps;
  /** An explanation that opens from the label. */
  info?: string;
  infoType?: 'tooltip' | 'modal';
  /**
   * With `underline` the label itself opens the explanation; with `icon` a separate button beside
   * it does.
   */
  infoButtonType?: 'underline' | 'icon';
  /**
   * Wins over `info` and `infoType`, but takes effect only if `info` is set too.
   */
  InfoTooltipProps?: Pick<InfoSheetProps, 'title' | 'info' | 'infoType'>;
};

type ValueSideProps = {
  value?: ReactNode;
  /**
   * Replaces the whole value side, so the text props, the postfix, the actions and `privateText`
   * are ignored.
   */
  valueComponent?: ReactNode;
  valueProps?: TextProps;
  /** Overrides `valueProps`. */
  ValueProps?: TextProps;
  /** Displayed beside the value, such as a currency symbol. */
  postfix?: ReactNode;
  postfixProps?: TextProps;
  valueStartAction?: ReactNode;
  valueEndAction?: ReactNode;
  valueContainerStyle?: StyleProp<ViewStyle>;
  /** Masks the value while the user hides amounts. */
  privateText?: boolean;
  loading?: boolean;
  loadingProps?: ComponentProps<typeof SvShimmer>;
};

export type KeyValueProps = LabelSideProps &
  ValueSideProps & {
    /** Places the value below the label. */
    vertical?: boolean;
    /**
     * Works across the main axis: it aligns vertically in a row, but horizontally when `vertical`
     * is set.
     */
    yAlign?: FlexStyle['alignItems'];
    /**
     * Works along the main axis, so it spreads label and value horizontally in a row and
     * vertically in a column.
     */
    xAlign?: FlexStyle['justifyContent'];
    /** Space between label and value, in steps of four points. */
    gap?: number;
    style?: StyleProp<ViewStyle>;
  };

const LabelSide = ({
  label,
  labelProps,
  LabelProps,
  info,
  infoType = 'tooltip',
  infoButtonType = 'underline',
  InfoTooltipProps,
}: LabelSideProps) => {
  const textProps = { ...labelProps, ...LabelProps };
  const plainLabel = (
    <SvText variant="body2-regular" color="textSecondary" {...textProps}>
      {label}
    </SvText>
  );
  if (!info) return plainLabel;

  // The spread comes last, so the type that counts is `sheetProps.infoType`. The icon branch below
  // therefore checks that one and not the `infoType` parameter.
  const sheetProps = { info, infoType, ...InfoTooltipProps };
  if (infoButtonType === 'underline') {
    return (
      <InfoSheet
        {...sheetProps}
        OpenSlot={<KeyValueLabel label={label} labelProps={textProps} />}
      />
    );
  }
  return (
    <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
      {plainLabel}
      <InfoSheet
        {...sheetProps}
        OpenSlot={sheetProps.infoType === 'tooltip' ? <SvIcon name="info" size={16} /> : undefined}
      />
    </SvView>
  );
};

const ValueSide = ({
  value,
  valueComponent,
  valueProps,
  ValueProps,
  postfix,
  postfixProps,
  valueStartAction,
  valueEndAction,
  valueContainerStyle,
  privateText,
  loading,
  loadingProps,
}: ValueSideProps) => {
  // Loading comes before everything else, so even a given `valueComponent` is hidden until it
  // ends.
  if (loading) return <SvShimmer width={80} height={16} {...loadingProps} />;
  if (valueComponent) return valueComponent;

  // Both components get the same props, so masking does not change the styling.
  const ValueText = privateText ? PrivateText : SvText;
  const valueText = (
    <ValueText variant="body2-regular" {...valueProps} {...ValueProps}>
      {value}
    </ValueText>
  );
  // A lone value needs no wrapper, so `valueContainerStyle` applies only when a postfix or an
  // action is present.
  if (!(postfix || valueStartAction || valueEndAction)) return valueText;
  // The row is reversed: the first child, `valueStartAction`, sits at the row's end, and the
  // postfix comes before the value.
  return (
    <SvView
      style={[
        GlobalStyles.flexRowReverse,
        GlobalStyles.alignItemsCenter,
        GlobalStyles.gp2,
        valueContainerStyle,
      ]}
    >
      {valueStartAction}
      {valueText}
      {postfix ? (
        <SvText variant="subtitle2-regular" color="textSecondary" {...postfixProps}>
          {postfix}
        </SvText>
      ) : null}
      {valueEndAction}
    </SvView>
  );
};

/** A label with its value, as used in details, order cards, confirmations and summaries. */
export const KeyValue = ({
  vertical,
  yAlign = 'center',
  xAlign = 'space-between',
  gap = 1,
  style,
  ...sides
}: KeyValueProps) => (
  <SvView
    style={[
      {
        width: '100%',
        flexDirection: vertical ? 'column' : 'row',
        alignItems: yAlign,
        justifyContent: xAlign,
        gap: gap * BASE_SPACE,
      },
      style,
    ]}
  >
    <LabelSide {...sides} />
    <ValueSide {...sides} />
  </SvView>
);
