/*
 * Shows `≈`, or `=` if `isApproximate` is false. Props of the caller override the default variant
 * and colour.
 */
import { SvText } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';

export const ApproximateIcon = ({
  isApproximate = true,
  ...textProps
}: SvTextProps & { isApproximate?: boolean }) => (
  <SvText variant="body1-regular" color="textSecondary" {...textProps}>
    {isApproximate ? '≈' : '='}
  </SvText>
);
