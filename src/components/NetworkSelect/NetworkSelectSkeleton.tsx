/*
 * Draws a short shimmer bar above a full-width one, in place of the network field's label and box.
 */
import { SvShimmer, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export const NetworkSelectSkeleton = () => (
  <SvView style={GlobalStyles.gp1}>
    <SvShimmer width={80} height={19} />
    <SvShimmer width="100%" height={40} />
  </SvView>
);
