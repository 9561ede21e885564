/*
 * Centres an activity indicator for a tab whose content isn't rendered yet.
 */
import { SvActivityIndicator, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export const TabLazyPlaceholder = ({ still }: { still?: boolean }) => (
  <SvView style={GlobalStyles.center}>
    <SvActivityIndicator still={still} />
  </SvView>
);
