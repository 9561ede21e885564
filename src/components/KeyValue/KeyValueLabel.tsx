/*
 * Draws a label with a dashed line along its bottom edge. The line is positioned absolutely, so it
 * adds no height to the label.
 */
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvText, SvView } from '#/kit';
import { DashLine } from '#/kit/DashLine';
import type { SvTextProps } from '#/kit/SvText';

type KeyValueLabelProps = { label?: string; labelProps?: Partial<SvTextProps> };

/** The dashed underline marks a label that opens an explanation. */
export const KeyValueLabel = ({ label, labelProps }: KeyValueLabelProps) => {
  // The line takes its colour from `labelProps.color`, with the same default as the text, so both
  // match when a caller recolours the label.
  const { colors } = useAppTheme();
  return (
    <SvView>
      <SvText variant="body2-regular" color="textSecondary" {...labelProps}>
        {label}
      </SvText>
      <DashLine
        dashLength={3}
        dashColor={colors[labelProps?.color ?? 'textSecondary']}
        style={{ position: 'absolute', bottom: 0, start: 0, width: '105%', overflow: 'hidden' }}
      />
    </SvView>
  );
};
