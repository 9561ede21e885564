/*
 * Password field of the auth forms, controlled by the parent through `value` and `onChange`. Each
 * edit goes to the parent first and is then checked against the password rules, and that one
 * result feeds both the hint list and `onCorrectPassword`. The error is passed in from outside and
 * is independent of the rule check.
 */
import { useEffect, useState } from 'react';
import { PasswordTextInput } from '#/components/PasswordTextInput/PasswordTextInput';
import { PasswordValidationHint } from '#/components/PasswordValidationHint/PasswordValidationHint';
import { useAppNavigation } from '#/data/ui/navigation';
import { useLatest } from '#/data/ui/timing';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvView } from '#/kit';
import type { SvTextInputProps } from '#/kit/SvTextInput';
import { GlobalStyles } from '#/theme/globalStyles';
import { checkPasswordValidation, PASSWORD_REQUIREMENT_COUNT } from '#/utils/validationUtils';
import { useFieldError } from './useFieldError';

type PasswordInputProps = Pick<
  SvTextInputProps,
  'id' | 'autoComplete' | 'textContentType' | 'onSubmitEditing'
> & {
  value: string;
  onChange: (password: string) => void;
  fieldError?: { message?: string };
  /**
   * False still marks the field as wrong, but leaves out the message text.
   */
  showErrorMessage?: boolean;
  /** Lists the password rules below the field. */
  passwordHint?: boolean;
  /** Called with whether the password meets all rules. */
  onCorrectPassword?: (isCorrect: boolean) => void;
  showForgot?: boolean;
  /** "account" while the user is adding another account. */
  usage?: 'account';
};

export const PasswordInput = ({
  value,
  onChange,
  fieldError,
  showErrorMessage = true,
  passwordHint = false,
  onCorrectPassword,
  showForgot = false,
  usage,
  ...inputProps
}: PasswordInputProps) => {
  const t = useText({ namespace: 'auth' });
  const { navigate } = useAppNavigation();
  const errorOf = useFieldError();
  // Holds the rules that are met, starting with the result for an empty password.
  const [rules, setRules] = useState(() => checkPasswordValidation(''));

  const isCorrect = rules.length === PASSWORD_REQUIREMENT_COUNT;
  // Keeps the newest callback in a ref, so a parent may pass an inline function without causing a
  // new report at each render.
  const report = useLatest(onCorrectPassword);
  // Reports once on mount and then only when the result flips, not at each keystroke.
  useEffect(() => report.current?.(isCorrect), [isCorrect, report]);

  return (
    <SvView style={GlobalStyles.gp2}>
      <PasswordTextInput
        label={t('constantPassword')}
        value={value}
        onChange={(password) => {
          onChange(password);
          setRules(checkPasswordValidation(password));
        }}
        {...errorOf(fieldError, showErrorMessage)}
        {...inputProps}
      />
      {passwordHint ? <PasswordValidationHint validation={rules} /> : null}
      {showForgot ? (
        <SvButton2
          variant="link"
          color="secondary"
          size="sm"
          style={GlobalStyles.alignSelfStart}
          onPress={() => navigate('FORGET_PASSWORD', { isAddingNewAccount: usage === 'account' })}
        >
          {t('forgetPassModalTitle')}
        </SvButton2>
      ) : null}
    </SvView>
  );
};
