/*
 * Builds what stands at the two ends of an input field. `splitEnds` divides the props of a field,
 * and the resulting `ends`, completed with size, disabled state and field name, go to both the
 * start and the end component. Each of these picks one kind of content in a fixed order of
 * priority and leaves out the rest. The field can ask `hasEndButton` to adapt its padding to that
 * choice.
 */
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { useText } from '#/data/ui/useText';
import { BASE_SPACE, GlobalStyles } from '#/theme/globalStyles';
import { ActionIcon } from './ActionIcon';
import type { InputFieldProps } from './InputField';
import { SvButton2 } from './SvButton2';
import { SvDivider } from './SvDivider';
import { type IconName, SvIcon } from './SvIcon';
import { SvText, type SvTextProps } from './SvText';
import { TEXT_INPUT_HEIGHT_SIZE, TEXT_INPUT_ICON_SIZE } from './textInputSizes';

export type TextInputEndsProps = {
  startComponent?: ReactNode;
  startIcon?: IconName;
  onStartIconClick?: () => void;
  withStartIconBorder?: boolean;
  endComponent?: ReactNode;
  endTextButton?: string;
  /**
   * Spread after the button's defaults, so it can change size, variant and disabled state, but not
   * `onPress`, which is set after it.
   */
  endButtonProps?: Partial<ComponentProps<typeof SvButton2>>;
  onEndTextButtonClick?: () => void;
  /**
   * Turns the end button into a paste button, whose label and action replace `endTextButton` and
   * its callback. An `endComponent` still wins over it.
   */
  withPaste?: boolean;
  endIcon?: IconName;
  onEndIconClick?: () => void;
  withEndIconBorder?: boolean;
  endText?: string;
  endTextProps?: SvTextProps;
  /**
   * Applies to the start icon and to an end icon that can be pressed; a plain end icon keeps the
   * size that belongs to the field.
   */
  iconSize?: number;
  actionWithPadding?: boolean;
};

/** Separates the props for the two ends of a field from all others. */
export const splitEnds = <Props extends TextInputEndsProps>({
  startComponent,
  startIcon,
  onStartIconClick,
  withStartIconBorder,
  endComponent,
  endTextButton,
  endButtonProps,
  onEndTextButtonClick,
  withPaste,
  endIcon,
  onEndIconClick,
  withEndIconBorder,
  endText,
  endTextProps,
  iconSize,
  actionWithPadding,
  ...rest
}: Props) => ({
  ends: {
    startComponent,
    startIcon,
    onStartIconClick,
    withStartIconBorder,
    endComponent,
    endTextButton,
    endButtonProps,
    onEndTextButtonClick,
    withPaste,
    endIcon,
    onEndIconClick,
    withEndIconBorder,
    endText,
    endTextProps,
    iconSize,
    actionWithPadding,
  },
  rest,
});

type EndProps = TextInputEndsProps & {
  size: NonNullable<InputFieldProps['size']>;
  disabled: boolean;
  /** Name of the field, for the accessible labels of its plus and minus buttons. */
  field?: string;
};

export const TextInputStart = ({
  startComponent,
  startIcon,
  onStartIconClick,
  withStartIconBorder,
  size,
  iconSize = TEXT_INPUT_ICON_SIZE[size],
  actionWithPadding,
  disabled,
  field,
}: EndProps) => {
  // A custom component wins over the icon. An icon without a callback is a mere picture, and with
  // one it becomes a button.
  if (startComponent) return startComponent;
  if (!startIcon) return null;
  if (!onStartIconClick) return <SvIcon name={startIcon} size={iconSize} />;
  return (
    <ActionIcon
      icon={startIcon}
      side="start"
      size={iconSize}
      withPadding={actionWithPadding}
      withBorder={withStartIconBorder}
      disabled={disabled}
      field={field}
      onPress={onStartIconClick}
    />
  );
};

/**
 * Decides both the padding of the field and the first branch of `TextInputEnd`, so the two stay in
 * step.
 */
export const hasEndButton = ({ endTextButton, endComponent, withPaste }: TextInputEndsProps) =>
  Boolean(endTextButton || endComponent || withPaste);

type EndButtonProps = EndProps & { onPaste: () => void };

const EndButton = ({
  endComponent,
  endTextButton,
  endButtonProps,
  onEndTextButtonClick,
  withPaste,
  withEndIconBorder,
  size,
  disabled,
  onPaste,
}: EndButtonProps) => {
  const text = useText();
  // `endComponent` replaces the button but keeps the divider, which is five base spaces shorter
  // than the height of the field.
  return (
    <View style={[GlobalStyles.flexRowCenter, GlobalStyles.gp2]}>
      {withEndIconBorder ? (
        <SvDivider orientation="vertical" size={TEXT_INPUT_HEIGHT_SIZE[size] - 5 * BASE_SPACE} />
      ) : null}
      {endComponent || (
        <SvButton2
          withPaddingX
          size="xsm"
          variant="contained"
          disabled={disabled}
          {...endButtonProps}
          onPress={withPaste ? onPaste : () => onEndTextButtonClick?.()}
        >
          {withPaste ? text('buttons.paste') : endTextButton}
        </SvButton2>
      )}
    </View>
  );
};

export const TextInputEnd = (props: EndButtonProps) => {
  const { endIcon, onEndIconClick, endText, endTextProps, size } = props;
  // With a button or a custom component, `endIcon` and `endText` are not shown at all.
  if (hasEndButton(props)) return <EndButton {...props} />;
  if (endIcon && onEndIconClick) {
    return (
      <ActionIcon
        icon={endIcon}
        side="end"
        size={props.iconSize ?? TEXT_INPUT_ICON_SIZE[size]}
        withPadding={props.actionWithPadding}
        withBorder={props.withEndIconBorder}
        disabled={props.disabled}
        field={props.field}
        onPress={onEndIconClick}
      />
    );
  }
  if (endIcon) return <SvIcon name={endIcon} size={TEXT_INPUT_ICON_SIZE[size]} />;
  if (!endText) return null;
  // The caller's style is merged by hand, because the `style` set after the spread would otherwise
  // discard the one in `endTextProps`.
  return (
    <SvText
      variant="subtitle2-regular"
      color="textDisabled"
      {...endTextProps}
      style={[GlobalStyles.px1, GlobalStyles.pt1, endTextProps?.style]}
    >
      {endText}
    </SvText>
  );
};
