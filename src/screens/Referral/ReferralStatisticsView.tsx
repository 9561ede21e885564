/*
 * Displays two referral figures, the number of invitees and the amount earned, each under its own
 * icon. The section fetches both with one hook and passes them as ready-made strings to a shared
 * item component, which handles the label, the optional extra element and the shimmer. One loading
 * flag covers both figures.
 */
import type { ReactNode } from 'react';
import { useReferralStatistics } from '#/data/person/referral';
import { useText } from '#/data/ui/useText';
import { SvCard, SvIcon, SvShimmer, SvText, SvTooltip, SvView } from '#/kit';
import type { IconName } from '#/kit/SvIcon';
import { GlobalStyles } from '#/theme/globalStyles';
import { IconView } from './IconView';

type CardItemProps = {
  /**
   * Also selects the label: 'earned' reads statisticsSection.earned, so a new title needs a
   * matching translation.
   */
  title: 'invitees' | 'earned';
  amount: string;
  icon: IconName;
  /** Rendered between the label and the amount. */
  component?: ReactNode;
  /**
   * May be left out, which counts as not loading.
   */
  isLoading?: boolean;
};

/**
 * The colon is added here, so translations shouldn't contain one. Only the amount is covered by
 * the shimmer; icon and label are visible at once.
 */
export const CardItem = ({ title, amount, icon, component, isLoading }: CardItemProps) => {
  const text = useText({ namespace: 'referrals' });
  return (
    <SvView style={[GlobalStyles.flexColCenter, GlobalStyles.gp2]}>
      <IconView name={icon} />
      <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}>
        <SvText color="textSecondary">{`${text(`statisticsSection.${title}`)}:`}</SvText>
        {component}
        <SvShimmer loading={isLoading ?? false} width={60} height={31}>
          <SvText ltr variant="body1-regular">
            {amount}
          </SvText>
        </SvShimmer>
      </SvView>
    </SvView>
  );
};

export const ReferralStatisticsView = () => {
  const text = useText({ namespace: 'referrals' });
  const { invitees, earned, isLoading } = useReferralStatistics();
  return (
    <SvCard title={text('statisticsSection.statistics')}>
      <SvView style={[GlobalStyles.flexColCenter, GlobalStyles.gp4, GlobalStyles.pt4]}>
        <CardItem title="invitees" icon="group_add" amount={invitees} isLoading={isLoading} />
        <CardItem
          title="earned"
          icon="account_balance_wallet"
          amount={earned}
          isLoading={isLoading}
          component={
            <SvTooltip title={text('statisticsSection.tooltip')}>
              <SvIcon name="info" size={20} />
            </SvTooltip>
          }
        />
      </SvView>
    </SvCard>
  );
};
