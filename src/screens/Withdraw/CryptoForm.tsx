/*
 * Lays out the form for withdrawing a coin or bullion: currency, network, destination and amount.
 * Its parts read and write one shared form through useWithdrawContext instead of passing props to
 * each other. The withdrawal type decides which fields appear: bullion shows the owner's details,
 * a coin shows an address and, if the network uses tags, a memo.
 */
import { Controller } from 'react-hook-form';
import { CryptoCurrencyField, MemoChoice, MemoInput, SelectWithdrawNetwork } from '#/components';
import { useUser } from '#/data/person/user';
import { useText } from '#/data/ui/useText';
import { SvTextInput, SvView } from '#/kit';
import type { Currency } from '#/models/currency';
import { GlobalStyles } from '#/theme/globalStyles';
import { trimWithEnDigits } from '#/utils/copiedText';
import { AddressInput } from './AddressInput';
import { memoOf, withMemo } from './destination';
import { WithdrawAmountInput } from './WithdrawAmountInput';
import { useWithdrawContext } from './WithdrawProvider';

/**
 * Given to the currency field as its disable rule, so currencies without withdrawal count as
 * disabled.
 */
const isClosed = ({ hasWithdraw }: Currency) => !hasWithdraw;

const NetworkField = () => {
  const {
    control,
    watch,
    currency,
    cryptoWithdrawType,
    networks,
    networksLoading,
    selectedNetwork,
    resetFormFields,
  } = useWithdrawContext();
  // For bullion the select stays mounted but is told not to draw itself, and networkId is no
  // longer required. Otherwise a missing network would block a form in which the user can't see
  // the field.
  const isChosen = cryptoWithdrawType === 'crypto';
  return (
    <Controller
      control={control}
      name="networkId"
      rules={{ required: isChosen }}
      render={({ field }) => (
        <SelectWithdrawNetwork
          value={field.value ?? undefined}
          amount={watch('amount')}
          currency={currency}
          networks={networks}
          networksLoading={networksLoading}
          selectedNetwork={selectedNetwork}
          disableRenderUI={!isChosen}
          onChange={field.onChange}
          resetFormFields={resetFormFields}
        />
      )}
    />
  );
};

/** Read-only, because bullion is only delivered to the owner of the account. */
const OwnerFields = () => {
  const text = useText({ namespace: 'withdraw' });
  const { user } = useUser();
  return (
    <>
      <SvTextInput readOnly disabled label={text('nationalCode')} value={user?.nationalCode} />
      <SvTextInput readOnly disabled label={text('phoneNumber')} value={user?.cellNumber} />
    </>
  );
};

/**
 * Shows either a plain memo input or, while isMemoOpen is set, a choice between the typed memo and
 * the one of the saved address.
 */
const MemoField = () => {
  const { control, getValues, setDestination, clearErrors, watch } = useWithdrawContext();
  // Calling watch without a name subscribes to the whole form, so memoOf(getValues()) below is
  // read again after any change.
  const { memo, savedAddress, isMemoOpen } = watch();
  // Used by both the input and the choice. withMemo works on the current values from getValues, so
  // the rest of the destination is taken as it is at the moment of the change. The old error is
  // cleared at once, not at the next validation.
  const change = (chosen: string | null) => {
    setDestination(withMemo(getValues(), chosen));
    clearErrors('memo');
  };
  // The rule fails as long as the choice is open, which keeps the form from being submitted with
  // two competing memos. Choosing "typed" passes the typed memo on; the other choice passes null.
  return (
    <Controller
      control={control}
      name="memo"
      rules={{ validate: (_, { isMemoOpen }) => !isMemoOpen }}
      render={({ fieldState }) =>
        isMemoOpen ? (
          <MemoChoice
            typed={trimWithEnDigits(memo)}
            saved={trimWithEnDigits(savedAddress?.tag)}
            isMissed={fieldState.invalid}
            onChoose={(origin) => change(origin === 'typed' ? memo : null)}
          />
        ) : (
          <MemoInput value={memoOf(getValues())} onChange={change} />
        )
      }
    />
  );
};

const DestinationFields = () => {
  // Before a network is selected, or if it has no tags, the memo field is left out.
  const { selectedNetwork } = useWithdrawContext();
  return (
    <>
      <AddressInput />
      {selectedNetwork?.hasTag ? <MemoField /> : null}
    </>
  );
};

/**
 * Gold is the one type with its own branch; any other value gets the address fields.
 */
export const CryptoForm = () => {
  const { cryptoWithdrawType, onChangeCurrency } = useWithdrawContext();
  return (
    <SvView style={GlobalStyles.gp4}>
      <CryptoCurrencyField
        storageName="withdraw"
        disableRule={isClosed}
        onChoose={onChangeCurrency}
      />
      <NetworkField />
      {cryptoWithdrawType === 'gold' ? <OwnerFields /> : <DestinationFields />}
      <WithdrawAmountInput />
    </SvView>
  );
};
