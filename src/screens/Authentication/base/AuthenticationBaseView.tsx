/*
 * Shows the base verification as a stepper with three steps: phone number, its confirmation code
 * and the user's information. The step state, the form's handleSubmit and the submit handlers come
 * from useAuthenticationBaseContext, so the stepper passes no props to the steps. The context's
 * index both sets the stepper's position and decides which step renders its content; the other
 * steps render null.
 */
import { StepperView } from '#/components';
import { useText } from '#/data/ui/useText';
import { CodeStep } from '../steps/CodeStep';
import { PhoneNumberStep } from '../steps/PhoneNumberStep';
import { SelfieStep } from '../steps/SelfieStep';
import { useStepFrame } from '../steps/useStepFrame';
import { AuthBaseInformationView } from './AuthBaseInformationView';
import {
  CODE,
  INFORMATION,
  PHONE_NUMBER,
  useAuthenticationBaseContext,
} from './AuthenticationBaseProvider';

const AuthBasePhoneNumberView = () => {
  const { index, handleSubmit, onSubmitPhoneNumber } = useAuthenticationBaseContext();
  return index === PHONE_NUMBER ? (
    <PhoneNumberStep onSubmit={handleSubmit(onSubmitPhoneNumber)} />
  ) : null;
};

const AuthBaseConfirmPhoneNumberView = () => {
  // The rest object gathers what remains of the context; only expireTime, onSendCode and onTimeUp
  // are used from it.
  const { index, sentTo, handleSubmit, onVerifyPhoneNumber, ...code } =
    useAuthenticationBaseContext();
  return index === CODE ? (
    <CodeStep
      phoneNumber={sentTo}
      expireTime={code.expireTime}
      onSendCode={code.onSendCode}
      onTimeUp={code.onTimeUp}
      onSubmit={handleSubmit(onVerifyPhoneNumber)}
    />
  ) : null;
};

const ForeignerIdentificationView = () => {
  const { handleSubmit, onSubmitForeignerSelfie } = useAuthenticationBaseContext();
  return <SelfieStep isForeigner onSubmit={handleSubmit(onSubmitForeignerSelfie)} />;
};

const InformationStep = () => {
  const { index, foreignerIDView } = useAuthenticationBaseContext();
  if (index !== INFORMATION) return null;
  return foreignerIDView ? <ForeignerIdentificationView /> : <AuthBaseInformationView />;
};

/**
 * The order must agree with PHONE_NUMBER, CODE and INFORMATION: the stepper gets index as its
 * value, while each view compares the same index with its own constant. Titles are translation
 * keys, resolved at render because text comes from a hook.
 */
const STEPS = [
  { key: 'phoneNumber', title: 'phone', View: AuthBasePhoneNumberView },
  { key: 'confirmPhoneNumber', title: 'confirmNumber', View: AuthBaseConfirmPhoneNumberView },
  { key: 'information', title: 'userInfo', View: InformationStep },
] as const;

export const AuthenticationBaseView = () => {
  const text = useText({ namespace: 'kyc' });
  const { index, onPrevStep } = useAuthenticationBaseContext();
  // The route's own title mentions the phone number, which the last step isn't about.
  useStepFrame(
    text(index === INFORMATION ? 'title.authentication' : 'title.authentication_base', {
      isCommon: true,
    }),
    onPrevStep,
  );
  return (
    <StepperView
      value={index}
      routes={STEPS.map(({ key, title }) => ({ key, title: text(title) }))}
      renderScene={({ route }) => {
        // The stepper's routes carry just a key and a title, so the component is found again by
        // its key.
        const View = STEPS.find(({ key }) => key === route.key)?.View;
        return View ? <View /> : null;
      }}
    />
  );
};
