/*
 * Draws the inputs of an internal transfer: the currency, the kind of recipient, the recipient and
 * the amount. They affect one another through the form in the provider: the kind sets the rule,
 * keyboard and placeholder of the recipient, and the currency sets the precision, balance and
 * minimum of the amount. The rules given here are run by the provider's submit, unless it finds
 * that the same transfer is unfinished.
 */
import { Controller } from 'react-hook-form';
import { CryptoCurrencyField } from '#/components';
import { COMMODITY_CURRENCIES, WITHDRAW_ERRORS } from '#/constants/withdraw';
import { useText } from '#/data/ui/useText';
import {
  SvCurrencyNativeTextInput,
  SvHint,
  SvTabViewController,
  SvText,
  SvTextInput,
  SvView,
} from '#/kit';
import { RichText } from '#/locales/RichText';
import type { Currency } from '#/models/currency';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { AvailableAmount } from '../AvailableAmount';
import { amountRules } from '../withdrawRules';
import { type InfoType, infoRules } from './internalOrder';
import { useWithdrawInternalContext } from './WithdrawInternalProvider';

/**
 * The order of the tabs. The first one is also the default in the form.
 */
const INFO_TYPES: InfoType[] = ['phone', 'email', 'sId'];
/**
 * Keyed by `InfoType`. A new kind needs an entry here and in `INFO_TYPES`, and texts under both
 * `internal.infoType` and `internal.info`.
 */
const KEYBOARDS = { phone: 'phone-pad', email: 'email-address', sId: 'default' } as const;
const HINT_TEXT = { variant: 'body2-regular' } as const;

/** Gold and silver can't be transferred to other users. */
const isCommodity = ({ currencyId }: Currency) => COMMODITY_CURRENCIES.includes(currencyId);

/**
 * The path of a tab is the value of the field, so `onChange` can store it as it is. The provider
 * watches this field and empties `info` when the kind changes.
 */
const SelectInfoType = () => {
  const text = useText({ namespace: 'withdraw' });
  const { control } = useWithdrawInternalContext();
  return (
    <Controller
      control={control}
      name="infoType"
      render={({ field }) => (
        <SvTabViewController
          color="secondary"
          tabs={INFO_TYPES.map((path) => ({ path, title: text(`internal.infoType.${path}`) }))}
          value={field.value}
          onChange={field.onChange}
        />
      )}
    />
  );
};

/**
 * `watch` renders the input again when the kind changes, so a switch from phone to email replaces
 * the rule, the keyboard and the placeholder together. `forceEn` is off for phone numbers only;
 * the confirmation uses the same condition, so the recipient looks alike in both places.
 */
const InfoInput = () => {
  const text = useText({ namespace: 'withdraw' });
  const { control, watch } = useWithdrawInternalContext();
  const infoType = watch('infoType');
  return (
    <Controller
      control={control}
      name="info"
      rules={{ validate: infoRules(infoType) }}
      render={({ field, fieldState }) => (
        <SvTextInput
          ltr
          forceEn={infoType !== 'phone'}
          absolutePlaceholder
          absoluteTextCenter={false}
          placeholder={text(`internal.info.${infoType}`)}
          keyboardType={KEYBOARDS[infoType]}
          autoCorrect={false}
          spellCheck={false}
          fieldState={fieldState}
          value={field.value}
          onChange={field.onChange}
          onBlur={field.onBlur}
        />
      )}
    />
  );
};

/**
 * `amountRules` expects a network, but an internal transfer has none, so its minimum is passed in
 * that shape. The rules are built on each render and thus compare with the latest balance and
 * minimum. Without a currency the field is disabled and shows no available amount.
 */
const AmountInput = () => {
  const text = useText({ namespace: 'withdraw' });
  const { control, currency, fund, fundLoading, minAmount } = useWithdrawInternalContext();
  const symbol = currency?.symbol.toUpperCase();
  return (
    <Controller
      control={control}
      name="amount"
      rules={{ validate: amountRules({ currency, fund, network: { withdrawMin: minAmount } }) }}
      render={({ field, fieldState }) => {
        // For rules given as an object, react-hook-form sets the error type to the key of the rule
        // that failed, and the hints below rely on that. An amount under the minimum turns the
        // existing hint into an error, while too little balance adds a second hint. A minimum of
        // 0, as before it has loaded, shows no minimum hint.
        const { error } = fieldState;
        return (
          <SvView style={GlobalStyles.gp3}>
            <SvCurrencyNativeTextInput
              size="md"
              ltr
              center={false}
              showLabel
              showPlaceholder={false}
              noActions
              label={text('amount')}
              titleEndSlot={
                currency ? (
                  <AvailableAmount
                    fund={fund}
                    fundLoading={fundLoading}
                    symbol={symbol}
                    precision={currency.precision}
                    onSetAMount={field.onChange}
                  />
                ) : undefined
              }
              precision={currency?.precision}
              endText={symbol}
              disabled={!currency}
              fieldState={fieldState}
              value={field.value}
              onChange={field.onChange}
              onBlur={field.onBlur}
            />
            {currency && minAmount ? (
              <SvHint
                variant={error?.type === WITHDRAW_ERRORS.MINIMUM_WITHDRAW_AMOUNT ? 'error' : 'info'}
                textProps={HINT_TEXT}
              >
                <RichText
                  ns="withdraw"
                  i18nKey="internalWithdrawMin"
                  values={{
                    minAmount: addComma(minAmount, { precision: currency.precision }),
                    symbol,
                  }}
                  components={[<SvText key="amount" variant="body2-bold" />]}
                />
              </SvHint>
            ) : null}
            {error?.type === WITHDRAW_ERRORS.NOT_ENOUGH_FUND ? (
              <SvHint variant="error" textProps={HINT_TEXT}>
                {text('notEnoughFunds', { ns: 'errors' })}
              </SvHint>
            ) : null}
          </SvView>
        );
      }}
    />
  );
};

/**
 * The amount stays disabled until the first field has a currency, and its balance and minimum
 * follow from that choice.
 */
export const InternalForm = () => (
  <SvView style={GlobalStyles.gp4}>
    <CryptoCurrencyField storageName="withdraw" disableRule={isCommodity} />
    <SelectInfoType />
    <InfoInput />
    <AmountInput />
  </SvView>
);
