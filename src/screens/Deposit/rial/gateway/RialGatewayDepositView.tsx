/*
 * Collects the card and the amount of a gateway payment in the form that the provider owns. The
 * button that submits it is in the footer; its `handleSubmit` runs the rules given here, and the
 * failed rule comes back through `formState` to select the matching hint. Recommended amounts are
 * added to what has been entered instead of replacing it.
 */
import { Controller } from 'react-hook-form';
import {
  DepositWithdrawMinAmountHint,
  GuideAccordion,
  RecommendedAmounts,
  SelectCreditCard,
} from '#/components';
import { MAX_RIAL_DEPOSIT_AMOUNT } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvHint, SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import { MathLib, toPlainText } from '#/utils/mathLib';
import { isAmountMaxValid, isAmountMinValid, isRequiredValid } from '#/utils/validationUtils';
import { useDepositRialContext } from '../DepositRialProvider';
import { GatewayAmountInput } from './GatewayAmountInput';

/**
 * These values serve as names of the validation rules, and React Hook Form reports the name of the
 * failed rule as the error's `type`. The amount input compares with the literal 'required', so
 * that value has to change in both places.
 */
const DEPOSIT_RIAL_GATEWAY_ERRORS = {
  REQUIRED: 'required',
  MIN_AMOUNT: 'min',
  MAX_AMOUNT: 'max',
} as const;
const { REQUIRED, MIN_AMOUNT, MAX_AMOUNT } = DEPOSIT_RIAL_GATEWAY_ERRORS;

/** Error for an amount above the gateway's maximum, with a link to the method for larger ones. */
const TooMuch = () => {
  // The target exists for each user, because 'id' is added to the methods unconditionally. Leaving
  // the gateway tab also makes the provider reset the amount, so the excessive one is gone on
  // return.
  const { setTab } = useDepositRialContext();
  return (
    <SvHint variant="error" textProps={{ variant: 'body2-regular' }}>
      <RichText
        ns="deposit"
        i18nKey="depositMaxError"
        components={[
          <SvText key="limit" variant="body2-bold" />,
          <SvText
            key="id"
            role="link"
            variant="body2-bold"
            underlineWidth={1}
            onPress={() => setTab('id')}
          />,
        ]}
      />
    </SvHint>
  );
};

export const RialGatewayDepositView = () => {
  const text = useText({ namespace: 'deposit' });
  // `getValues` reads the amount at the moment of the tap: '500000' and a recommended 1,000,000
  // give 1,500,000, and an empty field counts as 0.
  const { control, currency, selectedNetwork, formState, getValues, setValue } =
    useDepositRialContext();
  // Undefined until validation fails, which happens on submit at the earliest unless a value is
  // validated explicitly. Until then, tapping a recommended amount doesn't bring up an error.
  const failedRule = formState.errors.amount?.type;
  return (
    <SvView style={GlobalStyles.gp6}>
      <Controller
        control={control}
        name="card"
        rules={{ validate: isRequiredValid }}
        render={({ field, fieldState }) => (
          <SelectCreditCard
            usage="deposit"
            disableAutoSelect
            label={text('selectCard', { ns: 'cards' })}
            value={field.value}
            onChange={field.onChange}
            fieldError={fieldState.error}
          />
        )}
      />
      <Controller
        control={control}
        name="amount"
        rules={{
          // Checked in this order: the first error is displayed.
          validate: {
            [REQUIRED]: isRequiredValid,
            // The rules are registered again on each render, so a minimum that loads later applies
            // from the next validation on.
            [MIN_AMOUNT]: (amount) => isAmountMinValid(amount, selectedNetwork?.depositMin),
            // A constant of the app, unlike the minimum, which comes with the network.
            [MAX_AMOUNT]: (amount) => isAmountMaxValid(amount, MAX_RIAL_DEPOSIT_AMOUNT),
          },
        }}
        render={({ field, fieldState }) => (
          <GatewayAmountInput
            {...field}
            label={text('amount')}
            currency={currency}
            fieldState={fieldState}
          />
        )}
      />
      <SvView style={[GlobalStyles.gp4, GlobalStyles.pb4]}>
        <RecommendedAmounts
          onRecommendedSelect={(amount) =>
            setValue('amount', toPlainText(MathLib.add(getValues('amount') || 0, amount)), {
              // An error of the previous amount may not apply to the new one.
              shouldValidate: failedRule !== undefined,
            })
          }
        />
        {failedRule === MAX_AMOUNT ? <TooMuch /> : null}
        {selectedNetwork ? (
          <DepositWithdrawMinAmountHint
            type="deposit"
            currency={currency}
            network={selectedNetwork.name}
            minAmount={selectedNetwork.depositMinStr(currency.precision ?? 0)}
            error={failedRule === MIN_AMOUNT}
          />
        ) : null}
        <GuideAccordion type="warnings" tab="gateway" count={3} />
      </SvView>
    </SvView>
  );
};
