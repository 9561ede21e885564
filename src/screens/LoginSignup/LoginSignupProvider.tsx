/*
 * Holds the state of the login and sign-up form and carries out its submission. The outer provider
 * creates the form, and the inner one adds the login mode, the stored accounts and the handlers.
 * Submitting goes one of two ways: 'otp' requests a code and moves to the code screen, while
 * 'password' signs in and passes the token on to twoFaCheck. Saved credentials, if there are any,
 * fill the form and select password mode after mounting.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { FormProvider, useForm, useFormContext } from 'react-hook-form';
import type { RootStackParamList } from '#/constants/routes';
import { useUserLoad } from '#/data/person/session/useUserLoad';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useUserAccounts } from '#/data/person/user';
import { runAndShowFailure, showNoReply } from '#/data/requests/outcome';
import { useAppNavigation } from '#/data/ui/navigation';
import { createFormContext } from '#/data/ui/screenContext';
import type { UserAccount } from '#/models/user';
import { CredentialManager, type Credentials } from '#/platform/credentials';
import { AuthChapar } from '#/services/auth/authChapar';
import { AppUtils } from '#/utils/appUtils';
import { setRequestPayload, usernameTypeCheck } from '#/utils/languageUtils';
import { Logger } from '#/utils/logger';

export type LoginSignupForm = { info: string; password: string; refCode: string };

export const DEFAULT_LOGIN_SIGNUP_FORM_FIELD: LoginSignupForm = {
  info: '',
  password: '',
  refCode: '',
};

export type PasswordType = 'otp' | 'password';

type LoginSignupState = {
  passwordType: PasswordType;
  isLegal: boolean;
  isAddingAccount: boolean;
  /** The accounts stored on this device. */
  accounts: UserAccount[];
  onPasswordTypeToggle: () => void;
  onLegalToggle: () => void;
  onSubmit: (form: LoginSignupForm, captchaToken?: string) => Promise<void>;
};

const [LoginSignupContext, useLoginSignupContext] = createFormContext<
  LoginSignupForm,
  LoginSignupState
>('LoginSignup');

export { useLoginSignupContext };

/**
 * One shared array, so accounts keeps the same identity between renders while there is no data; an
 * inline [] would be new each time.
 */
const NO_ACCOUNTS: UserAccount[] = [];

const LoginSignupContextProvider = ({ children }: PropsWithChildren) => {
  const { params } = useRoute<RouteProp<RootStackParamList, 'LOGIN_SIGNUP'>>();
  const isAddingAccount = Boolean(params?.isAddingNewAccount);
  const { navigate } = useAppNavigation();
  const { setValue } = useFormContext<LoginSignupForm>();
  const { twoFaCheck } = useUserLoad();
  const { data: accounts = NO_ACCOUNTS } = useUserAccounts(useIsLoggedIn());
  const [passwordType, setPasswordType] = useState<PasswordType>('otp');
  const [isLegal, setIsLegal] = useState(false);
  // The credentials as loaded from the device, kept to tell whether the submitted ones differ.
  // Nothing rendered depends on them, so a ref is enough.
  const saved = useRef<Credentials | null>(null);

  useEffect(() => {
    CredentialManager.getSavedPassword().then(
      (credentials) => {
        if (!credentials) return;
        saved.current = credentials;
        // The form starts in 'otp' mode, where a saved password would go unused, so the mode
        // changes together with the fields.
        setPasswordType('password');
        setValue('info', credentials.username);
        setValue('password', credentials.password);
      },
      () => {
        // Saved credentials are optional: without them the user fills in the form.
      },
    );
  }, [setValue]);

  // Requests a one-time code. If the type of info can't be determined, it is sent as 'phone'.
  const sendCode = async ({ info, refCode }: LoginSignupForm, captchaToken?: string) => {
    const { data } = await runAndShowFailure(
      () =>
        AuthChapar.postLoginSignupOTP({
          info,
          type: usernameTypeCheck(info) ?? 'phone',
          isLegal,
          refCode,
          captchaToken,
        }),
      'sendCode',
    );
    // runAndShowFailure has already reported a failure, so this just stays on the form. The code
    // screen needs an expiry time, so a reply without one doesn't navigate either.
    if (!data?.expireTime) return;
    navigate('LOGIN_SIGNUP_OTP', {
      username: info,
      expireTime: data.expireTime,
      type: 'otp',
      ...(isAddingAccount && { isAddingNewAccount: true }),
    });
  };

  const signIn = async ({ info, password }: LoginSignupForm) => {
    const { data, message, noReply } = await AuthChapar.loginWithPass({
      password,
      ...setRequestPayload(info),
    });
    // A generic notice is shown when the reply has neither data nor a message. Without data there
    // is no token, so the sign-in ends here in both cases.
    if (!data && !message) showNoReply(noReply);
    if (!data) return;
    // Saves when nothing was loaded or when either field differs. With no saved credentials the
    // first comparison is already true, so the password of null is never read. The save isn't
    // awaited, so it can't hold up or fail the sign-in.
    if (saved.current?.username !== info || saved.current.password !== password) {
      CredentialManager.savePassword({ username: info, password }).catch(() => {
        // If the credentials can't be saved, the user has to type them next time.
      });
    }
    await twoFaCheck(data.userToken, info, isAddingAccount);
  };

  // Errors thrown on either path are logged and not passed on, so the form doesn't have to catch
  // them. The overlay covers the whole request, including the two-factor step.
  const onSubmit = async (form: LoginSignupForm, captchaToken?: string) => {
    try {
      await AppUtils.withOverlay(() =>
        passwordType === 'otp' ? sendCode(form, captchaToken) : signIn(form),
      );
    } catch (error) {
      Logger.log({ fileName: 'LoginSignupContextProvider', description: 'onSubmit', log: error });
    }
  };

  return (
    <LoginSignupContext
      value={{
        passwordType,
        isLegal,
        isAddingAccount,
        accounts,
        onSubmit,
        // Clears the password but keeps info, so the user can change modes without typing the name
        // again.
        onPasswordTypeToggle: () => {
          setValue('password', '');
          setPasswordType(passwordType === 'otp' ? 'password' : 'otp');
        },
        // Clears info as well, since the name entered for one kind of sign-up isn't carried over
        // to the other. refCode is kept.
        onLegalToggle: () => {
          setValue('info', '');
          setValue('password', '');
          setIsLegal(!isLegal);
        },
      }}
    >
      {children}
    </LoginSignupContext>
  );
};

/**
 * FormProvider has to be the outer one, because LoginSignupContextProvider reads the form with
 * useFormContext.
 */
export const LoginSignupProvider = ({ children }: PropsWithChildren) => {
  const form = useForm({ defaultValues: DEFAULT_LOGIN_SIGNUP_FORM_FIELD });
  return (
    <FormProvider {...form}>
      <LoginSignupContextProvider>{children}</LoginSignupContextProvider>
    </FormProvider>
  );
};
