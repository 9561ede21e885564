/*
 * Shows a strip with a short invitation and the icon form of `AuthActionButton`, which works out
 * the level and the target itself. This component only decides whether the strip is visible and
 * whether its button is locked during a video review.
 */
import { useSteadyBanner } from '#/components/AppBanner/AppBanner';
import { AuthActionButton } from '#/components/AuthAction/AuthActionButton';
import { useKYC } from '#/data/person/useKYC';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { AUTH_BANNER_HEIGHT, GlobalStyles } from '#/theme/globalStyles';

/**
 * Zero is a real result here, so it is compared with `===`. A truthiness check would mix it up
 * with a missing result.
 */
const UNDER_REVIEW = 0;

/** Invites the user to the next verification level, unless the announcement banner is shown. */
export const AuthBanner = () => {
  const text = useText({ namespace: 'kyc' });
  const { colors } = useAppTheme();
  const { kycStatus, videoResult } = useKYC();
  const isAnnouncing = useSteadyBanner()?.bannerEnable;

  // Also covers the time before the status is loaded.
  if (!kycStatus || kycStatus.isProAuthenticated()) return null;
  // Users who are not yet authenticated keep this banner even during an announcement, because
  // `AppBanner` leaves the announcement out for unverified users.
  if (isAnnouncing && kycStatus.isAuthenticated()) return null;
  return (
    <SvView
      style={[
        GlobalStyles.flexRow,
        GlobalStyles.alignItemsCenter,
        GlobalStyles.gp2,
        GlobalStyles.px4,
        { height: AUTH_BANNER_HEIGHT, backgroundColor: colors.primary50 },
      ]}
    >
      <SvText variant="caption-regular" lineHeight={20} style={GlobalStyles.flex}>
        {text('banner.mobile')}
      </SvText>
      <AuthActionButton
        view="ICON"
        status={kycStatus}
        disabled={videoResult?.result === UNDER_REVIEW}
      />
    </SvView>
  );
};
