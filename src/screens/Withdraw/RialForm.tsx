/*
 * Holds the fields of a rial withdrawal: the destination card, chosen by its Sheba number, and the
 * amount. Both belong to the form that the withdrawal context shares.
 */
import { Controller } from 'react-hook-form';
import { SelectCreditCard } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { WithdrawAmountInput } from './WithdrawAmountInput';
import { useWithdrawContext } from './WithdrawProvider';

export const RialForm = () => {
  const text = useText({ namespace: 'withdraw' });
  // The card field is registered under this control, and its required rule stops a submission
  // without a destination.
  const { control } = useWithdrawContext();
  return (
    <SvView style={GlobalStyles.gp4}>
      <Controller
        control={control}
        name="card"
        rules={{ required: true }}
        render={({ field }) => (
          <SelectCreditCard
            usage="withdraw"
            useSheba
            label={text('destinationSheba')}
            value={field.value}
            onChange={field.onChange}
          />
        )}
      />
      <WithdrawAmountInput />
    </SvView>
  );
};
