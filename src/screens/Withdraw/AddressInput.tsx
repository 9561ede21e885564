import { Controller } from 'react-hook-form';
import { TextInputWithPaste } from '#/components/TextInputWithPaste/TextInputWithPaste';
import { WITHDRAW_ERRORS } from '#/constants/commodity';
import { useKYC } from '#/data/person/useKYC';
import { useText } from '#/data/ui/useText';
import { SvAutoCompleteDropdown } from '#/kit';
import type { SvTextInputProps } from '#/kit/SvTextInput';
import type { Network } from '#/models/network';
import type { AddressRecord } from '#/services/withdraw/types';
import { cleanAddress, cleanEnds } from '#/utils/copiedText';
import { isAddressValid } from '#/utils/validationUtils';
import { AddressSuggestionCard } from './AddressSuggestionCard';
import { SelectAddress } from './SelectAddress';
import { useSavedAddress } from './useSavedAddress';
import { useWithdrawContext } from './WithdrawProvider';

const AddressField = (props: SvTextInputProps) => (
  <TextInputWithPaste {...props} actionVariant="icon" />
);

/**
 * The saved address that a text stands for. Some chains have addresses of the same form, so it has to
 * be of the chosen one; and with several memos nobody knows which account is meant.
 */
const savedAs = (address: string, list: AddressRecord[], network: Network | null) => {
  const same = list.filter(
    (saved) =>
      cleanAddress(saved.address) === address &&
      (!network || saved.networkTypeId === network.typeId),
  );
  return new Set(same.map(({ tag }) => cleanEnds(tag))).size === 1 ? same[0] : undefined;
};

/** Where the coins go: typed, pasted or from the address book. */
export const AddressInput = () => {
  const text = useText({ namespace: 'withdraw' });
  const { twoFa } = useKYC();
  const { control, watch, suggestionList, selectedNetwork } = useWithdrawContext();
  const { choose, forget } = useSavedAddress();
  const savedTitle = watch('selectedAddressTitle');
  const savedById = (id?: string) => suggestionList.find((saved) => String(saved.id) === id);

  return (
    <Controller
      control={control}
      name="address"
      rules={{ validate: { [WITHDRAW_ERRORS.INVALID_ADDRESS]: isAddressValid } }}
      render={({ field, fieldState }) => {
        const change = (typed: string) => {
          const address = cleanAddress(typed);
          if (address === field.value) return;
          const saved = savedAs(address, suggestionList, selectedNetwork);
          if (saved) {
            void choose(saved);
            return;
          }
          field.onChange(address);
          forget();
        };
        return (
          <SvAutoCompleteDropdown
            items={suggestionList}
            renderItem={({ id }) => <AddressSuggestionCard card={savedById(id)} />}
            onSelectItem={(suggestion) => {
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
              onChange: change,
              onBlur: field.onBlur,
            }}
          />
        );
      }}
    />
  );
};
