/*
 * Renders a card with the first few referral bonuses and a heading that can carry a button to the
 * page with all of them. One hook call feeds both, so the rows and the button always reflect the
 * same list.
 */
import { ArrowButton, PaginatedListFailed } from '#/components';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvCard, SvText, SvView } from '#/kit';
import { ListLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { BonusListItem } from './BonusListItem';
import { useReferralBonuses } from './useReferralBonuses';

/**
 * Sets both the cut and the button: with 3 loaded bonuses all are shown without a button, with 4
 * the first 3 are shown and the button appears.
 */
const SHOWN = 3;

const BonusTitle = ({ showButton }: { showButton: boolean }) => {
  const text = useText({ namespace: 'referrals' });
  const { navigate } = useAppNavigation();
  return (
    <SvView style={GlobalStyles.flexRowBetween}>
      <SvText role="heading" variant="subtitle1-regular" color="textTitle">
        {text('bonusSection.title')}
      </SvText>
      {showButton ? (
        <ArrowButton variant="text" color="primary" onPress={() => navigate('REFERRAL_BONUSES')}>
          {text('bonusSection.more')}
        </ArrowButton>
      ) : null}
    </SvView>
  );
};

/** The latest bonuses, with a link to all of them. */
export const ReferralBonusesSectionView = () => {
  // An error matters only when the list is empty; rows that are already loaded stay visible.
  const { list, isLoading, isError, refetch } = useReferralBonuses();
  return (
    <SvCard style={GlobalStyles.gp4}>
      <BonusTitle showButton={list.length > SHOWN} />
      <ListLayout
        isLoading={isLoading}
        isEmpty={list.length === 0}
        emptyComponent={isError ? <PaginatedListFailed onRetry={refetch} /> : undefined}
      >
        {list.slice(0, SHOWN).map((bonus) => (
          <BonusListItem key={bonus.id} bonus={bonus} />
        ))}
      </ListLayout>
    </SvCard>
  );
};
