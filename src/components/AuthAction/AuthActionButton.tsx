/*
 * Offers the user's next verification step as an icon, a text link or a full button. `actionFor`
 * chooses the rule, from the company status or from the personal level, and the component turns
 * the resulting action into one of the three views. All views share the same label, disabled state
 * and navigation.
 */
import { ArrowButton } from '#/components/ArrowButton/ArrowButton';
import { useUser } from '#/data/person/user';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvIconButton } from '#/kit';
import type { SvButton2Props } from '#/kit/SvButton2';
import type { KYCStatus } from '#/models/kycStatus';
import type { User } from '#/models/user';
import { appIsEn } from '#/utils/languageUtils';
import {
  baseLevelActionButton,
  legalActionButton,
  proLevelActionButton,
  unAuthLevelActionButton,
} from './buttonRules';
import { findLevel, type LevelAction } from './levelAction';

type AuthActionButtonProps = {
  status?: KYCStatus | null;
  /** By default the next level that the user can reach. */
  levelId?: number;
  disabled?: boolean;
  view?: 'ICON' | 'INFO';
  /** Only used with `view` "INFO". */
  buttonProps?: Partial<SvButton2Props>;
  /** Includes the name of the level in the label. */
  enableStepName?: boolean;
};

const RULES = { 1: unAuthLevelActionButton, 2: baseLevelActionButton, 3: proLevelActionButton };

const actionFor = (
  user: User | null,
  { status, levelId, enableStepName }: AuthActionButtonProps,
): LevelAction | undefined => {
  // Companies are handled before the levels, so they get an action even when `status` is missing.
  if (user?.isLegal) return legalActionButton(user.legalStatus);
  const level = status && findLevel(status, levelId);
  // No status or no further level gives no action, and the component then renders nothing.
  return level ? RULES[level](status, enableStepName) : undefined;
};

export const AuthActionButton = (props: AuthActionButtonProps) => {
  const text = useText({ namespace: 'kyc' });
  const { navigate } = useAppNavigation();
  const { user } = useUser();
  const action = actionFor(user, props);
  if (!action) return null;

  const { link, hidden, isCurrent } = action;
  const onward = appIsEn() ? 'arrow_forward' : 'arrow_back';
  // In the rules 'arrow_back' means onward, so it is replaced by the arrow for the app language:
  // in English 'arrow_forward'. Other icons, such as 'autorenew', have no direction along the text
  // and stay as they are.
  const icon = action.icon === 'arrow_back' ? onward : action.icon;
  const label = text(action.text, { ns: 'kyc' });
  const disabled = action.disable || isCurrent || Boolean(props.disabled);
  const open = () => {
    if (link) navigate(link);
  };

  // This view has no visible text, so the label is passed on for screen readers. It uses the
  // onward arrow whatever icon the rule names.
  if (props.view === 'ICON') {
    return (
      <SvIconButton
        icon={onward}
        aria-label={label}
        size={20}
        iconColor="primary"
        background="backgroundSecondary"
        hitSlop={8}
        disabled={disabled}
        onPress={open}
        style={{ width: 28, height: 28 }}
      />
    );
  }
  // `disabled` and `onPress` are set after `buttonProps`, so a caller can change the look but not
  // override the rule or the target.
  if (props.view === 'INFO') {
    return (
      <ArrowButton
        size="sm"
        variant="link"
        color="primary"
        {...props.buttonProps}
        disabled={disabled}
        onPress={open}
      >
        {label}
      </ArrowButton>
    );
  }
  // Only the full button disappears for a level that is current or already passed.
  return hidden || isCurrent ? null : (
    <SvButton2 endIcon={icon} disabled={disabled} onPress={open}>
      {label}
    </SvButton2>
  );
};
