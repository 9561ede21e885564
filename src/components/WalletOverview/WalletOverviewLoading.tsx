/*
 * Shows two shimmer bars stacked in a half-width column as a loading placeholder.
 */
import { SvShimmer, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export const WalletOverviewLoading = () => (
  <SvView style={[GlobalStyles.w50, GlobalStyles.gp2]}>
    <SvShimmer height={24} />
    <SvShimmer height={24} />
  </SvView>
);
