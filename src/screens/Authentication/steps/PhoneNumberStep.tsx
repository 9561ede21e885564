/*
 * Edits the `phoneNumber` field of the surrounding form. Input passes through `trimUnseen` before
 * it is stored, so validation and submission work with the cleaned value instead of the raw text.
 * The keyboard's submit key and the button call the same `onSubmit`.
 */
import { Controller, useFormContext } from 'react-hook-form';
import { useText } from '#/data/ui/useText';
import { SvHint, SvText, SvTextInput } from '#/kit';
import { FormLayout } from '#/layouts';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import { trimUnseen } from '#/utils/copiedText';
import { usernameValidation } from '#/utils/validationUtils';

/**
 * Created once outside the component, so `RichText` gets the same array on each render. The
 * element has a key because it is in an array.
 */
const BOLD = [<SvText key="bold" variant="body2-bold" />];

export const PhoneNumberStep = ({ onSubmit }: { onSubmit: () => void }) => {
  const text = useText({ namespace: 'kyc' });
  // The submit callback carries no number; the caller takes it from this form field.
  const { control } = useFormContext<{ phoneNumber: string }>();
  return (
    <FormLayout style={GlobalStyles.p4} buttonTitle={text('confirmContinue')} onSubmit={onSubmit}>
      <Controller
        control={control}
        name="phoneNumber"
        rules={{ validate: { usernameValidation: (value) => usernameValidation(value) } }}
        render={({ field, fieldState }) => (
          <SvTextInput
            label={text('phoneNumber')}
            placeholder="09*********"
            keyboardType="phone-pad"
            autoComplete="tel"
            ltr
            value={field.value}
            onChange={(value) => field.onChange(trimUnseen(value))}
            onSubmitEditing={onSubmit}
            fieldState={fieldState}
          />
        )}
      />
      <SvHint iconSize={18} textProps={{ variant: 'body2-regular' }}>
        <RichText ns="kyc" i18nKey="phoneHint" components={BOLD} />
      </SvHint>
    </FormLayout>
  );
};
