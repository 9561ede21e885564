/*
 * Puts an explanation above the image input for the `selfieImage` field of the surrounding form.
 * The picture is stored and validated by `ImageField`; this step only passes the submission on.
 */
import { AuthSelfieExplanation } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { FormLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { ImageField } from './ImageField';

/**
 * `isForeigner` affects nothing but the explanation, and callers may omit it.
 */
type SelfieStepProps = { isForeigner?: boolean; onSubmit: () => void };

/** A photo of the user holding the ID document and the commitment text. */
export const SelfieStep = ({ isForeigner, onSubmit }: SelfieStepProps) => {
  const text = useText({ namespace: 'kyc' });
  return (
    <FormLayout style={GlobalStyles.p4} buttonTitle={text('confirmContinue')} onSubmit={onSubmit}>
      <AuthSelfieExplanation isForeigner={isForeigner} />
      <SvView style={GlobalStyles.alignItemsCenter}>
        <ImageField name="selfieImage" width={360} height={150} enableUploadButton />
      </SvView>
    </FormLayout>
  );
};
