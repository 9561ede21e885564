/*
 * Lays out the fields for a new address and binds each to the form control from the context. The
 * validation rules sit with the fields, and the footer's `handleSubmit` runs them. The chosen
 * network matters beyond its own field, as it decides whether a memo is asked for.
 */
import { Controller } from 'react-hook-form';
import { MemoInput, RetryHint, SelectWithdrawNetwork, TextInputWithPaste } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvTextInput, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { cleanAddress } from '#/utils/copiedText';
import { isCurrencyValid, isRequiredValid, isStringLengthValid } from '#/utils/validationUtils';
import { useCreateAddressContext } from './CreateAddressProvider';
import { OtherSettings } from './OtherSettings';

/**
 * These values serve as keys of the `validate` objects, and react-hook-form reports the key of the
 * failed rule as the error's `type`. Renaming one therefore changes the type that the inputs
 * receive.
 */
const CREATE_ADDRESS_ERRORS = {
  REQUIRED: 'required',
  STRING_TOO_LONG: 'strTooLong',
  INVALID_CURRENCY: 'inValidCurrency',
} as const;
const { REQUIRED, STRING_TOO_LONG, INVALID_CURRENCY } = CREATE_ADDRESS_ERRORS;

const MAX_TITLE_LENGTH = 30;
/** Fits two lines of text, which most addresses need. */
const ADDRESS_HEIGHT = 64;

/**
 * Chooses between the network selector and a hint to retry.
 */
const NetworkField = () => {
  const text = useText({ namespace: 'deposit' });
  const { control, networks, networksLoading, onRetryNetworks } = useCreateAddressContext();
  // The context provides `onRetryNetworks` only when a retry is on offer, and the hint then
  // replaces the whole selector.
  if (onRetryNetworks) return <RetryHint message={text('notLoaded')} onRetry={onRetryNetworks} />;
  return (
    <Controller
      control={control}
      name="networkId"
      rules={{ validate: { [REQUIRED]: isRequiredValid } }}
      render={({ field, fieldState }) => (
        <SelectWithdrawNetwork
          filterByTypeId
          showDisabledItems
          filterUnaddressableNetworks
          networks={networks}
          networksLoading={networksLoading}
          value={field.value ?? undefined}
          fieldError={fieldState.error}
          onChange={field.onChange}
        />
      )}
    />
  );
};

export const CreateAddressForm = () => {
  const text = useText({ namespace: 'addresses' });
  const { control, selectedNetwork } = useCreateAddressContext();
  // The memo field depends on `hasTag` of the selected network, so it is absent until a network is
  // chosen. In the address field, `onChange` must come after `{...field}`: it overrides the
  // handler from the spread, so that typed and pasted text alike pass through `cleanAddress`
  // before they reach the form.
  return (
    <SvView style={GlobalStyles.gp4}>
      <Controller
        control={control}
        name="title"
        rules={{
          validate: {
            // Trimmed first, so that a title of nothing but spaces counts as empty.
            [REQUIRED]: (title) => isRequiredValid(title.trim()),
            // Checks the title as typed, so spaces at either end count towards the 30 characters.
            [STRING_TOO_LONG]: (title) => isStringLengthValid(MAX_TITLE_LENGTH, title),
          },
        }}
        render={({ field, fieldState }) => (
          <SvTextInput
            {...field}
            label={text('title')}
            placeholder={text('titlePlaceholder')}
            fieldState={fieldState}
          />
        )}
      />
      <NetworkField />
      {selectedNetwork?.hasTag ? (
        <Controller
          control={control}
          name="memo"
          render={({ field }) => <MemoInput value={field.value} onChange={field.onChange} />}
        />
      ) : null}
      <Controller
        control={control}
        name="address"
        rules={{ validate: { [REQUIRED]: isRequiredValid } }}
        render={({ field, fieldState }) => (
          <TextInputWithPaste
            {...field}
            size="md"
            multiline
            forceEn
            absolutePlaceholder
            absoluteTextCenter={false}
            containerStyle={{ height: ADDRESS_HEIGHT }}
            keyboardType="default"
            actionVariant="icon"
            label={text('address')}
            placeholder={text('addAddressPlaceholder')}
            fieldState={fieldState}
            helperText={fieldState.error ? undefined : ' '}
            onChange={(address) => field.onChange(cleanAddress(address))}
          />
        )}
      />
      <Controller
        control={control}
        name="otherSettings"
        rules={{ validate: { [INVALID_CURRENCY]: isCurrencyValid } }}
        render={({ field, fieldState }) => (
          <OtherSettings value={field.value} error={fieldState.error} onChange={field.onChange} />
        )}
      />
    </SvView>
  );
};
