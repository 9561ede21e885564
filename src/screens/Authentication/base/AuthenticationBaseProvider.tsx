import { type PropsWithChildren, useEffect, useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { useKYC } from '#/data/person/useKYC';
import { useUser } from '#/data/person/user';
import { useService } from '#/data/requests/useService';
import { useAppNavigation } from '#/data/ui/navigation';
import { createFormContext } from '#/data/ui/screenContext';
import type { PickedFile } from '#/platform/pickers';
import { AuthChapar } from '#/services/auth/authChapar';
import { silently } from '#/services/chapar/silently';
import { KYCChapar } from '#/services/kyc/kycChapar';
import type { PersonalInfoForm } from '#/services/kyc/types';
import { toEnNumber } from '#/utils/numberUtils';
import { IN_REVIEW, isSamePhoneNumber, useIdentityCalls } from '../steps/useIdentityCalls';
import { useIdTypes } from '../steps/useIdTypes';

export type AuthenticationBaseForm = PersonalInfoForm & {
  phoneNumber: string;
  code: string;
  selfieImage?: PickedFile;
};

export const DEFAULT_AUTHENTICATION_BASE_FORM_FIELD: AuthenticationBaseForm = {
  phoneNumber: '',
  code: '',
  name: '',
  isForeigner: false,
  nationalCode: '',
};

export const PHONE_NUMBER = 0;
export const CODE = 1;
export const INFORMATION = 2;

/** The `statusId` of a user whose personal information was accepted. */
const BASE_LEVEL = 2;

type AuthenticationBaseState = {
  /** The current step. */
  index: number;
  /** The phone number that the code was sent to. */
  sentTo: string;
  /** Seconds for which the last code stays valid; null if there is no valid code. */
  expireTime: number | null;
  /** True once a foreigner's information was accepted. The selfie comes next. */
  foreignerIDView: boolean;
  onPrevStep: () => void;
  onSendCode: () => Promise<unknown>;
  onTimeUp: () => void;
  onSubmitPhoneNumber: (form: AuthenticationBaseForm) => Promise<void>;
  onVerifyPhoneNumber: (form: AuthenticationBaseForm) => Promise<void>;
  onSubmitInformation: (form: AuthenticationBaseForm) => Promise<void>;
  onSubmitForeignerSelfie: (form: AuthenticationBaseForm) => Promise<void>;
};

const [AuthenticationBaseContext, useAuthenticationBaseContext] = createFormContext<
  AuthenticationBaseForm,
  AuthenticationBaseState
>('AuthenticationBase');

export { useAuthenticationBaseContext };

export const useForeignerIdTypes = () =>
  useIdTypes('foreigner-id-types', KYCChapar.getForeignerIdTypes);

const AuthenticationBaseContextProvider = ({ children }: PropsWithChildren) => {
  const { goBack } = useAppNavigation();
  const { kycStatus } = useKYC();
  const { user, updateUser } = useUser();
  const { orLookUp, submit, submitPhoneCode, openLevels } = useIdentityCalls();
  const isPhoneNumberVerified = kycStatus?.verifyPhone ?? false;
  const [index, setIndex] = useState(isPhoneNumberVerified ? INFORMATION : PHONE_NUMBER);
  const [sentTo, setSentTo] = useState('');
  const [foreignerIDView, setForeignerIDView] = useState(false);

  /** The verified number may be an earlier one, whose code was accepted without a response. */
  const waitsForCode = index === CODE && !isSamePhoneNumber(user?.cellNumber, sentTo);
  useEffect(() => {
    if (isPhoneNumberVerified && !waitsForCode) setIndex(INFORMATION);
  }, [isPhoneNumberVerified, waitsForCode]);

  const sending = useService({ serviceFn: AuthChapar.sendSetPhoneNumberOTP });
  const registering = useService({ serviceFn: AuthChapar.setPhoneNumber });
  const verifying = useService({
    serviceFn: (code: string) =>
      submitPhoneCode(() => AuthChapar.verifySetPhoneNumber({ code }), sentTo, 'verifyPhone'),
  });
  const submitting = useService({
    serviceFn: async (form: AuthenticationBaseForm) => {
      // A foreigner still has to send a selfie, so the level doesn't change yet.
      if (form.isForeigner) {
        return orLookUp(
          KYCChapar.setPersonalInfo(form),
          (now, before) => now.isForeigner && now.verifyPersonalInfo && !before?.verifyPersonalInfo,
        );
      }
      const result = await submit(KYCChapar.setPersonalInfo(form), {
        verifyPersonalInfo: true,
        statusId: BASE_LEVEL,
      });
      if (result.success) await updateUser();
      return result;
    },
  });
  const sendingSelfie = useService({
    serviceFn: async (selfieImage: PickedFile) => {
      const result = await submit(KYCChapar.sendForeignerSelfie({ selfieImage }), {
        ...IN_REVIEW,
        isForeigner: true,
        foreignerSelfieImage: true,
      });
      if (result.success) await updateUser();
      return result;
    },
  });

  return (
    <AuthenticationBaseContext
      value={{
        index,
        sentTo,
        expireTime: sending.data,
        foreignerIDView,
        onPrevStep: () => {
          if (index === PHONE_NUMBER || isPhoneNumberVerified) goBack();
          else setIndex(index - 1);
        },
        onSendCode: sending.request,
        onTimeUp: () => sending.setData(null),
        onSubmitPhoneNumber: async ({ phoneNumber }) => {
          const registered = await registering.request({ phoneNumber });
          if (!registered.success || !(await sending.request()).success) return;
          setSentTo(toEnNumber(phoneNumber));
          setIndex(CODE);
        },
        onVerifyPhoneNumber: async ({ code }) => {
          const { success, mayBeDone } = await verifying.request(code);
          // The code is used up, or may be: users who return to this step can request another one.
          if (success || mayBeDone) sending.setData(null);
          // Also after a failure: if the code was accepted, the next step opens once that is known. A
          // message of this request would replace the one about the code.
          void silently(updateUser);
          if (success) setIndex(INFORMATION);
        },
        onSubmitInformation: async (form) => {
          const { success } = await submitting.request(form);
          if (!success) return;
          if (form.isForeigner) setForeignerIDView(true);
          else openLevels('base');
        },
        onSubmitForeignerSelfie: async ({ selfieImage }) => {
          if (!selfieImage) return;
          const { success } = await sendingSelfie.request(selfieImage);
          if (success) openLevels('image-pending');
        },
      }}
    >
      {children}
    </AuthenticationBaseContext>
  );
};

/** `shouldUnregister` drops the values of unmounted fields: a step submits only its own fields. */
export const AuthenticationBaseProvider = ({ children }: PropsWithChildren) => {
  const form = useForm({
    defaultValues: DEFAULT_AUTHENTICATION_BASE_FORM_FIELD,
    mode: 'onChange',
    shouldUnregister: true,
  });
  return (
    <FormProvider {...form}>
      <AuthenticationBaseContextProvider>{children}</AuthenticationBaseContextProvider>
    </FormProvider>
  );
};
