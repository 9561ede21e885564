/*
 * Holds what the username and code steps of GA deactivation share: the form, the current step, the
 * code's timer and the captcha's visibility. A captcha token goes into `onSendOTP`, whose accepted
 * reply starts the timer and moves to the code step. `onValidateOtp` then checks the code and,
 * given a uuid, opens the info screen. The provider is split in two because the inner part reads
 * the form with `useFormContext`, which needs the `FormProvider` above it.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useState } from 'react';
import { FormProvider, useForm, useFormContext, useWatch } from 'react-hook-form';
import type { RootStackParamList } from '#/constants/routes';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useAppNavigation } from '#/data/ui/navigation';
import { createFormContext } from '#/data/ui/screenContext';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { AuthChapar } from '#/services/auth/authChapar';
import { usernameTypeCheck } from '#/utils/languageUtils';

type GADCredentialsForm = { username: string; otp: string };

export const DEFAULT_GAD_CREDENTIALS_FORM_FIELD: GADCredentialsForm = { username: '', otp: '' };

type GADCredentialsState = {
  step: 'username' | 'otp';
  setStep: (step: 'username' | 'otp') => void;
  usernameType: ReturnType<typeof usernameTypeCheck>;
  /** Seconds for which the last code stays valid: null before the first code, 0 once expired. */
  timer: number | null;
  onTimeUp: () => void;
  captchaVisibility: boolean;
  openCaptcha: () => void;
  closeCaptcha: () => void;
  onSendOTP: (form: GADCredentialsForm, captchaToken: string) => void;
  onValidateOtp: (form: GADCredentialsForm) => void;
};

const [GADCredentialsContext, useGADCredentialsContext] = createFormContext<
  GADCredentialsForm,
  GADCredentialsState
>('GADCredentials');

export { useGADCredentialsContext };

const GADCredentialsContextProvider = ({ children }: PropsWithChildren) => {
  const { navigate } = useAppNavigation();
  const { params } = useRoute<RouteProp<RootStackParamList, 'GA_DEACTIVATION'>>();
  const { control } = useFormContext<GADCredentialsForm>();
  // Derived from the watched username, so it follows each change of the field. While it is falsy,
  // neither `onSendOTP` nor `onValidateOtp` sends a request.
  const usernameType = usernameTypeCheck(useWatch({ control, name: 'username' }));
  const [step, setStep] = useState<GADCredentialsState['step']>('username');
  const [timer, setTimer] = useState<number | null>(null);
  const captcha = useOpenClose();

  const { onSendPostRequest: sendOTP } = usePostRequest({
    service: AuthChapar.sendGADeactivationOTP,
    onAccepted: (data) => {
      // A reply without an expiry time counts as an expired code, 0, and not as null, which would
      // mean that no code was ever sent.
      setTimer(data?.expireTime ?? 0);
      setStep('otp');
    },
  });
  const { onSendPostRequest: validateOTP } = usePostRequest({
    service: AuthChapar.verifyGADeactivationOTP,
    onSuccess: ({ data: { success, mayBeDone } }) => {
      // The code is used up, or may be: users who return to this step can request another one.
      if (success || mayBeDone) setTimer(0);
    },
    onAccepted: (data) => {
      // The info screen posts this uuid with the user's details, so without one the user stays on
      // the code step. It is spread last and therefore wins over a `uuid` already in the route's
      // params.
      if (data?.uuid) navigate('GA_DEACTIVATION_INFO', { ...params, uuid: data.uuid });
    },
  });

  return (
    <GADCredentialsContext
      value={{
        step,
        setStep,
        usernameType,
        timer,
        onTimeUp: () => setTimer(0),
        captchaVisibility: captcha.open,
        openCaptcha: captcha.onOpen,
        closeCaptcha: captcha.onClose,
        // The form's `username` is sent as `info`, next to its detected type. The token comes as
        // an argument because it belongs to a single captcha and isn't a form field.
        onSendOTP: ({ username: info }, captchaToken) => {
          if (usernameType) void sendOTP({ info, type: usernameType, captchaToken });
        },
        onValidateOtp: ({ username: info, otp: verificationCode }) => {
          if (usernameType) void validateOTP({ info, type: usernameType, verificationCode });
        },
      }}
    >
      {children}
    </GADCredentialsContext>
  );
};

export const GADCredentialsProvider = ({ children }: PropsWithChildren) => {
  const form = useForm({ defaultValues: DEFAULT_GAD_CREDENTIALS_FORM_FIELD });
  return (
    <FormProvider {...form}>
      <GADCredentialsContextProvider>{children}</GADCredentialsContextProvider>
    </FormProvider>
  );
};
