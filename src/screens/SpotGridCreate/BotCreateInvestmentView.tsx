/*
 * Renders the investment step of the bot form: a switch for using the base currency too, an amount
 * field for the quote currency and optionally one for the base, and the total beside the required
 * minimum. The amounts live in the form under `invest`, while the funds, the minimum and `totalOf`
 * come from the create context, so these components need its provider around them. The amounts are
 * not validated in isolation, because the minimum applies to their sum.
 */
import { useMemo } from 'react';
import { Controller, useWatch } from 'react-hook-form';
import { KeyValue } from '#/components';
import { BotCreationModesEnum } from '#/constants/enums';
import { useText } from '#/data/ui/useText';
import { SvCard, SvView } from '#/kit';
import { FundFunctions, SearchingFunctions } from '#/models/currencyLookup';
import type { Pair } from '#/models/pair';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { BotInvestmentInput } from './BotInvestmentInput';
import { useSpotGridCreateContext } from './BotSpotGridCreateProvider';
import type { BotCreateForm } from './botCreateForm';
import {
  BOT_CREATE_ERRORS,
  investmentRequiredValidation,
  investmentValidation,
  lowFundValidation,
} from './botCreateRules';
import { SelectInvestmentType } from './SelectInvestmentType';
import { BotCreateTitle } from './sections';

/**
 * Accepts undefined so that the hook can be called unconditionally, before the market and its
 * currencies are loaded.
 */
const useCurrency = (currencyId?: number) =>
  useMemo(
    () => (currencyId === undefined ? undefined : SearchingFunctions.findCurrencyById(currencyId)),
    [currencyId],
  );

/**
 * Validated together, as both amounts feed the same total.
 */
const FIELDS = ['invest.quote', 'invest.base'] as const;

const InvestmentField = ({ type }: { type: 'quote' | 'base' }) => {
  const { control, formState, trigger, totalOf, minRequiredInvestment, baseFund, quoteFund } =
    useSpotGridCreateContext();
  const isQuote = type === 'quote';
  // Gives a lack of funds its own error type per currency, so the message can tell the two apart.
  const lowFund = isQuote
    ? BOT_CREATE_ERRORS.QUOTE_NOT_ENOUGH_FUND
    : BOT_CREATE_ERRORS.BASE_NOT_ENOUGH_FUND;
  return (
    <Controller
      control={control}
      name={`invest.${type}`}
      rules={{
        // The total is the sum of both amounts, so changing one may resolve the error of the other.
        deps: formState.isSubmitted ? [...FIELDS] : [],
        validate: {
          // The rules run in this order and the first failure wins, so a missing amount is
          // reported before a lack of funds, and that before a total below the minimum. The key
          // becomes the `type` of the error.
          [BOT_CREATE_ERRORS.REQUIRED]: (amount, { invest }: BotCreateForm) =>
            investmentRequiredValidation(amount, totalOf(invest)),
          // Compares the amount with the fund of its own currency; the total plays no part here.
          [lowFund]: (amount: string) => lowFundValidation(amount, isQuote ? quoteFund : baseFund),
          // Computes the total from the values being validated, because the `totalInvestment` in
          // the context belongs to the last render. The minimum is 0 until the figures for the bot
          // are loaded.
          [BOT_CREATE_ERRORS.INVESTMENT]: (_amount, { invest }: BotCreateForm) =>
            investmentValidation(totalOf(invest), minRequiredInvestment),
        },
      }}
      render={({ field: { value, onChange, onBlur }, fieldState }) => (
        <BotInvestmentInput
          type={type}
          fieldError={fieldState.error}
          value={value}
          onChange={(amount: string) => {
            // The amount has to be stored first, since `trigger` validates what the form holds at
            // that moment.
            onChange(amount);
            // Validation runs on blur, but the slider and the balance button work without focus.
            if (fieldState.error) void trigger(FIELDS);
          }}
          onBlur={onBlur}
        />
      )}
    />
  );
};

type BotCreateMinInvestmentProps = {
  pair: Pair | null;
  totalInvestment: number;
  /**
   * Already formatted text, unlike the total, which is formatted here.
   */
  minInvestment: string;
};

const BotCreateMinInvestment = ({
  pair,
  totalInvestment,
  minInvestment,
}: BotCreateMinInvestmentProps) => {
  const text = useText({ namespace: 'bot' });
  // Without a market, the total is shown with 0 decimals and no currency name.
  const precision = pair ? FundFunctions.moneyPrecision(pair.quoteCurrency) : 0;
  return (
    <SvView style={GlobalStyles.gp2}>
      <KeyValue
        label={text('create.form.totalInvestment')}
        value={`${addComma(totalInvestment, { precision })} ${pair?.quoteCurrencyName() ?? ''}`}
      />
      <SvCard bgColor="background" topRounded bottomRounded>
        <KeyValue
          label={`${text('create.form.minRequiredInvestment')}:`}
          value={minInvestment}
          valueProps={{ ltr: true }}
        />
      </SvCard>
    </SvView>
  );
};

/** The investment in the bot, in one or both currencies of the market. */
export const BotCreateInvestmentView = ({
  creationMode = BotCreationModesEnum.automatic,
}: {
  /**
   * Affects only the step number: 2 in automatic mode, otherwise 3, because the manual view puts
   * the price range and the grid number first.
   */
  creationMode?: BotCreationModesEnum;
}) => {
  const text = useText({ namespace: 'bot' });
  const { control, pair, totalInvestment, minRequiredInvestmentStr } = useSpotGridCreateContext();
  // Watched, so that the base field appears and disappears with the switch. Its amount stays in
  // the form while the field is hidden, as react-hook-form keeps the values of unmounted fields by
  // default.
  const useBase = useWatch({ control, name: 'invest.useBase' });
  const quoteCurrency = useCurrency(pair?.quoteCurrency.currencyId);
  const baseCurrency = useCurrency(pair?.baseCurrency.currencyId);
  return (
    <SvView style={GlobalStyles.gp4}>
      <BotCreateTitle
        index={creationMode === BotCreationModesEnum.automatic ? 2 : 3}
        action={
          <Controller
            control={control}
            name="invest.useBase"
            render={({ field }) => (
              <SelectInvestmentType
                value={field.value}
                quoteCurrency={quoteCurrency}
                baseCurrency={baseCurrency}
                onChange={field.onChange}
              />
            )}
          />
        }
      >
        {text('create.form.investment')}
      </BotCreateTitle>
      <InvestmentField type="quote" />
      {useBase ? <InvestmentField type="base" /> : null}
      <BotCreateMinInvestment
        pair={pair}
        totalInvestment={totalInvestment}
        minInvestment={minRequiredInvestmentStr}
      />
    </SvView>
  );
};
