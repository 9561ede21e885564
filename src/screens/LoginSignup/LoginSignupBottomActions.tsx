/*
 * Renders the actions below the login form: the terms, a switch between code and password, and a
 * switch between personal and legal sign-up. It holds no state; the parent owns both choices and
 * changes them through the callbacks.
 */
import { useLang, useText } from '#/data/ui/useText';
import { SvButton2, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { AcceptTerms } from './AcceptTerms';
import type { PasswordType } from './LoginSignupProvider';

type LoginSignupBottomActionsProps = {
  passwordType: PasswordType;
  /**
   * Read for the label and key of the second button, which is shown in code mode alone.
   */
  isLegal: boolean;
  /** "account" if the user is adding another account. */
  usage?: 'account';
  onTogglePasswordType: () => void;
  onToggleLegal: () => void;
};

export const LoginSignupBottomActions = ({
  passwordType,
  isLegal,
  usage,
  onTogglePasswordType,
  onToggleLegal,
}: LoginSignupBottomActionsProps) => {
  const t = useText({ namespace: 'auth' });
  const { isEn } = useLang();
  // The labels and icons name the mode a press leads to, not the current one: in 'otp' mode the
  // first button shows the key icon and the constant password text.
  const byCode = passwordType === 'otp';
  // The legal switch is hidden in password mode and when another account is being added. Its arrow
  // follows the reading direction of the language.
  return (
    <>
      {byCode ? <AcceptTerms /> : null}
      <SvView
        style={[GlobalStyles.flexRowBetween, GlobalStyles.w100, { flexWrap: 'wrap', rowGap: 12 }]}
      >
        {/* The keys remount a pressed button. New buttons ignore presses for a moment, so a double
            tap doesn't switch back. */}
        <SvButton2
          key={passwordType}
          variant="link"
          size="sm"
          endIcon={byCode ? 'key' : 'chat'}
          onPress={onTogglePasswordType}
        >
          {t(byCode ? 'constantPasswordLogin' : 'singleUsedPassword')}
        </SvButton2>
        {byCode && usage !== 'account' ? (
          <SvButton2
            key={isLegal ? 'real' : 'legal'}
            variant="text"
            color="secondary"
            size="sm"
            contentStyle={GlobalStyles.px0}
            endIcon={isEn ? 'arrow_forward' : 'arrow_back'}
            onPress={onToggleLegal}
          >
            {t(isLegal ? 'realSignUp' : 'legalSignUp')}
          </SvButton2>
        ) : null}
      </SvView>
    </>
  );
};
