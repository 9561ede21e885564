/*
 * Runs the password reset through the steps 'info', 'otp' and 'password' and shares its state with
 * the screen through a context. `onSubmit` acts on the current step: it sends a code, exchanges
 * the code for a token, or sets the new password with that token. The responses are not copied
 * into state of their own, so the token is read from `checking.data` and the timer from
 * `sending.data`. `ForgetPasswordProvider` has to wrap the inner provider, which gets the form
 * from `useFormContext`.
 */
import { type RouteProp, StackActions, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useState } from 'react';
import { FormProvider, useForm, useFormContext, useWatch } from 'react-hook-form';
import type { RootStackParamList } from '#/constants/routes';
import { useService } from '#/data/requests/useService';
import { useAppNavigation } from '#/data/ui/navigation';
import { createFormContext } from '#/data/ui/screenContext';
import { AuthChapar } from '#/services/auth/authChapar';
import { AppUtils } from '#/utils/appUtils';
import { setRequestPayload, usernameTypeCheck } from '#/utils/languageUtils';

type ForgetPasswordForm = { info: string; otp: string; password: string };

export const DEFAULT_FORGET_PASSWORD_FORM_FIELD: ForgetPasswordForm = {
  info: '',
  otp: '',
  password: '',
};

type ForgetPasswordState = {
  step: 'info' | 'otp' | 'password';
  /** The account has no password yet: its user has always signed in with one-time codes. */
  isFirstPassword: boolean;
  /** The response to the reset was lost: the old or the new password is valid now. */
  isUnsure: boolean;
  username: string;
  usernameType: ReturnType<typeof usernameTypeCheck>;
  /** Seconds for which the last code stays valid; 0 if there is no valid code. */
  timer: number;
  onSubmit: (form: ForgetPasswordForm) => Promise<void>;
  sendOTP: () => Promise<void>;
  onTimeUp: () => void;
  onEdit: () => void;
};

const [ForgetPasswordContext, useForgetPasswordContext] = createFormContext<
  ForgetPasswordForm,
  ForgetPasswordState
>('ForgetPassword');

export { useForgetPasswordContext };

const ForgetPasswordContextProvider = ({ children }: PropsWithChildren) => {
  const navigation = useAppNavigation();
  const { params } = useRoute<RouteProp<RootStackParamList, 'FORGET_PASSWORD'>>();
  const { control, reset } = useFormContext<ForgetPasswordForm>();
  const username = useWatch({ control, name: 'info' });
  const [step, setStep] = useState<ForgetPasswordState['step']>('info');
  const [isUnsure, setIsUnsure] = useState(false);
  // Derived from the watched field on each render and sent with every request, so the username
  // must not change between the steps.
  const identifier = setRequestPayload(username);

  const status = useService({ serviceFn: AuthChapar.getPasswordStatusWithoutToken });
  const sending = useService({ serviceFn: AuthChapar.forgetPasswordSendCode });
  const checking = useService({ serviceFn: AuthChapar.forgetPasswordCheckCode });
  const resetting = useService({ serviceFn: AuthChapar.resetPassword });

  // Used for the first code and for sending another one. After a failure the step stays as it is,
  // 'info' the first time and 'otp' later.
  const sendOTP = async () => {
    const { success } = await sending.request(identifier);
    if (success) setStep('otp');
  };

  const checkCode = async (code: string) => {
    // If neither flag is set, the step and the timer stay as they are, and the user can enter the
    // code again.
    const { success, mayBeDone } = await checking.request({ ...identifier, code });
    // The code may be used up: the user can request another one without waiting.
    if (mayBeDone) sending.setData(null);
    if (success) setStep('password');
  };

  const resetPassword = async (password: string) => {
    // Issued by the code check. Without it there is nothing to authorize the reset, so no request
    // is sent.
    const token = checking.data?.token;
    if (!token) return;
    const { success, message, mayBeDone } = await resetting.request({
      ...identifier,
      password,
      token,
    });
    // Has to come before the return below: when the response is lost, `success` is false and the
    // flag would otherwise never be set.
    if (mayBeDone) setIsUnsure(true);
    if (!success) return;
    AppUtils.showSnackbar({ variant: 'success', message });
    // On the first screen of the stack there is nothing to pop, hence the check. Popping before
    // replacing leaves sign-in in place of the last screen, so going back does not lead to the
    // reset. The route's `params` are handed on to it.
    if (navigation.canGoBack()) navigation.popToTop();
    navigation.dispatch(StackActions.replace('LOGIN_SIGNUP', params));
  };

  const onSubmit = async ({ otp, password }: ForgetPasswordForm) => {
    if (step === 'otp') return checkCode(otp);
    if (step === 'password') return resetPassword(password);
    // The result serves only `isFirstPassword` and is not checked here, so a code is requested
    // even if the status is unsuccessful.
    await status.request(identifier);
    await sendOTP();
  };

  // `isFirstPassword` needs an explicit `false`, so an unknown status counts as an existing
  // password. Clearing `sending.data` is what ends the validity of a code: an `expireTime` of 120
  // gives a timer of 120, and null gives 0.
  return (
    <ForgetPasswordContext
      value={{
        step,
        isFirstPassword: status.data?.active === false,
        isUnsure,
        username,
        usernameType: usernameTypeCheck(username),
        timer: sending.data?.otp.expireTime ?? 0,
        onSubmit,
        sendOTP,
        onTimeUp: () => sending.setData(null),
        onEdit: () => {
          setStep('info');
          // Restores the defaults of all three fields, so a code or password typed for one account
          // is not carried over to another.
          reset();
        },
      }}
    >
      {children}
    </ForgetPasswordContext>
  );
};

export const ForgetPasswordProvider = ({ children }: PropsWithChildren) => {
  const form = useForm({ defaultValues: DEFAULT_FORGET_PASSWORD_FORM_FIELD });
  return (
    <FormProvider {...form}>
      <ForgetPasswordContextProvider>{children}</ForgetPasswordContextProvider>
    </FormProvider>
  );
};
