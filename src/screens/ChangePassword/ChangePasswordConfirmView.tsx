/*
 * Asks for the SMS code and, if the user has Google authentication on, for its code too. Both live
 * in the form of the provider, whose `onSubmit` runs once the form's rules pass. The button
 * follows the code lengths, and a warning appears below the fields when the outcome of an attempt
 * is unknown.
 */
import { Controller } from 'react-hook-form';
import { TextInputWithPaste } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useUser } from '#/data/person/user';
import { useText } from '#/data/ui/useText';
import { SvHint } from '#/kit';
import { FormLayout } from '#/layouts';
import { toEnNumber } from '#/utils/numberUtils';
import { useChangePasswordConfirmContext } from './ChangePasswordConfirmProvider';
import { ChangePasswordConfirmSMS } from './ChangePasswordConfirmSMS';

const CODE_LENGTH = 6;
const REQUIRED = { required: true };

export const ChangePasswordConfirmView = () => {
  const text = useText({ namespace: ['auth', 'security'] });
  const { control, watch, handleSubmit, onSubmit, isUnsure } = useChangePasswordConfirmContext();
  const { user, twoFaStatus } = useUser();
  const { smsCode, gaCode } = watch();
  // A code is checked only if its method is on. With both on, 123456 and 123 leave the button
  // disabled until the second code has 6 digits too. If `twoFaStatus` isn't there yet, neither
  // length is checked, but the required rule still stops an empty SMS code from being submitted.
  const isIncomplete =
    (twoFaStatus?.isTwoFaEnable && smsCode.length !== CODE_LENGTH) ||
    (twoFaStatus?.isGAuthEnable && gaCode.length !== CODE_LENGTH);

  // The Google code is converted first and then cut to CODE_LENGTH, so a converted 1234567 is
  // stored as 123456 and can't overshoot the exact length test above.
  return (
    <FormLayout buttonProps={{ disabled: isIncomplete }} onSubmit={handleSubmit(onSubmit)}>
      <Controller
        control={control}
        name="smsCode"
        rules={REQUIRED}
        render={({ field }) => (
          <ChangePasswordConfirmSMS
            username={user?.userId() || EMPTY_STRING}
            value={field.value}
            onChange={field.onChange}
          />
        )}
      />
      {twoFaStatus?.isGAuthEnable ? (
        <Controller
          control={control}
          name="gaCode"
          rules={REQUIRED}
          render={({ field }) => (
            <TextInputWithPaste
              label={text('googleAuth.enterCode')}
              size="lg"
              keyboardType="number-pad"
              maxLength={CODE_LENGTH}
              value={field.value}
              onChange={(code) => field.onChange(toEnNumber(code).slice(0, CODE_LENGTH))}
            />
          )}
        />
      ) : null}
      {isUnsure ? <SvHint variant="warning">{text('changePassword.outcomeUnknown')}</SvHint> : null}
    </FormLayout>
  );
};
