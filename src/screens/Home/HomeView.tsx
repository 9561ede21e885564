/*
 * Lays out the home screen as one column, in which the order of the children is the order on the
 * screen. The parts fetch their own data and get at most a style from here. Those about the user's
 * own account are wrapped in LoginChecker, while quick actions, banners, news and markets stand
 * outside it.
 */
import { LoginChecker } from '#/components';
import { SvCard, SvView } from '#/kit';
import { QuickActionsContainer, QuickActionsGrid } from '#/screens/Actions';
import { HomeMarketsView } from '#/screens/Markets';
import { GlobalStyles } from '#/theme/globalStyles';
import { HomeBannersView } from './HomeBannersView';
import { HomeNewsView } from './HomeNewsView';
import { HomeReferralsView } from './HomeReferralsView';
import { HomeUserInfoView } from './HomeUserInfoView';
import { HomeUserPathView } from './HomeUserPathView';
import { HomeWalletOverviewView } from './HomeWalletOverviewView';

const HomeQuickActionsView = () => (
  <QuickActionsContainer>
    <SvCard bottomRounded roundSize="lg">
      <QuickActionsGrid withMore />
    </SvCard>
  </QuickActionsContainer>
);

/**
 * HomeUserPathView renders nothing for verified users, so the info card then comes first in its
 * group.
 */
export const HomeView = () => (
  <SvView style={GlobalStyles.gp2}>
    <HomeQuickActionsView />
    <LoginChecker>
      <HomeUserPathView />
      <HomeUserInfoView />
    </LoginChecker>
    <LoginChecker>
      <HomeWalletOverviewView />
    </LoginChecker>
    <HomeBannersView />
    <HomeNewsView />
    <LoginChecker>
      <HomeReferralsView />
    </LoginChecker>
    <HomeMarketsView style={GlobalStyles.mb2} />
  </SvView>
);
