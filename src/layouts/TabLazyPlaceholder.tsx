import { SvActivityIndicator, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export const TabLazyPlaceholder = () => (
  <SvView style={GlobalStyles.center}>
    <SvActivityIndicator />
  </SvView>
);
