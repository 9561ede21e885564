/*
 * The form step of saving an address: a title and a switch that ties the address to one currency.
 * The form state belongs to the caller, which passes in `control`; the two controllers here only
 * connect the inputs to it. Validation of the title is declared here but runs when the caller
 * submits.
 */
import { type Control, Controller } from 'react-hook-form';
import { ModalTextInput } from '#/components/ModalTextInput/ModalTextInput';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { isRequiredValid, isStringLengthValid } from '#/utils/validationUtils';
import { SaveForCurrency } from './SaveForCurrency';

export type FavoriteAddressForm = { title: string; saveForCurrency: boolean };

/**
 * The title starts as an empty string so that the input is controlled from the first render.
 */
export const DEFAULT_FAVORITE_ADDRESS_FORM_FIELD: FavoriteAddressForm = {
  title: '',
  saveForCurrency: false,
};

const LONGEST_TITLE = 30;

/**
 * The form library reports a failed rule under its key, so these names become the error type in
 * `fieldState`.
 */
const TITLE_RULES = {
  // Trimmed first, so a title of three spaces counts as empty.
  required: (title: string) => isRequiredValid(title.trim()),
  strTooLong: (title: string) => isStringLengthValid(LONGEST_TITLE, title),
};

type SaveAddressFormProps = { control: Control<FavoriteAddressForm>; currencyId: number };

export const SaveAddressForm = ({ control, currencyId }: SaveAddressFormProps) => {
  const text = useText({ namespace: 'addresses' });
  return (
    <SvView style={GlobalStyles.gp4}>
      <Controller
        control={control}
        name="title"
        rules={{ validate: TITLE_RULES }}
        render={({ field, fieldState }) => (
          <ModalTextInput
            label={text('addressTitle')}
            placeholder={text('titlePlaceholder')}
            fieldState={fieldState}
            value={field.value}
            onChange={field.onChange}
          />
        )}
      />
      <Controller
        control={control}
        name="saveForCurrency"
        render={({ field }) => (
          <SaveForCurrency value={field.value} onChange={field.onChange} currencyId={currencyId} />
        )}
      />
    </SvView>
  );
};
