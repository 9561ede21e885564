/*
 * Turns pages of the web app into native screens. A screen names one key of WEB_VIEW_URLS, and the
 * shared WebAppPage passes it to the web view inside the common wrapper. The portfolio screen also
 * forwards its route parameters, which the others leave out.
 */
import type { RouteProp } from '@react-navigation/native';
import type { WEB_VIEW_URLS } from '#/constants/env';
import type { RootStackParamList } from '#/constants/routes';
import { ScreenWrapper, WebAppView } from '#/layouts';

type WebAppPageProps = {
  /**
   * Limited to the keys of WEB_VIEW_URLS, so a page without an address there does not compile.
   */
  page: keyof typeof WEB_VIEW_URLS;
  params?: Record<string, string | number>;
};

/** A page of the web app below the native app bar, which replaces the page's own. */
const WebAppPage = (props: WebAppPageProps) => (
  <ScreenWrapper fullScreen withBottomSafeView>
    <WebAppView {...props} disableAppbar />
  </ScreenWrapper>
);

export const APIManagementScreen = () => <WebAppPage page="API_MANAGEMENT" />;
export const CommissionsScreen = () => <WebAppPage page="COMMISSION" />;
export const SmallFundsScreen = () => <WebAppPage page="SMALL_FUNDS" />;
export const StakingScreen = () => <WebAppPage page="STAKING" />;

type PortfolioScreenProps = { route: RouteProp<RootStackParamList, 'PORTFOLIO'> };

export const PortfolioScreen = ({ route }: PortfolioScreenProps) => (
  <WebAppPage page="PORTFOLIO" params={route.params} />
);
