/*
 * Builds the referral page as one scrolling column. The links are requested once here and handed
 * to both the default-link card and the created-links card, while the statistics and bonuses
 * sections load their own data.
 */
import { useMemo } from 'react';
import { useReferralLinks } from '#/data/person/referral';
import { SvScrollView, SvView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { findDefaultReferral } from '#/models/referral';
import { GlobalStyles } from '#/theme/globalStyles';
import { ReferralBonusesSectionView } from './ReferralBonusesSectionView';
import { ReferralCreatedLinksView } from './ReferralCreatedLinksView';
import { ReferralDefaultLinkView } from './ReferralDefaultLinkView';
import { ReferralIntroView } from './ReferralIntroView';
import { ReferralStatisticsView } from './ReferralStatisticsView';

const ReferralView = () => {
  const { data, isLoading, isError, onRefresh } = useReferralLinks();
  // Derived from the same data that is passed to the created-links card, which compares links by
  // identity.
  const defaultLink = useMemo(() => findDefaultReferral(data), [data]);
  // A failed refresh while data is still held doesn't count as unknown, so links that were already
  // loaded stay on screen without a failure notice.
  const isUnknown = isError && !data;
  const links = { defaultLink, isLoading, onRefresh };
  return (
    <SvView style={[GlobalStyles.mt4, GlobalStyles.gp2]}>
      <ReferralIntroView />
      <ReferralDefaultLinkView isUnknown={isUnknown} {...links} />
      <ReferralStatisticsView />
      <ReferralCreatedLinksView data={data} isUnknown={isUnknown} {...links} />
      <ReferralBonusesSectionView />
    </SvView>
  );
};

export const ReferralScreen = () => (
  <ScreenWrapper fullScreen>
    <SvScrollView fullscreen bottomSafe>
      <ReferralView />
    </SvScrollView>
  </ScreenWrapper>
);
