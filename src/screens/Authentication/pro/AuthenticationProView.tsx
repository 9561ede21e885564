/*
 * Shows the current step of one of three two-step flows: phone number, document and selfie, or
 * video. The context holds the flow and the index, and the small views here only connect its
 * handlers to the shared step components. Form handlers are wrapped in the context's
 * `handleSubmit` before they reach a step, so a step can call `onSubmit` without arguments. Moving
 * between steps happens in the context; this view just follows `index`.
 */
import { StepperView } from '#/components';
import { useText } from '#/data/ui/useText';
import { FormLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { CodeStep } from '../steps/CodeStep';
import { IdentityDocument } from '../steps/IdentityDocument';
import { PhoneNumberStep } from '../steps/PhoneNumberStep';
import { SelfieStep } from '../steps/SelfieStep';
import { useStepFrame } from '../steps/useStepFrame';
import { useAuthenticationProContext, useUserIdTypes } from './AuthenticationProProvider';
import { AuthProSelectAuthFlowView } from './AuthProSelectAuthFlowView';
import { AuthProVideoView } from './AuthProVideoView';

const AuthProPhoneNumberView = () => {
  const { handleSubmit, onSubmitPhoneNumber } = useAuthenticationProContext();
  return <PhoneNumberStep onSubmit={handleSubmit(onSubmitPhoneNumber)} />;
};

const AuthProConfirmPhoneNumberView = () => {
  // The number shown is `sentTo` from the context and not the form's phone number field, so the
  // text names the number that the context recorded for the code.
  const { sentTo, expireTime, handleSubmit, onVerifyPhoneNumber, onSendCode, onTimeUp } =
    useAuthenticationProContext();
  return (
    <CodeStep
      phoneNumber={sentTo}
      expireTime={expireTime}
      onSendCode={onSendCode}
      onTimeUp={onTimeUp}
      onSubmit={handleSubmit(onVerifyPhoneNumber)}
    />
  );
};

const AuthProIdentificationView = () => {
  const text = useText({ namespace: 'kyc' });
  const { handleSubmit, onSubmitIdImage } = useAuthenticationProContext();
  const documents = useUserIdTypes();
  return (
    <FormLayout
      style={GlobalStyles.p4}
      buttonTitle={text('confirmContinue')}
      onSubmit={handleSubmit(onSubmitIdImage)}
    >
      <IdentityDocument {...documents} />
    </FormLayout>
  );
};

const AuthProImageView = () => {
  const { handleSubmit, onSubmitSelfieImage } = useAuthenticationProContext();
  return <SelfieStep onSubmit={handleSubmit(onSubmitSelfieImage)} />;
};

/** The two steps of each flow. The choice between video and image is the first step of "video". */
const WAYS = {
  phone: [
    { title: 'phone', View: AuthProPhoneNumberView },
    { title: 'confirmNumber', View: AuthProConfirmPhoneNumberView },
  ],
  image: [
    { title: 'userDocs', View: AuthProIdentificationView },
    { title: 'authentication', View: AuthProImageView },
  ],
  video: [
    { title: 'selectFlow', View: AuthProSelectAuthFlowView },
    { title: 'authentication', View: AuthProVideoView },
  ],
} as const;

export const AuthenticationProView = () => {
  const text = useText({ namespace: 'kyc' });
  const { index, authFlow, editPhoneNumberView, onPrevStep } = useAuthenticationProContext();
  // Set once here for all the flows, so a step needs no header or back handling of its own.
  useStepFrame(
    text(editPhoneNumberView ? 'title.authentication_pro' : 'title.authentication', {
      isCommon: true,
    }),
    onPrevStep,
  );

  // Editing the phone number takes precedence over the chosen flow: with `authFlow` "video" and
  // `editPhoneNumberView` true, the steps are those of "phone".
  const steps = WAYS[editPhoneNumberView ? 'phone' : authFlow];
  return (
    <StepperView
      value={index}
      routes={steps.map(({ title }, i) => ({ key: `step${i + 1}`, title: text(title) }))}
      renderScene={({ route }) => {
        // Route keys count from 1 and `index` from 0, so index 1 belongs to "step2". The other
        // scene renders null, which keeps its fields and effects unmounted.
        const isInFront = route.key === `step${index + 1}`;
        const View = steps[index]?.View;
        return isInFront && View ? <View /> : null;
      }}
    />
  );
};
