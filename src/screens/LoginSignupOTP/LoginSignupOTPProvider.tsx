/*
 * Runs the step where the user enters a code that was sent to them, either to sign in or to pass
 * the SMS factor of a sign-in that has a token. The route's type chooses the path in onSubmit:
 * signIn trades the code for a session, passFactor confirms it for the existing token, and both
 * end in twoFaCheck. A refused code on either path sets submissionError, which the view uses to
 * enable its button and its length rule. The outer provider must wrap the inner one, because the
 * inner one reads reset from the form context.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useRef, useState } from 'react';
import { FormProvider, useForm, useFormContext } from 'react-hook-form';
import type { LoginStepParams, RootStackParamList } from '#/constants/routes';
import { useUserLoad } from '#/data/person/session/useUserLoad';
import { readWithRetries } from '#/data/requests/readWithRetries';
import { submitCode } from '#/data/requests/submitCode';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { createFormContext } from '#/data/ui/screenContext';
import { AuthChapar } from '#/services/auth/authChapar';
import type { UserToken } from '#/services/auth/types';
import { AppUtils } from '#/utils/appUtils';
import { usernameTypeCheck } from '#/utils/languageUtils';

type LoginSignupOTPForm = { otp: string };

export const DEFAULT_LOGIN_SIGNUP_OTP_FORM_FIELD: LoginSignupOTPForm = { otp: '' };

type LoginSignupOTPState = LoginStepParams & {
  usernameType: ReturnType<typeof usernameTypeCheck>;
  /** True after the first code that failed. */
  submissionError: boolean;
  /** Seconds until another code can be requested. */
  resendDelay: number;
  setResendDelay: (seconds: number) => void;
  resetForm: () => void;
  onSubmit: (form: LoginSignupOTPForm) => Promise<void>;
};

const [LoginSignupOTPContext, useLoginSignupOTPContext] = createFormContext<
  LoginSignupOTPForm,
  LoginSignupOTPState
>('LoginSignupOTP');

export { useLoginSignupOTPContext };

const NO_TOKEN = { token: '', refreshToken: '' };

const LoginSignupOTPContextProvider = ({ children }: PropsWithChildren) => {
  const { params } = useRoute<RouteProp<RootStackParamList, 'LOGIN_SIGNUP_OTP'>>();
  const { username, type, token = NO_TOKEN, isAddingNewAccount = false } = params;
  const usernameType = usernameTypeCheck(username);
  const { reset } = useFormContext<LoginSignupOTPForm>();
  const { twoFaCheck } = useUserLoad();
  const [submissionError, setSubmissionError] = useState(false);
  // Starts from the route's expireTime; without one it is 0, so another code can be requested at
  // once.
  const [resendDelay, setResendDelay] = useState(params.expireTime ?? 0);
  /** The last accepted code and its session. A code works only once, so it isn't sent again. */
  const accepted = useRef<{ code: string; session: UserToken & { otpType?: string } }>(undefined);

  const { onSendPostRequest: verifyCode } = usePostRequest({
    service: AuthChapar.verifyLoginSignupOTP,
  });
  const { onSendPostRequest: confirmFactor } = usePostRequest({
    // The second function reads whether the token's factor is already confirmed, so the outcome
    // can be learned without sending the code again. Missing data counts as not confirmed.
    service: (code: string) =>
      submitCode(
        () => AuthChapar.confirmTwoFaSMS({ code, token: token.token }),
        async () => {
          const { data } = await readWithRetries(() =>
            AuthChapar.twoFaStatus({ token: token.token }),
          );
          return Boolean(data?.twoFaStatus.isTwoFaOk);
        },
      ),
  });

  const handleFailure = ({ mayBeDone }: { mayBeDone?: true }) => {
    // The code may be used up: the user can request another one without waiting.
    if (mayBeDone) setResendDelay(0);
    setSubmissionError(true);
  };

  /** Signs in with the code that was sent to the phone number or e-mail address. */
  const signIn = async (code: string) => {
    // Skips the verification when this code was accepted before but twoFaCheck didn't succeed. For
    // example, 123456 is accepted and twoFaCheck fails: submitting 123456 again goes straight to
    // twoFaCheck with the stored session, while 654321 would be verified first.
    if (accepted.current?.code !== code) {
      const result = await verifyCode({
        info: username,
        type: usernameType ?? 'phone',
        activationCode: code,
      });
      if (!result.success || !result.data) return handleFailure(result);
      // Stored before twoFaCheck runs, so the session is still there if that check fails or
      // throws.
      accepted.current = { code, session: result.data };
    }
    // otpType is split off because it goes to twoFaCheck as a separate argument, not as part of
    // the token.
    const { otpType, ...userToken } = accepted.current.session;
    const kind = otpType?.toUpperCase();
    if (await twoFaCheck(userToken, username, isAddingNewAccount, kind)) {
      // After a success nothing is kept, so a later submit verifies its code again.
      accepted.current = undefined;
    } else {
      setSubmissionError(true);
    }
  };

  /** Confirms the SMS factor of a sign-in that already has a token. */
  const passFactor = async (code: string) => {
    const result = await confirmFactor(code);
    if (!result.success) return handleFailure(result);
    if (!(await twoFaCheck(token, username, isAddingNewAccount))) setSubmissionError(true);
  };

  const onSubmit = async ({ otp }: LoginSignupOTPForm) => {
    if (!username) return;
    try {
      // Any type other than two-fa, a missing one included, signs in with the code.
      await AppUtils.withOverlay(() => (type === 'two-fa' ? passFactor(otp) : signIn(otp)));
    } catch {
      // Failed requests don't throw: they have displayed their error.
    }
  };

  return (
    <LoginSignupOTPContext
      value={{
        ...params,
        usernameType,
        submissionError,
        resendDelay,
        setResendDelay,
        resetForm: () => reset(),
        onSubmit,
      }}
    >
      {children}
    </LoginSignupOTPContext>
  );
};

export const LoginSignupOTPProvider = ({ children }: PropsWithChildren) => {
  const form = useForm({ defaultValues: DEFAULT_LOGIN_SIGNUP_OTP_FORM_FIELD, mode: 'onChange' });
  return (
    <FormProvider {...form}>
      <LoginSignupOTPContextProvider>{children}</LoginSignupOTPContextProvider>
    </FormProvider>
  );
};
