/*
 * Collects the name and identity data for the information step and submits them through the
 * provider's form context. The foreigner checkbox decides which fields are mounted: an identity
 * document or the resident's national code and birth date. `handleSubmit` runs the rules of the
 * mounted fields first and calls `onSubmitInformation` only if they all pass.
 */
import { Controller } from 'react-hook-form';
import { MAX_REGISTER_AGE, MIN_REGISTER_AGE } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvCheckbox, SvDateInput, SvHint, SvText, SvTextInput } from '#/kit';
import { FormLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { trimUnseen } from '#/utils/copiedText';
import { isBirthDateValid, isNameValid, isNationalCodeValid } from '#/utils/validationUtils';
import { IdentityDocument } from '../steps/IdentityDocument';
import { useAuthenticationBaseContext, useForeignerIdTypes } from './AuthenticationBaseProvider';

/**
 * Unmounted as soon as the foreigner box is ticked. The form is created with `shouldUnregister`,
 * so both values then leave the submitted data and their rules no longer block it.
 */
const ResidentFields = () => {
  const text = useText({ namespace: 'kyc' });
  const { control } = useAuthenticationBaseContext();
  // The national code goes through `trimUnseen` before it reaches the form, so the rule and the
  // request see the same cleaned value. The form's mode is `onChange`, so the rules run on each
  // change and not just on submit.
  return (
    <>
      <Controller
        control={control}
        name="nationalCode"
        rules={{ validate: { isNationalCodeValid } }}
        render={({ field, fieldState }) => (
          <SvTextInput
            label={text('nationalCode')}
            placeholder={text('nationalPlaceholder')}
            keyboardType="numeric"
            ltr
            value={field.value}
            onChange={(code) => field.onChange(trimUnseen(code))}
            fieldState={fieldState}
          />
        )}
      />
      <Controller
        control={control}
        name="birthDate"
        rules={{ validate: { isBirthDateValid } }}
        render={({ field, fieldState }) => (
          <SvDateInput
            label={text('birthday')}
            placeholder={text('birthdayPlaceholder')}
            ltr
            minAge={MIN_REGISTER_AGE}
            maxAge={MAX_REGISTER_AGE}
            value={field.value}
            onChange={field.onChange}
            fieldState={fieldState}
          />
        )}
      />
      <SvHint iconSize={18} textProps={{ variant: 'body2-regular' }}>
        {text('infoNote')}
      </SvHint>
    </>
  );
};

export const AuthBaseInformationView = () => {
  const text = useText({ namespace: 'kyc' });
  // `watch` renders this view again when the checkbox changes, which is what swaps the fields
  // below.
  const { control, handleSubmit, watch, onSubmitInformation } = useAuthenticationBaseContext();
  // Called for residents too, because a hook can't depend on the checkbox. The result is passed on
  // once the document fields are displayed.
  const documents = useForeignerIdTypes();
  return (
    <FormLayout
      style={GlobalStyles.p4}
      buttonTitle={text('confirmContinue')}
      onSubmit={handleSubmit(onSubmitInformation)}
    >
      <SvText variant="body1-medium" color="textTitle">
        {text('baseInfoTitle')}
      </SvText>
      <Controller
        control={control}
        name="name"
        rules={{ validate: { isNameValid } }}
        render={({ field, fieldState }) => (
          <SvTextInput
            label={text('name')}
            placeholder={text('namePlaceholder')}
            autoComplete="name"
            helperComponent={
              <SvText variant="caption-regular" color="textSecondary">
                {text('nameLetters')}
              </SvText>
            }
            value={field.value}
            onChange={field.onChange}
            fieldState={fieldState}
          />
        )}
      />
      <Controller
        control={control}
        name="isForeigner"
        render={({ field }) => (
          <SvCheckbox label={text('foreign')} value={field.value} onChange={field.onChange} />
        )}
      />
      {watch('isForeigner') ? (
        <IdentityDocument {...documents} enableUploadButton />
      ) : (
        <ResidentFields />
      )}
    </FormLayout>
  );
};
