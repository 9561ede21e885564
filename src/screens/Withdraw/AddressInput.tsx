import { Controller } from 'react-hook-form';
import { TextInputWithPaste } from '#/components/TextInputWithPaste/TextInputWithPaste';
import { WITHDRAW_ERRORS } from '#/constants/commodity';
import { useKYC } from '#/data/person/useKYC';
import { useText } from '#/data/ui/useText';
import { SvAutoCompleteDropdown } from '#/kit';
import type { SvTextInputProps } from '#/kit/SvTextInput';
import { AddressTypeEnum } from '#/services/withdraw/types';
import { isAddressValid } from '#/utils/validationUtils';
import { AddressSuggestionCard } from './AddressSuggestionCard';
import { SelectAddress } from './SelectAddress';
import { useSavedAddress } from './useSavedAddress';
import { useWithdrawContext } from './WithdrawProvider';

const AddressField = (props: SvTextInputProps) => (
  <TextInputWithPaste {...props} actionVariant="icon" />
);

/** Where the coins go: typed, pasted or from the address book. */
export const AddressInput = () => {
  const text = useText({ namespace: 'withdraw' });
  const { twoFa } = useKYC();
  const { control, watch, suggestionList, selectedNetwork } = useWithdrawContext();
  const { choose, remember } = useSavedAddress();
  const savedTitle = watch('selectedAddressTitle');
  const savedById = (id?: string) => suggestionList.find((saved) => String(saved.id) === id);

  return (
    <Controller
      control={control}
      name="address"
      rules={{ validate: { [WITHDRAW_ERRORS.INVALID_ADDRESS]: isAddressValid } }}
      render={({ field, fieldState }) => {
        const change = (address: string) => {
          // Some chains have addresses of the same form: a saved one stands for its own chain only.
          const saved = suggestionList.find(
            (one) =>
              one.address === address &&
              (!selectedNetwork || one.networkTypeId === selectedNetwork.typeId),
          );
          if (saved?.type === AddressTypeEnum.WHITELIST) {
            void choose(saved);
            return;
          }
          field.onChange(address);
          remember(saved ?? null);
        };
        return (
          <SvAutoCompleteDropdown
            items={suggestionList}
            renderItem={({ id }) => <AddressSuggestionCard card={savedById(id)} />}
            onSelectItem={(suggestion) => {
              const saved = savedById(suggestion?.id);
              if (saved?.address) change(saved.address);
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
              onChange: change,
              onBlur: field.onBlur,
            }}
          />
        );
      }}
    />
  );
};
