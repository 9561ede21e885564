/*
 * Chooses what the levels screen shows: a shimmer while loading, a retry button for an empty list,
 * a single card for a legal user, or a vertical stepper with a card per level. The levels arrive
 * as props, while the status and the user come from hooks. The status yields the active level,
 * which the cards and the stepper share.
 */
import { useMemo } from 'react';
import type { useKYCLevels } from '#/data/person/kyc';
import { useKYC } from '#/data/person/useKYC';
import { useUser } from '#/data/person/user';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvShimmer, SvStepper, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { AuthenticationLegalTitle, AuthenticationTitle } from './AuthenticationTitle';
import { LegalCard } from './LegalCard';
import { LevelCard } from './LevelCard';

const PLACEHOLDERS = ['1', '2', '3'].map((key) => ({
  key,
  title: '',
  component: <SvShimmer width="100%" height={50} />,
}));

/**
 * -1 matches no index, so none of the placeholders is the active one.
 */
const LevelsLoader = () => <SvStepper variant="vertical" items={PLACEHOLDERS} activeIndex={-1} />;

/** Shown if the levels could not be loaded: without them the user can't start the next step. */
const LevelsMissing = ({ onRetry }: { onRetry: () => void }) => (
  <SvButton2 variant="outlined" color="secondary" icon="autorenew" onPress={onRetry}>
    {useText()('buttons.retry')}
  </SvButton2>
);

export const AuthenticationView = ({
  kycLevels,
  kycLevelsLoading,
  refetchKYCLevels,
}: ReturnType<typeof useKYCLevels>) => {
  const { kycStatus: status } = useKYC({ checkPending: true });
  const { user } = useUser(true);
  // If the status is missing this is 0, which never reaches a card, because the loader is returned
  // in that case.
  const activeLevel = status?.nextLevelId() ?? 0;
  // The result stays undefined until both the status and the levels are there. This tells waiting
  // from an empty answer: undefined keeps the shimmer, while [] reaches the retry button.
  const items = useMemo(
    () =>
      status &&
      kycLevels?.map((level) => ({
        key: String(level.id),
        title: level.title.text,
        component: <LevelCard level={level} status={status} activeLevel={activeLevel} />,
      })),
    [kycLevels, status, activeLevel],
  );
  if (kycLevelsLoading || !status || !items) return <LevelsLoader />;

  return (
    <SvView style={GlobalStyles.gp4}>
      {user?.isLegal ? <AuthenticationLegalTitle /> : <AuthenticationTitle status={status} />}
      {items.length === 0 ? (
        <LevelsMissing onRetry={refetchKYCLevels} />
      ) : user?.isLegal ? (
        <LegalCard kycLevels={kycLevels} />
      ) : (
        <SvStepper
          variant="vertical"
          items={items}
          activeStep={String(activeLevel)}
          isDone={status.isProAuthenticated()}
        />
      )}
    </SvView>
  );
};
