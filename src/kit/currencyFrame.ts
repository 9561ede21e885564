/*
 * Builds the text input props of an amount field, with plus and minus buttons as its start and end
 * icons. The icons, their borders and their handlers are added together or not at all.
 */
import type { SvTextInputProps } from './SvTextInput';

export type CurrencyFrameProps = {
  /**
   * Leaving this out also sets the horizontal padding to 0, which `containerStyle` can override
   * because it comes later in the list.
   */
  noActions?: boolean;
  onPlus?: () => void;
  onMinus?: () => void;
  center?: boolean;
  /**
   * Shows `label` instead if `placeholder` is empty or missing.
   */
  showPlaceholder?: boolean;
  /**
   * Even when the label is not shown, it is passed on as the `aria-label`.
   */
  showLabel?: boolean;
};

type FrameInput = CurrencyFrameProps &
  Pick<SvTextInputProps, 'label' | 'placeholder' | 'precision' | 'containerStyle'>;

/** Props shared by `SvCurrencyNativeTextInput` and `SvCurrencyTextInput`. */
export const currencyFrame = ({
  noActions,
  onPlus,
  onMinus,
  center,
  showPlaceholder,
  showLabel,
  label,
  placeholder,
  precision,
  containerStyle,
}: FrameInput): SvTextInputProps => ({
  size: 'md',
  isNumeric: true,
  absolutePlaceholder: true,
  keyboardType: precision === 0 ? 'number-pad' : 'decimal-pad',
  'aria-label': label ?? placeholder,
  label: showLabel ? label : undefined,
  placeholder: showPlaceholder ? placeholder || label : undefined,
  textInputStyle: center && { textAlign: 'center' },
  containerStyle: [
    !noActions && { paddingStart: 0, paddingEnd: 0, paddingHorizontal: 0 },
    containerStyle,
  ],
  ...(!noActions && {
    startIcon: 'add',
    endIcon: 'remove',
    withStartIconBorder: true,
    withEndIconBorder: true,
    onStartIconClick: onPlus,
    onEndIconClick: onMinus,
  }),
});
