/*
 * Fills the form's address field from typing, pasting, a suggestion or the address book. Changes
 * go through the handlers of useSavedAddress and not through the field's own onChange, so the text
 * and the chosen saved address are handled in one place. The title of that saved address comes
 * back from the form as helper text below the input.
 */
import { useEffect } from 'react';
import { Controller } from 'react-hook-form';
import { TextInputWithPaste } from '#/components';
import { WITHDRAW_ERRORS } from '#/constants/withdraw';
import { useKYC } from '#/data/person/useKYC';
import { useLatest } from '#/data/ui/timing';
import { useText } from '#/data/ui/useText';
import { SvAutoCompleteDropdown } from '#/kit';
import type { SvTextInputProps } from '#/kit/SvTextInput';
import { isAddressValid } from '#/utils/validationUtils';
import { AddressSuggestionCard } from './AddressSuggestionCard';
import { SelectAddress } from './SelectAddress';
import { useSavedAddress } from './useSavedAddress';
import { useWithdrawContext } from './WithdrawProvider';

const AddressField = (props: SvTextInputProps) => (
  <TextInputWithPaste {...props} actionVariant="icon" />
);

/** The destination address of a crypto withdrawal: typed, pasted or from the address book. */
export const AddressInput = () => {
  const text = useText({ namespace: 'withdraw' });
  const { twoFa } = useKYC();
  const { control, watch, suggestionList, addressBook } = useWithdrawContext();
  const { choose, onChangeAddress, recognise } = useSavedAddress();
  // The effect reads recognise through this holder, so it runs when the address book changes and
  // not whenever a render makes a new function.
  const latest = useLatest(recognise);
  useEffect(() => {
    if (addressBook) latest.current(addressBook);
  }, [addressBook, latest]);
  const savedTitle = watch('savedAddress')?.title;
  // The dropdown works with string ids, so the record's id is converted first: 42 is found by
  // "42". A missing or unknown id gives undefined.
  const savedById = (id?: string) => suggestionList.find((saved) => String(saved.id) === id);

  return (
    <Controller
      control={control}
      name="address"
      rules={{ validate: { [WITHDRAW_ERRORS.INVALID_ADDRESS]: isAddressValid } }}
      render={({ field, fieldState }) => (
        <SvAutoCompleteDropdown
          items={suggestionList}
          renderItem={({ id }) => <AddressSuggestionCard card={savedById(id)} />}
          onSelectItem={(suggestion) => {
            // A suggestion without a matching record is ignored, and the form keeps what it had.
            const saved = savedById(suggestion?.id);
            if (saved) void choose(saved);
          }}
          InputComponent={AddressField}
          textInputProps={{
            size: 'xlg',
            multiline: true,
            ltr: true,
            forceEn: true,
            keyboardType: 'default',
            absolutePlaceholder: true,
            absoluteTextCenter: false,
            label: text('address'),
            placeholder: text('addressPlaceholder'),
            titleEndSlot: twoFa?.isGAuthEnable ? <SelectAddress onSelect={choose} /> : undefined,
            helperText: savedTitle || undefined,
            fieldState,
            value: field.value,
            onChange: onChangeAddress,
            onBlur: field.onBlur,
          }}
        />
      )}
    />
  );
};
