/*
 * Holds the state and the requests of the pro verification and shares them, together with the
 * form, through one context hook. A single index of 0 or 1 serves three sequences: choosing and
 * recording a video, sending an ID image and a selfie, and changing the phone number. authFlow and
 * the route's editPhoneNumberView tell them apart. The submit handlers take their fields from the
 * form, send them through useService requests and stop where a checked request reports no success.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import type { RootStackParamList } from '#/constants/routes';
import { useUser } from '#/data/person/user';
import { useService } from '#/data/requests/useService';
import { useAppNavigation } from '#/data/ui/navigation';
import { createFormContext } from '#/data/ui/screenContext';
import { useText } from '#/data/ui/useText';
import type { PickedFile } from '#/platform/pickers';
import { AuthChapar } from '#/services/auth/authChapar';
import { KYCChapar } from '#/services/kyc/kycChapar';
import type { UserIdForm } from '#/services/kyc/types';
import { toEnNumber } from '#/utils/numberUtils';
import { IN_REVIEW, useIdentityCalls } from '../steps/useIdentityCalls';
import { useIdTypes } from '../steps/useIdTypes';

export type AuthenticationProForm = {
  phoneNumber: string;
  code: string;
  idType?: number;
  idImage?: PickedFile;
  selfieImage?: PickedFile;
  video?: PickedFile;
};

/**
 * The files have no default: undefined means that nothing was picked, and the submit handlers then
 * return without sending a request.
 */
export const DEFAULT_AUTHENTICATION_PRO_FORM_FIELD: AuthenticationProForm = {
  phoneNumber: '',
  code: '',
};

export type AuthFlow = 'video' | 'image';

type AuthenticationProState = {
  /** The current step, 0 or 1. */
  index: number;
  authFlow: AuthFlow;
  setAuthFlow: (flow: AuthFlow) => void;
  /** Shows the two steps that change the phone number instead of the identity check. */
  editPhoneNumberView: boolean;
  /** The phone number that the code was sent to. */
  sentTo: string;
  /** Seconds for which the last code stays valid; null if there is no valid code. */
  expireTime: number | null;
  onNextStep: () => void;
  onPrevStep: () => void;
  onSendCode: () => Promise<unknown>;
  onTimeUp: () => void;
  onSubmitPhoneNumber: (form: AuthenticationProForm) => Promise<void>;
  onVerifyPhoneNumber: (form: AuthenticationProForm) => Promise<void>;
  onSubmitIdImage: (form: AuthenticationProForm) => Promise<void>;
  onSubmitSelfieImage: (form: AuthenticationProForm) => Promise<void>;
  onSubmitVideo: (form: AuthenticationProForm) => Promise<void>;
};

const [AuthenticationProContext, useAuthenticationProContext] = createFormContext<
  AuthenticationProForm,
  AuthenticationProState
>('AuthenticationPro');

export { useAuthenticationProContext };

export const useUserIdTypes = () => useIdTypes('user-id-types', KYCChapar.getUserIdTypes);

const AuthenticationProContextProvider = ({ children }: PropsWithChildren) => {
  const text = useText({ namespace: 'kyc' });
  const { goBack, replace, setParams } = useAppNavigation();
  const { params } = useRoute<RouteProp<RootStackParamList, 'AUTHENTICATION_PRO'>>();
  const { updateUser } = useUser();
  const { orLookUp, submit, submitPhoneCode, openLevels } = useIdentityCalls();
  const [index, setIndex] = useState(0);
  const [authFlow, setAuthFlow] = useState<AuthFlow>('video');
  const [sentTo, setSentTo] = useState('');

  // The context exposes the data of this request as expireTime, so setData(null) is how the
  // handlers below mark the code as no longer valid.
  const sending = useService({ serviceFn: AuthChapar.sendEditPhoneNumberOTP });
  const changing = useService({ serviceFn: AuthChapar.editPhoneNumber });
  const verifying = useService({
    // The request is passed as a function here, whereas submit and orLookUp receive the result of
    // a call already made. sentTo is the number stored by onSubmitPhoneNumber, not the current
    // value of the form field.
    serviceFn: (code: string) =>
      submitPhoneCode(() => AuthChapar.verifyEditPhoneNumber({ code }), sentTo, 'ownerOfPhone'),
  });
  const sendingId = useService({
    // The condition holds only if verifyIdentityImage is set now and was not set before. False to
    // true counts; true to true does not, since the flag then says nothing about this upload. A
    // missing earlier status counts as not set.
    serviceFn: (document: UserIdForm) =>
      orLookUp(
        KYCChapar.sendUserId(document),
        (now, before) => now.verifyIdentityImage && !before?.verifyIdentityImage,
      ),
  });
  const sendingSelfie = useService({
    serviceFn: (image: PickedFile) => submit(KYCChapar.sendUserSelfie({ image }), IN_REVIEW),
  });
  const sendingVideo = useService({
    // The video expects the same IN_REVIEW fields as the selfie, with videoUploaded in addition.
    serviceFn: (video: PickedFile) =>
      submit(KYCChapar.sendUserVideo({ video }), { ...IN_REVIEW, videoUploaded: true }),
    loadingMessage: text('videoUploading'),
  });

  return (
    <AuthenticationProContext
      value={{
        index,
        authFlow,
        setAuthFlow,
        editPhoneNumberView: params?.editPhoneNumberView ?? false,
        sentTo,
        expireTime: sending.data,
        // Sets 1 instead of adding to the index, so repeated calls can't leave the range of 0 to
        // 1.
        onNextStep: () => setIndex(1),
        onPrevStep: () => {
          // Undoes one move at a time: index 1 goes to 0, the image flow at 0 goes back to the
          // video flow, and the video flow at 0 leaves the screen. From the selfie, that makes
          // three calls until goBack.
          if (index > 0) setIndex(0);
          else if (authFlow === 'image') setAuthFlow('video');
          else goBack();
        },
        onSendCode: sending.request,
        onTimeUp: () => sending.setData(null),
        onSubmitPhoneNumber: async ({ phoneNumber }) => {
          // The number has to be accepted before a code is requested; after a failure the user
          // stays on this step with the form as it was.
          const { success } = await changing.request({ phoneNumber });
          if (!success) return;
          await sending.request();
          // Stores the number as toEnNumber returns it, while the request above gets it as it
          // stands in the form. verifying later reads this stored value.
          setSentTo(toEnNumber(phoneNumber));
          setIndex(1);
        },
        onVerifyPhoneNumber: async ({ code }) => {
          const { success, mayBeDone } = await verifying.request(code);
          // The code may be used up: the user can request another one without waiting.
          if (mayBeDone) sending.setData(null);
          if (!success) return;
          // The refresh is not awaited, so the steps below follow at once.
          void updateUser();
          // Clearing the param ends the phone number steps and brings back the identity check.
          // Both share the index, so it has to return to 0 as well, or the check would open at its
          // second step.
          setParams({ editPhoneNumberView: false });
          setIndex(0);
        },
        onSubmitIdImage: async ({ idImage, idType = 0 }) => {
          if (!idImage) return;
          // If no type was chosen, idType goes out as 0. oldNationalCard is true for every
          // document sent from here.
          const { success } = await sendingId.request({ idImage, idType, oldNationalCard: true });
          if (success) setIndex(1);
        },
        onSubmitSelfieImage: async ({ selfieImage }) => {
          if (!selfieImage) return;
          const { success } = await sendingSelfie.request(selfieImage);
          // replace takes this screen off the stack, so going back from the levels does not return
          // to the submitted selfie. The state param opens the sheet there with the
          // 'congratsPending' note.
          if (success) replace('AUTHENTICATION', { state: 'image-pending' });
        },
        onSubmitVideo: async ({ video }) => {
          if (!video) return;
          const { success } = await sendingVideo.request(video);
          if (success) openLevels('video-pending');
        },
      }}
    >
      {children}
    </AuthenticationProContext>
  );
};

/** `shouldUnregister` drops the values of unmounted fields: a step submits only its own fields. */
export const AuthenticationProProvider = ({ children }: PropsWithChildren) => {
  // The form is created outside the state provider and passed through FormProvider, so its values
  // don't depend on which step is shown, apart from the unregistering described above.
  const form = useForm({
    defaultValues: DEFAULT_AUTHENTICATION_PRO_FORM_FIELD,
    mode: 'onChange',
    shouldUnregister: true,
  });
  return (
    <FormProvider {...form}>
      <AuthenticationProContextProvider>{children}</AuthenticationProContextProvider>
    </FormProvider>
  );
};
