/*
 * Holds the state of the authenticator step and finishes the sign-in. The outer provider creates
 * the form and the inner one adds the submission state, so the view gets both from one context
 * hook. A submitted code is confirmed with the token from the route, and only a success goes on to
 * setupNewUser with the same username and token.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import type { RootStackParamList } from '#/constants/routes';
import { useUserLoad } from '#/data/person/session/useUserLoad';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useAppNavigation } from '#/data/ui/navigation';
import { createFormContext } from '#/data/ui/screenContext';
import { AuthChapar } from '#/services/auth/authChapar';
import { AppUtils } from '#/utils/appUtils';
import { Logger } from '#/utils/logger';

type LoginSignupGAForm = { gaCode: string };

export const DEFAULT_LOGIN_SIGNUP_GA_FORM_FIELD: LoginSignupGAForm = { gaCode: '' };

type LoginSignupGAState = {
  /** True after the first code that failed. */
  submissionError: boolean;
  onSubmit: (form: LoginSignupGAForm) => Promise<void>;
  onGADeactivation: () => void;
};

const [LoginSignupGAContext, useLoginSignupGAContext] = createFormContext<
  LoginSignupGAForm,
  LoginSignupGAState
>('LoginSignupGA');

export { useLoginSignupGAContext };

const NO_TOKEN = { token: '', refreshToken: '' };

const LoginSignupGAContextProvider = ({ children }: PropsWithChildren) => {
  const { params } = useRoute<RouteProp<RootStackParamList, 'LOGIN_SIGNUP_GA'>>();
  // The default applies when the route has no token, so that token.token can still be read below.
  const { username, token = NO_TOKEN, isAddingNewAccount, twoFaStatus } = params;
  const { navigate } = useAppNavigation();
  const { setupNewUser } = useUserLoad();
  const [submissionError, setSubmissionError] = useState(false);
  const { onSendPostRequest: confirmCode } = usePostRequest({
    service: AuthChapar.confirmGA,
  });

  const onSubmit = async ({ gaCode }: LoginSignupGAForm) => {
    try {
      await AppUtils.withOverlay(async () => {
        const { success } = await confirmCode({ code: gaCode, token: token.token });
        // A refused code stops here, before the user is set up. The flag is never set back to
        // false, so the action button stays enabled from then on.
        if (!success) return setSubmissionError(true);
        // Copies the status with this factor marked as passed, because the one in the params
        // predates the confirmation. Without a status it stays undefined.
        const passed = twoFaStatus && { ...twoFaStatus, isGAuthOk: true };
        await setupNewUser(username, token, isAddingNewAccount, undefined, passed);
      });
    } catch (error) {
      Logger.log({ fileName: 'LoginSignupGAContextProvider', description: 'onSubmit', log: error });
    }
  };

  return (
    <LoginSignupGAContext
      value={{ submissionError, onSubmit, onGADeactivation: () => navigate('GA_DEACTIVATION') }}
    >
      {children}
    </LoginSignupGAContext>
  );
};

export const LoginSignupGAProvider = ({ children }: PropsWithChildren) => {
  const form = useForm({ defaultValues: DEFAULT_LOGIN_SIGNUP_GA_FORM_FIELD });
  return (
    <FormProvider {...form}>
      <LoginSignupGAContextProvider>{children}</LoginSignupGAContextProvider>
    </FormProvider>
  );
};
