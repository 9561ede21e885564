/*
 * Presents the order for a last look in a modal, and sends it when the user confirms. The summary
 * freezes what the user entered when it mounts, but recomputes the figures from the market on
 * every render, so inputs stay fixed while price, commission and liquidation price move.
 * Confirming validates the live form first and then submits the frozen copy. An error that arises
 * meanwhile is shown inside the modal, because the fields that normally show it are behind it.
 */
import { useState } from 'react';
import { useFormState } from 'react-hook-form';
import { KeyValue, PairAvatar, TitleLine, ValueSymbolText } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvHint, SvModal, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma, priceText } from '#/utils/numberUtils';
import type { PositionOptionals } from '../constants';
import { PositionSide } from '../PositionSide';
import { useIsolatedMarginFormContext } from './IsolatedMarginFormProvider';
import { usePriceLabel } from './IsolatedMarginSubmitCard';
import { activePrice } from './positionSums';

type RowProps = {
  label: string;
  value: string;
  symbol: string;
  /**
   * Adds the approximation sign, for figures that move with the market until the order is
   * executed.
   */
  isApproximate?: boolean;
  info?: string;
};

const Row = ({ label, value, symbol, isApproximate, info }: RowProps) => (
  <KeyValue
    label={`${label}:`}
    info={info}
    valueComponent={
      <ValueSymbolText value={value} symbol={symbol} withApproximateIcon={isApproximate} />
    }
  />
);

/**
 * Lists only the settings that are switched on, and renders nothing, not even the title, when
 * there are none.
 */
const OptionalRows = ({ takeProfit, stopLoss, constraintPrice }: PositionOptionals) => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { pair, orderSide } = useIsolatedMarginFormContext();
  const isLong = orderSide === 'BUY';
  // The price limit changes meaning with the side: it is the highest price a long will pay, or the
  // lowest a short will sell for.
  const settings = [
    { label: text('tp'), info: text('takeProfitInfo'), price: activePrice(takeProfit) },
    { label: text('sl'), info: text('stopLossInfo'), price: activePrice(stopLoss) },
    {
      label: text(isLong ? 'maxBuyPrice' : 'minSellPrice'),
      info: text(isLong ? 'maxPriceInfo' : 'minPriceInfo'),
      price: activePrice(constraintPrice),
    },
  ];
  // The filter tests for undefined, in line with `activePrice`, so that a price is not dropped for
  // being falsy.
  const rows = settings.filter(({ price }) => price !== undefined);
  if (!rows.length) return null;
  return (
    <>
      <TitleLine title={text('optionalSettings')} />
      {rows.map(({ price, ...row }) => (
        <Row
          key={row.label}
          {...row}
          value={priceText(price, pair.quoteCurrency.precision)}
          symbol={pair.quoteSymbol()}
        />
      ))}
      {activePrice(constraintPrice) === undefined ? null : (
        <SvHint textProps={{ variant: 'body2-regular' }}>{text('constraintHint')}</SvHint>
      )}
    </>
  );
};

/** The price or the balance may change while the sheet is open, which can invalidate a field. */
const LateError = () => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { control, minInvest, maxPositionSize, pair } = useIsolatedMarginFormContext();
  // Subscribes to the form state, so the hint appears as soon as validation records an error,
  // without the sheet being reopened.
  const { errors } = useFormState({ control });
  // One message at a time, the guarantee first. An error in the optional settings shows only once
  // the guarantee is valid.
  const error = errors.guarantee?.message ?? errors.optionals?.message;
  if (!error) return null;
  return (
    <SvHint variant="error" textProps={{ variant: 'body2-regular' }}>
      {text(error, {
        min: addComma(minInvest, { precision: 0 }),
        max: addComma(maxPositionSize, { precision: 0 }),
        symbol: pair.quoteCurrencyName(),
      })}
    </SvHint>
  );
};

/** Displays and submits a copy of the form values: the form is reset while the sheet closes. */
const OrderSummary = () => {
  const text = useText({ namespace: 'isolatedMargin' });
  const {
    pair,
    baseCurrency,
    quoteCurrency,
    orderSide,
    isPriceKnown,
    isFeeKnown,
    figuresOf,
    getValues,
    handleSubmit,
    onSubmit,
  } = useIsolatedMarginFormContext();
  // The initialiser runs once per mount, so later renders keep the first copy. The spread copies
  // the top level only: `optionals` is still the object that `getValues` returned, and must be
  // replaced rather than mutated.
  const [values] = useState(() => ({ ...getValues() }));
  // Called on each render with the frozen values, which is how the figures follow the market while
  // the guarantee and leverage stay put.
  const { leverage, price, commission, totalOrderValue, totalOrderAmount, liquidPrice } =
    figuresOf(values);
  const priceLabel = usePriceLabel(values.optionals.constraintPrice);
  // Besides the texts and button colour, the side decides the currency of the commission: base for
  // a long, quote for a short.
  const isLong = orderSide === 'BUY';
  const [baseSymbol, quoteSymbol] = [pair.baseSymbol(), pair.quoteSymbol()];
  // Wrap each figure that depends on the price in this, or it would show a number computed without
  // one. The guarantee and the total order value are displayed without it. The commission needs a
  // known fee as well.
  const known = (value: string) => (isPriceKnown ? value : EMPTY_STRING);

  // `closeOnConfirm` is off because confirming can still fail: `handleSubmit` applies the form
  // rules again, and a price that has passed the stop loss keeps `onSubmit` from running. The
  // sheet then has to stay for the error to be seen.
  return (
    <ConfirmModalLayout
      enableDynamicSizing
      closeOnConfirm={false}
      contentStyle={GlobalStyles.gp3}
      confirmText={text(isLong ? 'openLong' : 'openShort')}
      confirmButtonProps={{ isBuy: isLong, isSell: !isLong }}
      // The user must see the liquidation price before borrowing.
      confirmDisable={!isPriceKnown}
      onConfirm={handleSubmit(() => onSubmit(values))}
    >
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.mb1]}>
        <PairAvatar pair={pair} variant="tertiary" disableLeverage disableVolume />
        <PositionSide orderSide={orderSide} leverage={leverage} />
      </SvView>
      <Row isApproximate label={priceLabel} value={known(addComma(price))} symbol={quoteSymbol} />
      <Row
        label={text('guarantee')}
        info={text('guaranteeDesc')}
        value={addComma(values.guarantee)}
        symbol={quoteSymbol}
      />
      <Row
        isApproximate
        label={text('commission')}
        value={isFeeKnown ? known(addComma(commission)) : EMPTY_STRING}
        symbol={isLong ? baseSymbol : quoteSymbol}
      />
      <Row
        isApproximate
        label={text('totalOrderValue')}
        info={text('totalOrderValueDesc', { symbol: quoteSymbol })}
        value={addComma(totalOrderValue, { precision: quoteCurrency.precision })}
        symbol={quoteSymbol}
      />
      <Row
        isApproximate
        label={text('totalOrderAmount')}
        value={known(addComma(totalOrderAmount, { precision: baseCurrency.precision }))}
        symbol={baseSymbol}
      />
      <Row
        isApproximate
        label={text('liquidPrice')}
        value={known(addComma(liquidPrice))}
        symbol={quoteSymbol}
      />
      <OptionalRows {...values.optionals} />
      <LateError />
    </ConfirmModalLayout>
  );
};

/** The confirmation before a position is opened. Its figures follow the market price. */
export const IsolatedMarginOrderConfirmation = () => {
  const text = useText({ namespace: 'isolatedMargin' });
  // The open state lives in the form context, as the submit button that opens the sheet is in
  // another component. `OrderSummary` takes its copy on mount, so it has to mount anew for each
  // opening, or it would show the previous order.
  const { openConfirm, onCloseConfirm } = useIsolatedMarginFormContext();
  return (
    <SvModal
      enableDynamicSizing
      title={text('orderConfirm')}
      open={openConfirm}
      onClose={onCloseConfirm}
    >
      <OrderSummary />
    </SvModal>
  );
};
