/*
 * Sums up the commission, total value and price of the order being filled in, above the button
 * that leads to the confirmation. The figures come ready-made from the form context and are
 * replaced by a placeholder when the price or fee behind them is unknown. Pressing the button does
 * not send the order: it validates the form and, if that succeeds, opens the confirmation sheet.
 * The price label is a shared hook, since the sheet needs the same wording.
 */
import { memo } from 'react';
import { useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';
import {
  type ActivateInputValue,
  AnimatedText,
  ApproximateIcon,
  KeyValue,
  LoginChecker,
  ValueSymbolText,
} from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { useIsolatedMarginFormContext } from './IsolatedMarginFormProvider';
import { activePrice } from './positionSums';

/**
 * Kept outside the components, so the same objects are passed on every render.
 */
const SMALL = { variant: 'caption-regular', color: 'textSecondary' } as const;
const SMALL_VALUE = { variant: 'caption-medium' } as const;

/** The label of the price, depending on the side and on whether the user has set a limit price. */
export const usePriceLabel = (limit?: ActivateInputValue) => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { orderSide } = useIsolatedMarginFormContext();
  if (activePrice(limit) !== undefined) return text('orderPrice');
  return text(orderSide === 'BUY' ? 'buyPrice' : 'sellPrice');
};

/** Flashes green or red when the price changes. */
const IsolatedMarginPriceAmount = memo(({ price, pairId }: { price: number; pairId: string }) => (
  <AnimatedText ltr variant="caption-medium" price={price} uniqueId={pairId}>
    {price ? addComma(price) : EMPTY_STRING}
  </AnimatedText>
));

const IsolatedMarginPriceField = () => {
  const text = useText({ namespace: 'isolatedMargin' });
  // An unknown price is handed on as 0, which the amount component turns into the placeholder. The
  // side is part of the id given to `AnimatedText`, so the long and short prices of one market are
  // told apart.
  const { control, pair, orderSide, price, isPriceKnown } = useIsolatedMarginFormContext();
  // Watches this one path, so the label switches as soon as the limit is turned on or off, and
  // edits to other fields do not trigger the watch.
  const label = usePriceLabel(useWatch({ control, name: 'optionals.constraintPrice' }));
  return (
    <KeyValue
      label={`${label}:`}
      labelProps={{ variant: 'caption-regular', color: 'textTitle', numberOfLines: 1 }}
      info={text('priceDesc')}
      infoType="modal"
      InfoTooltipProps={{ title: label }}
      valueComponent={
        <SvView ltr style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
          <ApproximateIcon variant="caption-regular" />
          <IsolatedMarginPriceAmount
            price={isPriceKnown ? price : 0}
            pairId={`${pair.pairId} ${orderSide}`}
          />
          <SvText {...SMALL}>{pair.quoteSymbol()}</SvText>
        </SvView>
      }
    />
  );
};

const IsolatedMarginOrderInfo = () => {
  const text = useText({ namespace: 'isolatedMargin' });
  // The commission is hidden unless both price and fee are known, whereas the total value is
  // displayed regardless.
  const { pair, quoteCurrency, orderSide, commission, totalOrderValue, isPriceKnown, isFeeKnown } =
    useIsolatedMarginFormContext();
  // A long pays its commission in the base currency and a short in the quote currency. The total
  // value is marked as approximate for a short only.
  const isLong = orderSide === 'BUY';
  return (
    <SvView style={GlobalStyles.gp2}>
      <KeyValue
        label={`${text('commission')}:`}
        labelProps={SMALL}
        valueComponent={
          <ValueSymbolText
            value={isPriceKnown && isFeeKnown ? addComma(commission) : EMPTY_STRING}
            symbol={isLong ? pair.baseSymbol() : pair.quoteSymbol()}
            valueProps={SMALL_VALUE}
            symbolProps={SMALL}
          />
        }
      />
      <KeyValue
        label={`${text('totalOrderValue')}:`}
        labelProps={SMALL}
        info={text('totalOrderValueDesc', { symbol: pair.quoteCurrencyName() })}
        infoType="modal"
        InfoTooltipProps={{ title: text('totalOrderValue') }}
        valueComponent={
          <ValueSymbolText
            withApproximateIcon={!isLong}
            value={addComma(totalOrderValue, { precision: quoteCurrency.precision })}
            symbol={pair.quoteSymbol()}
            valueProps={SMALL_VALUE}
            symbolProps={SMALL}
          />
        }
      />
      <IsolatedMarginPriceField />
    </SvView>
  );
};

export const IsolatedMarginSubmitCard = () => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { orderSide, handleSubmit, onOpenConfirm } = useIsolatedMarginFormContext();
  const isLong = orderSide === 'BUY';
  // The callback runs only when every field rule passes. Otherwise the errors are set on the
  // fields and the sheet stays closed.
  const submit = handleSubmit(() => {
    // Dismissed before the sheet opens, so that the keyboard does not cover it.
    Keyboard.dismiss();
    onOpenConfirm();
  });
  return (
    <SvCard variant="outlined" style={[GlobalStyles.p3, GlobalStyles.gp3]}>
      <IsolatedMarginOrderInfo />
      <LoginChecker showGuest>
        <SvButton2
          fullWidth
          isBuy={isLong}
          isSell={!isLong}
          testID="position-submit"
          onPress={() => void submit()}
        >
          {text(isLong ? 'longBuy' : 'shortSell')}
        </SvButton2>
      </LoginChecker>
    </SvCard>
  );
};
