/*
 * Records the verification video and submits it through the shared form. The recorder writes to
 * the video field through Controller, watch enables the button once that field has a value, and
 * handleSubmit hands the form to onSubmitVideo. If permission is denied, the recorder offers the
 * image flow instead.
 */
import { Controller } from 'react-hook-form';
import { AuthVideoRules } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvVideoRecorder } from '#/kit';
import { FormLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { useAuthenticationProContext } from './AuthenticationProProvider';

export const AuthProVideoView = () => {
  const text = useText({ namespace: 'kyc' });
  const { control, handleSubmit, watch, setAuthFlow, onPrevStep, onSubmitVideo } =
    useAuthenticationProContext();

  const changeAuthFlow = () => {
    // From index 1, onPrevStep does no more than return to 0. With the flow then set to 'image',
    // the user lands on the first of the image steps.
    onPrevStep();
    setAuthFlow('image');
  };

  return (
    <FormLayout
      style={GlobalStyles.p4}
      buttonTitle={text('confirmContinue')}
      buttonProps={{ disabled: !watch('video') }}
      onSubmit={handleSubmit(onSubmitVideo)}
    >
      <Controller
        control={control}
        name="video"
        render={({ field }) => (
          <SvVideoRecorder
            value={field.value}
            onChange={field.onChange}
            permissionDeniedAction={changeAuthFlow}
            permissionDeniedActionTitle={text('flow.image.t')}
            permissionDeniedActionText={text('imageFlowOption')}
          />
        )}
      />
      <AuthVideoRules />
    </FormLayout>
  );
};
