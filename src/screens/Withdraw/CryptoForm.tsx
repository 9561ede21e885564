import { Controller } from 'react-hook-form';
import { CryptoCurrencyField } from '#/components/CurrencySelect/CryptoCurrencyField';
import { MemoInput } from '#/components/MemoInput/MemoInput';
import { SelectWithdrawNetwork } from '#/components/NetworkSelect/SelectWithdrawNetwork';
import { useUser } from '#/data/person/user';
import { useText } from '#/data/ui/useText';
import { SvTextInput, SvView } from '#/kit';
import type { Currency } from '#/models/currency';
import { GlobalStyles } from '#/theme/globalStyles';
import { AddressInput } from './AddressInput';
import { WithdrawAmountInput } from './WithdrawAmountInput';
import { useWithdrawContext } from './WithdrawProvider';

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

/** Bullion is handed over to the account's owner in person. */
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

const DestinationFields = () => {
  const { control, selectedNetwork } = useWithdrawContext();
  return (
    <>
      <AddressInput />
      {selectedNetwork?.hasTag ? (
        <Controller
          control={control}
          name="memo"
          render={({ field, fieldState }) => (
            <MemoInput
              value={field.value}
              onChange={field.onChange}
              fieldError={fieldState.error}
            />
          )}
        />
      ) : null}
    </>
  );
};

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
