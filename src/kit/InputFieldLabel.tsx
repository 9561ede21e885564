/*
 * Draws the caption of an input field and, next to it, an optional info icon that opens an
 * explanation. The caption's font size is looked up from the field's `size`, so the two stay in
 * step, while the theme supplies the weight. The icon depends on `info` alone: a `title` or
 * `infoType` without it shows nothing.
 */
import type { ComponentProps } from 'react';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { GlobalStyles } from '#/theme/globalStyles';
import { FontSizeStyles } from '#/theme/textVariants';
import { InfoSheet } from './InfoSheet';
import { TEXT_INPUT_LABEL_FONT_SIZE, type TextInputSize } from './inputFieldSizes';
import { SvIcon, type SvIconProps } from './SvIcon';
import { SvText } from './SvText';
import { SvView } from './SvView';

/** The explanation behind an input's "info" icon, and whether a tooltip or a sheet shows it. */
export type InputTooltip = Pick<ComponentProps<typeof InfoSheet>, 'info' | 'infoType' | 'title'> & {
  /**
   * Spread after the defaults, so a `name` or `size` given here replaces the info icon or its size
   * of 16.
   */
  IconProps?: Partial<SvIconProps>;
};

export type InputFieldLabelProps = InputTooltip & {
  label?: string;
  disabled?: boolean;
  size?: TextInputSize;
};

/**
 * Both the row and its text may shrink, so a long label gives way instead of pushing the icon out.
 */
export const InputFieldLabel = ({
  label,
  disabled,
  info,
  infoType,
  IconProps,
  title,
  size = 'sm',
}: InputFieldLabelProps) => {
  const { font } = useAppTheme();
  return (
    <SvView
      style={[
        GlobalStyles.flexRow,
        GlobalStyles.alignItemsCenter,
        GlobalStyles.gp1,
        GlobalStyles.flexShrink,
        { marginStart: 8 },
      ]}
    >
      <SvText
        color={disabled ? 'textDisabled' : 'textTitle'}
        style={[
          FontSizeStyles[TEXT_INPUT_LABEL_FONT_SIZE[size]],
          font('medium'),
          GlobalStyles.flexShrink,
        ]}
      >
        {label}
      </SvText>
      {info ? (
        <InfoSheet
          info={info}
          title={title}
          infoType={infoType}
          OpenSlot={<SvIcon name="info" size={16} {...IconProps} />}
        />
      ) : null}
    </SvView>
  );
};
