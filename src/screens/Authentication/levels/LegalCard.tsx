/*
 * Shows a company's verification as one card built from the third entry of kycLevels. The user's
 * legalStatus controls both the badge and the border colour, through two separate mappings that
 * have to agree. The action button gets the id in BASE_LEVEL, not the id of the level on the card.
 */
import { AuthAccesses, AuthActionButton } from '#/components';
import { useUser } from '#/data/person/user';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvCard, SvStatus, SvText, SvView } from '#/kit';
import type { KYCLevel } from '#/models/kycLevel';
import { GlobalStyles } from '#/theme/globalStyles';
import { AccessibilityTitle } from './LevelCard';

/**
 * This is a position in kycLevels, whereas BASE_LEVEL is a level id: the numbers are equal but not
 * interchangeable.
 */
const PRO_INDEX = 2;
const BASE_LEVEL = 2;

const LegalStatus = ({ legalStatus }: { legalStatus?: string }) => {
  const text = useText({ namespace: 'kyc' });
  // A pending check has no badge, though LegalCard still gives it the primary border. An undefined
  // or unlisted status falls through to the info badge with 'status.lackOfData'.
  if (legalStatus === 'PENDING') return null;
  const [variant, message] =
    legalStatus === 'REJECTED'
      ? (['error', 'status.rejected'] as const)
      : legalStatus === 'VERIFIED'
        ? (['success', 'status.done'] as const)
        : (['info', 'status.lackOfData'] as const);
  return <SvStatus variant={variant} size="sm" enableIcon message={text(message)} />;
};

/** Companies have no intermediate levels: a single verification grants the highest one. */
export const LegalCard = ({ kycLevels = [] }: { kycLevels?: KYCLevel[] }) => {
  const text = useText({ namespace: 'kyc' });
  const { colors } = useAppTheme();
  const { user } = useUser();
  const level = kycLevels[PRO_INDEX];
  // With fewer than three levels, the default empty list included, the card renders nothing.
  if (!level) return null;

  const legalStatus = user?.legalStatus;
  const border =
    legalStatus === 'REJECTED' ? 'error' : legalStatus === 'VERIFIED' ? 'border' : 'primary';
  return (
    <SvCard variant="outlined" style={[GlobalStyles.gp4, { borderColor: colors[border] }]}>
      <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
        <SvText variant="body1-medium" color="textMain">
          {level.title.text}
        </SvText>
        <LegalStatus legalStatus={legalStatus} />
      </SvView>
      <SvText>{text('description.legal')}</SvText>
      <AccessibilityTitle />
      <AuthAccesses accesses={level.accesses} levelId={level.id} />
      <AuthActionButton levelId={BASE_LEVEL} />
    </SvCard>
  );
};
