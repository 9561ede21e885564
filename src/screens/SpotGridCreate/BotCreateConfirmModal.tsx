/*
 * Shows a summary of the bot about to be started and submits the form when the user confirms. The
 * context's `request` drives the sheet: it is open while `request` is not null, and `onClose` is
 * the way to dismiss it. Most of the summary is read from that request, while the total and the
 * profit range come ready from the context. Confirming validates the form again, then either calls
 * `onSubmit` or reports the first error in a snackbar.
 */
import { CoinAvatar, KeyValue, TrendingChanges } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvCard, SvDivider, SvModal, SvText, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { FundFunctions } from '#/models/currencyLookup';
import type { Pair } from '#/models/pair';
import type { Numeric, SpotGridStartRequest } from '#/services/bot/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';
import { addComma } from '#/utils/numberUtils';
import { useSpotGridCreateContext } from './BotSpotGridCreateProvider';
import { useFieldMessage } from './useFieldMessage';

/**
 * The order decides which error is reported when several fields are invalid: a wrong lower price
 * comes before a wrong investment. An error in a field missing from this list would not be found.
 */
const FIELDS = [
  'price.low',
  'price.up',
  'gridNumber',
  'huntingPrice.up',
  'huntingPrice.low',
  'invest.quote',
  'invest.base',
] as const;

/**
 * The flex style lets the two currencies share the width of the card evenly on both sides of the
 * divider.
 */
const HALF = [GlobalStyles.flex, GlobalStyles.flexRowCenter, GlobalStyles.gp2];

const Part = ({ symbol, amount }: { symbol: string; amount: string }) => (
  <SvView style={HALF}>
    <SvText>{symbol}</SvText>
    <SvText ltr variant="body2-medium" color="textTitle">
      {amount}
    </SvText>
  </SvView>
);

type SubmittedBotDataProps = {
  /** The request that is sent when the user confirms. */
  request: SpotGridStartRequest;
  /**
   * Supplies the names, symbols and precisions, because the request itself only carries numbers.
   */
  pair: Pair;
  /** Whether both currencies are invested. One of the amounts may still be 0. */
  withBase: boolean;
  /**
   * Expressed in the quote currency, also when part of the investment is in the base currency.
   */
  totalInvestment: number;
  /**
   * Ready for display, like the maximum below: the two strings are only joined, so "0.5%" and
   * "0.8%" become "0.5% - 0.8%".
   */
  minOrderProfit: string;
  maxOrderProfit: string;
};

const SubmittedBotData = ({
  request,
  pair,
  withBase,
  totalInvestment,
  minOrderProfit,
  maxOrderProfit,
}: SubmittedBotDataProps) => {
  const text = useText({ namespace: 'bot' });
  const { baseCurrency, quoteCurrency } = pair;
  // Prices use the quote currency's own precision, whereas the amounts below use the one from
  // FundFunctions.moneyPrecision. The two must not be swapped.
  const priceStr = (price?: Numeric) => addComma(price, { precision: quoteCurrency.precision });
  const inQuote = (amount?: Numeric) =>
    addComma(amount, { precision: FundFunctions.moneyPrecision(quoteCurrency) });
  // The base amount needs its own formatter, because its currency can have a different precision
  // from the quote currency.
  const inBase = (amount?: Numeric) =>
    addComma(amount, { precision: FundFunctions.moneyPrecision(baseCurrency) });
  const { lowerPrice, upperPrice, lowerHuntingPrice, upperHuntingPrice } = request;
  // The request holds both limits without a direction, so the lower one is negated for display: 3
  // becomes -3. A limit that is undefined becomes NaN here, but it is never shown, because the
  // rendering below tests the request itself and skips it.
  const limits = [
    { name: 'upperHuntingPrice', changes: Number(upperHuntingPrice) },
    { name: 'lowerHuntingPrice', changes: -Number(lowerHuntingPrice) },
  ] as const;
  // The card with the two amounts depends on `withBase` and not on the amounts, so an amount of 0
  // is still listed when both currencies are invested.
  return (
    <SvView style={GlobalStyles.gp3}>
      <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
        <CoinAvatar pair={pair} size="xl" disableName disableSymbol disableLeverage />
        <SvText variant="body1-medium" color="textTitle" style={GlobalStyles.flexShrink}>
          {pair.fullName()}
        </SvText>
      </SvView>
      <KeyValue
        label={text('create.confirmation.priceRange')}
        value={`${priceStr(lowerPrice)} ${text('create.form.to')} ${priceStr(upperPrice)} ${pair.quoteCurrencyName()}`}
      />
      <KeyValue
        label={text('create.confirmation.perGridProfit')}
        value={`${minOrderProfit} - ${maxOrderProfit}`}
        valueProps={{ ltr: true }}
      />
      <KeyValue label={text('create.confirmation.gridNumber')} value={request.gridNumber} />
      {limits.map(({ name, changes }) =>
        request[name] === undefined ? null : (
          <KeyValue
            key={name}
            label={text(`create.confirmation.${name}`)}
            valueComponent={<TrendingChanges highlight transparent changes={changes} />}
          />
        ),
      )}
      <SvCard bgColor="background" topRounded bottomRounded style={GlobalStyles.gp3}>
        <KeyValue
          label={text('create.confirmation.totalInvestment')}
          value={`${inQuote(totalInvestment)} ${pair.quoteCurrencyName()}`}
          valueProps={{ variant: 'body2-bold', color: 'textTitle' }}
        />
        {withBase ? (
          <SvCard topRounded bottomRounded style={GlobalStyles.flexRowCenter}>
            <Part symbol={pair.quoteSymbol()} amount={inQuote(request.quoteInvestment)} />
            <SvDivider orientation="vertical" size={32} />
            <Part symbol={pair.baseSymbol()} amount={inBase(request.baseInvestment)} />
          </SvCard>
        ) : null}
      </SvCard>
    </SvView>
  );
};

/**
 * Connects the sheet to the context. The summary is drawn only when both the pair and the request
 * exist, so SubmittedBotData can rely on having them.
 */
export const BotCreateConfirmModal = () => {
  const text = useText({ namespace: 'bot' });
  const {
    pair,
    request,
    totalInvestment,
    minPerGridProfit,
    maxPerGridProfit,
    isStarting,
    getFieldState,
    getValues,
    handleSubmit,
    onClose,
    onSubmit,
  } = useSpotGridCreateContext();
  const messageOf = useFieldMessage();
  /** Shows the error in a snackbar, because the sheet covers the invalid field. */
  const tellWhatIsWrong = () => {
    // Takes the first error in the order of FIELDS. If both 'price.up' and 'gridNumber' are
    // invalid, the message is about 'price.up'.
    const error = FIELDS.map((name) => getFieldState(name).error).find((one) => one);
    AppUtils.showSnackbar({ variant: 'error', message: messageOf(error) });
  };
  // `handleSubmit` calls `onSubmit` only if the validation passes, and `tellWhatIsWrong`
  // otherwise. `closeOnConfirm` is off so that confirming does not close the sheet by itself: it
  // stays open for the loading state of the button or after an error, until `request` becomes
  // null.
  return (
    <SvModal
      enableDynamicSizing
      open={request !== null}
      title={text('create.confirmation.title')}
      onClose={onClose}
    >
      <ConfirmModalLayout
        enableDynamicSizing
        closeOnConfirm={false}
        onCancel={onClose}
        onConfirm={handleSubmit(onSubmit, tellWhatIsWrong)}
        confirmButtonProps={{ loading: isStarting }}
      >
        {pair && request ? (
          <SubmittedBotData
            request={request}
            pair={pair}
            withBase={getValues('invest.useBase')}
            totalInvestment={totalInvestment}
            minOrderProfit={minPerGridProfit}
            maxOrderProfit={maxPerGridProfit}
          />
        ) : null}
      </ConfirmModalLayout>
    </SvModal>
  );
};
