/*
 * Shows a label beside a pressable value and sends that value to the clipboard or to the share
 * call. The chosen action picks the icon, and the icon's text completes the accessible name. One
 * handler serves both the whole value area and the icon button inside it, so a press on either
 * does the same.
 */
import { EMPTY_STRING } from '#/constants/identifiers';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvPressable, SvText, SvView } from '#/kit';
import { useIconLabel } from '#/kit/iconLabels';
import { PartOfControl } from '#/kit/SvPressable';
import type { SvTextProps } from '#/kit/SvText';
import type { SvViewProps } from '#/kit/SvView';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';
import { ActionIconButton } from './ActionIconButton';

type CopyableValueProps = SvViewProps & {
  label: string;
  value?: string;
  action?: 'copy' | 'share';
  variant?: 'background' | 'transparent';
  labelProps?: Partial<SvTextProps>;
  /**
   * Spread after the defaults, so these can replace the text variant or the line limit. Their
   * `style` is merged instead, which keeps the shrinking that holds a long value inside the row.
   */
  valueProps?: Partial<SvTextProps>;
};

const copy = (value: string) => {
  DeviceFunction.setCopiedText(value);
  DeviceFunction.pressHaptic();
};

/** A labelled value that is copied or shared when pressed. */
export const CopyableValue = ({
  label,
  value = '',
  action = 'copy',
  variant = 'background',
  labelProps,
  valueProps,
  style,
  ...rowProps
}: CopyableValueProps) => {
  const { colors } = useAppTheme();
  const icon = action === 'share' ? 'share' : 'content_copy';
  const deed = useIconLabel(icon);
  // An empty string and the `EMPTY_STRING` placeholder both count as no value. The press is then
  // disabled, the icon left out and the accessible name unset, so that a placeholder is never
  // copied or shared.
  const isKnown = value !== '' && value !== EMPTY_STRING;
  const run = () => {
    if (action === 'copy') copy(value);
    // `share` copies the value if there is no share sheet. A failed share needs no message.
    else DeviceFunction.share(label, value, '').catch(() => undefined);
  };
  return (
    <SvView
      {...rowProps}
      style={[
        { width: '100%' },
        GlobalStyles.flexRowBetween,
        GlobalStyles.gp4,
        variant === 'background' && {
          padding: 8,
          borderRadius: 4,
          backgroundColor: colors.background,
        },
        style,
      ]}
    >
      <SvView flex={1}>
        <SvText variant="caption-regular" color="textSecondary" {...labelProps}>
          {label}
        </SvText>
      </SvView>
      <SvPressable
        touchable
        aria-label={isKnown ? `${value}, ${deed}` : undefined}
        disabled={!isKnown}
        onPress={run}
        style={[GlobalStyles.flex1, GlobalStyles.flexRowEnd, GlobalStyles.gp2]}
      >
        <SvText
          ltr
          forceEn
          variant="caption-regular"
          numberOfLines={1}
          {...valueProps}
          style={[GlobalStyles.flexShrink, valueProps?.style]}
        >
          {value}
        </SvText>
        <PartOfControl value>
          {isKnown ? <ActionIconButton icon={icon} onPress={run} /> : null}
        </PartOfControl>
      </SvPressable>
    </SvView>
  );
};
