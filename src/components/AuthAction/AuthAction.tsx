/*
 * Turns a verification status into a badge or a button. `findLevel` picks the level, the matching
 * function from `badgeRules` describes the action, and the component only draws that description
 * and navigates to its link. `full` chooses between the small text button and the large form with
 * the badge.
 */
import { ArrowButton } from '#/components/ArrowButton/ArrowButton';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvIcon, SvStatus, SvView } from '#/kit';
import type { KYCStatus } from '#/models/kycStatus';
import { GlobalStyles } from '#/theme/globalStyles';
import { baseLevelActionButton, proLevelActionButton, unAuthLevelActionButton } from './badgeRules';
import { findLevel } from './levelAction';

type AuthActionProps = {
  status?: KYCStatus | null;
  /** By default the next level that the user can reach. */
  levelId?: number;
  disabled?: boolean;
  full?: boolean;
};

/**
 * The keys are the values that `findLevel` returns, so its result can be used as an index
 * directly.
 */
const RULES = { 1: unAuthLevelActionButton, 2: baseLevelActionButton, 3: proLevelActionButton };
const BADGE_SIZE = 40;

/**
 * The icon lies over the start of the status bar. The bar begins at the middle of the icon, at 20,
 * and its padding of 28 puts the text at 48, which is 8 past the icon's edge at 40.
 */
const CurrentLevel = () => {
  const text = useText({ namespace: 'kyc' });
  const { colors } = useAppTheme();
  return (
    <SvView style={[GlobalStyles.flexRowStart, { height: BADGE_SIZE }]}>
      <SvStatus
        variant="success"
        message={text('currentLevel')}
        style={{ marginStart: BADGE_SIZE / 2, paddingStart: BADGE_SIZE / 2 + 8 }}
      />
      <SvView style={{ position: 'absolute', start: 0, transform: [{ scale: 1.1 }] }}>
        <SvIcon name="check_circle_Fill" size={BADGE_SIZE} color={colors.success} />
      </SvView>
    </SvView>
  );
};

/** Shows a badge for the user's current level and a button for the next one. */
export const AuthAction = ({
  status,
  levelId,
  disabled = false,
  full = false,
}: AuthActionProps) => {
  const text = useText({ namespace: 'kyc' });
  const { navigate } = useAppNavigation();
  const level = status && findLevel(status, levelId);
  // Without a status there is nothing to show. The same holds when no `levelId` is given and the
  // user has no further level to reach.
  if (!level) return null;

  const { link, params, hidden, isCurrent, disable, text: textKey } = RULES[level](status);
  const button = {
    disabled: disable || isCurrent || disabled,
    onPress: () => {
      // Only the base route receives `params`, which name the step to start with. An action
      // without a link does nothing.
      if (link === 'AUTHENTICATION_BASE') navigate(link, params);
      else if (link) navigate(link);
    },
    children: text(textKey, { ns: 'kyc' }),
  };

  // The small form is decided first, so it shows the current level as a disabled button instead of
  // the badge.
  if (!full) return <ArrowButton variant="text" color="primary" {...button} />;
  if (isCurrent) return <CurrentLevel />;
  return hidden ? null : <SvButton2 {...button} />;
};
