/*
 * Renders the manual tab, where the user enters a price range, optional hunting prices, a grid
 * number and the investment. The fields write to the form shared through the create context, and
 * their rules use live figures from it, such as the allowed grid range. Instead of typing, the
 * user can let the server's proposal fill the form and then edit the result. The market's activity
 * state goes to the wrapper around the sections, together with a way to retry.
 */
import { Controller, useWatch } from 'react-hook-form';
import { BotCreationModesEnum } from '#/constants/enums';
import { DEFAULT_BOT_MAX_PERCENT } from '#/constants/identifiers';
import { usePairLastTradePrice } from '#/data/markets/pairs';
import { useText } from '#/data/ui/useText';
import { useIsNarrow } from '#/data/ui/window';
import { SvButton2, SvCollapse, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { BotCreateInvestmentView } from './BotCreateInvestmentView';
import { BotNumberField } from './BotNumberField';
import { useSpotGridCreateContext } from './BotSpotGridCreateProvider';
import {
  BOT_CREATE_ERRORS,
  gridNumberValidation,
  huntingPriceValidation,
  lowerPriceValidation,
  MAX_HUNTING_PRICE,
  MIN_HUNTING_PRICE,
  requiredValidation,
  upperPriceValidation,
} from './botCreateRules';
import {
  BotCreateFormWrapper,
  BotCreateTitle,
  HuntingPriceActivator,
  PerGridProfit,
} from './sections';

/**
 * Used as validator names below. React-hook-form reports the name of the failed validator as the
 * `type` of the error.
 */
const { REQUIRED, LOWER_PRICE, UPPER_PRICE, GRID_NUMBER, HUNTING_PRICE } = BOT_CREATE_ERRORS;

/** On narrow screens, each price has its own line. */
const TWO_LINES = {
  line: { flexWrap: 'wrap', rowGap: 12 },
  word: { width: '14%' },
  field: { width: '84%' },
} as const;
/**
 * Has the same keys as `TWO_LINES`, so the markup can use either without conditions. Here the
 * words keep their natural width and the fields flex.
 */
const ONE_LINE = { line: undefined, word: undefined, field: GlobalStyles.flex } as const;

const BotCreateManualPriceInputs = () => {
  const text = useText({ namespace: 'bot' });
  // On a narrow screen, a word and its field take 14% + 84% = 98% of the width, so the next word
  // no longer fits and wraps to a new line.
  const place = useIsNarrow() ? TWO_LINES : ONE_LINE;
  // The auto-fill button replaces more than the two prices of this section: the proposal also
  // overwrites the grid number and the hunting limits.
  const { pair, parametersLoading, getAutoParameters } = useSpotGridCreateContext();
  // A price of 0 means that the last price is unknown.
  const lastPrice = usePairLastTradePrice(pair?.pairId) || undefined;
  const precision = pair?.quoteCurrency.precision ?? 0;
  const title = `${text('create.form.priceRange')} (${pair?.quoteCurrencyName() ?? ''})`;
  return (
    <SvView style={GlobalStyles.gp3}>
      <BotCreateTitle
        index={1}
        description={text('create.info.priceRange')}
        action={
          <SvButton2
            variant="text"
            size="sm"
            loading={parametersLoading}
            onPress={() => void getAutoParameters()}
          >
            {text('create.form.autoFill')}
          </SvButton2>
        }
      >
        {title}
      </BotCreateTitle>
      <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp1, place.line]}>
        <SvText style={[GlobalStyles.mt2, place.word]}>{text('create.form.from')}</SvText>
        <SvView style={place.field}>
          <BotNumberField
            name="price.low"
            label={text('create.form.lowerPrice')}
            precision={precision}
            rules={{
              [REQUIRED]: requiredValidation,
              // The rules are registered again at each render, so the next validation compares
              // with the newest last price.
              [LOWER_PRICE]: (price) => lowerPriceValidation(price, lastPrice),
            }}
          />
        </SvView>
        <SvText style={[GlobalStyles.mt2, place.word]}>{text('create.form.to')}</SvText>
        <SvView style={place.field}>
          <BotNumberField
            name="price.up"
            label={text('create.form.upperPrice')}
            precision={precision}
            rules={{
              [REQUIRED]: requiredValidation,
              // Takes the same last price as the lower limit, so both ends of the range are judged
              // against one figure.
              [UPPER_PRICE]: (price) => upperPriceValidation(price, lastPrice),
            }}
          />
        </SvView>
      </SvView>
    </SvView>
  );
};

/**
 * In display order, the upper limit first. `as const` keeps the names literal, so that they are
 * accepted as form paths and can be built into translation keys.
 */
const LIMITS = [
  { name: 'huntingPrice.up', label: 'manualUpperHuntingPrice' },
  { name: 'huntingPrice.low', label: 'manualLowerHuntingPrice' },
] as const;

const BotCreateManualHuntingPrice = () => {
  const text = useText({ namespace: 'bot' });
  const { control, getValues } = useSpotGridCreateContext();
  // Watched to open and close the limits. The validator reads the flag with `getValues` instead,
  // which gives its value at the moment of validation.
  const isActive = useWatch({ control, name: 'huntingPrice.active' });
  /** While price tracking is off, its limits are not sent, so errors in them are ignored. */
  const validate = (percent: string) =>
    getValues('huntingPrice.active') ? huntingPriceValidation(percent) : undefined;
  return (
    <SvView>
      <Controller
        control={control}
        name="huntingPrice.active"
        render={({ field }) => (
          <HuntingPriceActivator value={field.value} onChange={field.onChange} />
        )}
      />
      <SvCollapse open={isActive} style={[GlobalStyles.gp3, GlobalStyles.pt3]}>
        {LIMITS.map(({ name, label }) => (
          <BotNumberField
            key={name}
            name={name}
            showLabel
            label={text(`create.form.${label}`)}
            placeholder={`${MIN_HUNTING_PRICE} - ${MAX_HUNTING_PRICE}`}
            endText="%"
            precision={DEFAULT_BOT_MAX_PERCENT}
            rules={{ [HUNTING_PRICE]: validate }}
          />
        ))}
      </SvCollapse>
    </SvView>
  );
};

const BotCreateManualGridNumber = () => {
  const text = useText({ namespace: 'bot' });
  // The same two numbers go into the placeholder and the rule, so the hint agrees with the check.
  // In this tab they come from the grid info, which is requested with the entered prices.
  const { minGridNumber, maxGridNumber } = useSpotGridCreateContext();
  return (
    <SvView style={GlobalStyles.gp3}>
      <BotCreateTitle index={2} description={text('create.info.gridNumber')}>
        {text('create.form.gridNumber')}
      </BotCreateTitle>
      <BotNumberField
        name="gridNumber"
        aria-label={text('create.form.gridNumber')}
        placeholder={`${minGridNumber} - ${maxGridNumber}`}
        rules={{
          [REQUIRED]: requiredValidation,
          // Built at render, so a range that arrives later is used by the next validation.
          [GRID_NUMBER]: (count) => gridNumberValidation(count, minGridNumber, maxGridNumber),
        }}
      />
      <PerGridProfit />
    </SvView>
  );
};

/**
 * The sections number themselves 1 and 2, and passing the manual mode makes the investment step
 * number 3. A numbered section added here would require those numbers to change as well.
 */
export const BotCreateManualView = () => {
  const { marketActiveLoading, marketActiveData, onRetryMarketActive } = useSpotGridCreateContext();
  return (
    <BotCreateFormWrapper
      isLoading={marketActiveLoading}
      isActive={marketActiveData}
      onRetry={onRetryMarketActive}
    >
      <BotCreateManualPriceInputs />
      <BotCreateManualHuntingPrice />
      <BotCreateManualGridNumber />
      <BotCreateInvestmentView creationMode={BotCreationModesEnum.manual} />
    </BotCreateFormWrapper>
  );
};
