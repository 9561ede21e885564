/*
 * Builds the trade form from the context: two amount inputs, the button that switches them and the
 * approximate price. For users who are logged in it ends with the title of the history, because
 * `ConvertView` uses this component as the header of the history list, so the orders follow
 * directly below.
 */
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { BaseInput, QuoteInput } from './AmountInputs';
import { ApproximatePrice } from './ApproximatePrice';
import { useConvertContext } from './ConvertProvider';
import { SwitchButton } from './SwitchButton';

export const ConvertTradeFormView = () => {
  const text = useText({ namespace: 'convert' });
  const isLoggedIn = useIsLoggedIn();
  const {
    control,
    convertType,
    isEasyTrade,
    fund,
    base,
    quote,
    baseMaxLimit,
    defaultConversionRate,
    defaultConversionRateLoading,
  } = useConvertContext();
  // Created once and placed in one of two positions: above both inputs in an easy trade, between
  // them otherwise. The two conditions below exclude each other, so there is exactly one button.
  const switchButton = <SwitchButton isEasyTrade={isEasyTrade} control={control} />;

  return (
    <SvView style={GlobalStyles.gp4}>
      {isEasyTrade && switchButton}
      <BaseInput
        control={control}
        availableFund={fund.base.data?.available}
        baseMaxLimit={baseMaxLimit}
        baseSymbol={base.symbol}
        convertType={convertType}
      />
      {!isEasyTrade && switchButton}
      <QuoteInput control={control} />
      <ApproximatePrice
        quoteCurrencyId={quote.currencyId}
        quoteSymbol={quote.symbol}
        baseSymbol={base.symbol}
        convertType={convertType}
        defaultConversionRate={defaultConversionRate}
        defaultConversionRateLoading={defaultConversionRateLoading}
      />
      {isLoggedIn ? (
        <SvText variant="body1-medium" textAlign="center" style={GlobalStyles.mt10}>
          {text(`${convertType}.history.title`)}
        </SvText>
      ) : null}
    </SvView>
  );
};
