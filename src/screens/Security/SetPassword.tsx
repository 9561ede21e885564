/*
 * Leads the user through two sheets: a one-time code is sent and checked, then the password is
 * entered and saved. The three requests depend on this order, because each handler opens the sheet
 * from which the next one is started. `sending` keeps the reply that gives CodeSheet its expiry
 * time and recipient. `save` calls `refetch` whether or not it succeeds, so the parent can load
 * the account's actual state.
 */
import { PasswordTextInput, PasswordValidationHint } from '#/components';
import { usePasswordValidation } from '#/data/person/passwordRules';
import { useService } from '#/data/requests/useService';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvListItem, SvModal } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { AuthChapar } from '#/services/auth/authChapar';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';
import { PASSWORD_REQUIREMENT_COUNT } from '#/utils/validationUtils';
import { CodeSheet } from './CodeSheet';

/** Sets the account's first password, after a one-time code. */
export const SetPassword = ({ refetch }: { refetch: () => unknown }) => {
  const text = useText({ namespace: ['security', 'auth'] });
  const codeSheet = useOpenClose();
  const passwordSheet = useOpenClose();
  // `metRules` holds the rules that the typed password meets. The confirm button compares its
  // length with PASSWORD_REQUIREMENT_COUNT, so one unmet rule is enough to keep it disabled.
  const [password, metRules, setPassword] = usePasswordValidation();
  const sending = useService({ serviceFn: AuthChapar.setPasswordSendCode });
  const checking = useService({ serviceFn: AuthChapar.setPasswordConfirmCode });
  const saving = useService({ serviceFn: AuthChapar.setPassword });

  const start = async () => {
    const { success, data } = await sending.request();
    // An expireTime of exactly 0 keeps the sheet closed even after a successful request.
    if (success && data?.otp.expireTime !== 0) codeSheet.onOpen();
  };

  const checkCode = async (code: string) => {
    const { success, mayBeDone } = await checking.request({ code });
    // The code may be used up: the user can request another one without waiting.
    if (mayBeDone) sending.setData(null);
    // A failed check leaves the code sheet open for another try. This return has to stay below the
    // reset of `sending`, which is also needed when the check did not succeed.
    if (!success) return;
    codeSheet.onClose();
    passwordSheet.onOpen();
  };

  const save = async () => {
    const { success, message } = await saving.request({ password });
    // The password may be set: if the first response is lost, browsers repeat the request, and the
    // exchange refuses the second one.
    if (!success) return void refetch();
    // Reached only after a confirmed save. On failure `save` itself leaves the sheet open and
    // shows no success message, and only the refetch runs.
    passwordSheet.onClose();
    AppUtils.showSnackbar({ variant: 'success', message });
    void refetch();
  };

  return (
    <>
      <SvListItem arrowEnd title={text('setPassword')} onPress={start} />
      <CodeSheet
        open={codeSheet.open}
        expireTime={sending.data?.otp.expireTime}
        sentTo={sending.data?.username}
        onSendCode={async () => (await sending.request()).success}
        onSubmit={checkCode}
        onClose={codeSheet.onClose}
      />
      <SvModal
        open={passwordSheet.open}
        title={text('setPassword')}
        enableDynamicSizing
        enableDismissOnClose={false}
        onClose={passwordSheet.onClose}
      >
        <ConfirmModalLayout
          enableDynamicSizing
          contentStyle={GlobalStyles.gp2}
          confirmText={text('setPassword')}
          confirmDisable={metRules.length < PASSWORD_REQUIREMENT_COUNT}
          onConfirm={save}
        >
          <PasswordTextInput
            isModal
            label={text('password')}
            autoComplete="new-password"
            textContentType="newPassword"
            value={password}
            onChange={setPassword}
          />
          <PasswordValidationHint validation={metRules} />
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};
