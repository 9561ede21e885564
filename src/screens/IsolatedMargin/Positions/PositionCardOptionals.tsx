/*
 * Shows the optional prices of a position that isn't closed: the limit for opening or closing
 * while that is under way, then take profit and stop loss. OptionalPrice renders a single price
 * and is exported for use elsewhere; the rows here add the label.
 */
import { KeyValue, TitleLine, ValueSymbolText } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import type { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import { GlobalStyles } from '#/theme/globalStyles';
import { OptionalInputsEdit } from '../Optionals/OptionalInputsEdit';

type OptionalPriceProps = {
  position: IsolatedMarginPosition;
  /**
   * Each name needs a matching method on the model, such as `takeProfitPriceStr` for
   * `takeProfitPrice`, since the formatted value is looked up by name.
   */
  name: 'userEntryPrice' | 'userClosePrice' | 'takeProfitPrice' | 'stopLossPrice';
};

/** One of the position's optional prices, or "inactive". Entry and close prices are bold. */
export const OptionalPrice = ({ position, name }: OptionalPriceProps) => {
  const text = useText();
  // Covers `null`, `undefined`, an empty string and zero in one test: "0.00" becomes 0 and counts
  // as inactive, "0.5" passes.
  if (!Number(position[name])) {
    return (
      <SvText variant="body2-regular" color="textDisabled">
        {text('inactive')}
      </SvText>
    );
  }
  const isLimit = name === 'userEntryPrice' || name === 'userClosePrice';
  return (
    <ValueSymbolText
      value={position[`${name}Str`]()}
      symbol={position.quoteCurrency.symbol.toUpperCase()}
      valueProps={{ variant: isLimit ? 'body2-bold' : 'body2-medium', color: 'textPrimary' }}
    />
  );
};

const LABEL = { variant: 'caption-medium', color: 'textSecondary' } as const;

const Row = ({ label, ...priceProps }: OptionalPriceProps & { label: string }) => (
  <KeyValue
    label={`${label}:`}
    labelProps={LABEL}
    valueComponent={<OptionalPrice {...priceProps} />}
  />
);

export const PositionCardOptionals = ({ position }: { position: IsolatedMarginPosition }) => {
  const text = useText({ namespace: 'isolatedMargin' });
  // The order that closes a position is the opposite of the one that opened it, so the labels
  // swap. A "BUY" position shows the maximum buy price while opening and the minimum sell price
  // while closing; a "SELL" position shows the minimum sell price first and the maximum buy price
  // when closing.
  const isLong = position.orderSide === 'BUY';
  const [mostPaid, leastTaken] = [text('maxBuyPrice'), text('minSellPrice')];
  return (
    <SvView style={GlobalStyles.gp2}>
      <TitleLine
        title={text('optionalSettings')}
        action={position.showEditButton() ? <OptionalInputsEdit position={position} /> : null}
      />
      {position.isOpening() ? (
        <Row label={isLong ? mostPaid : leastTaken} position={position} name="userEntryPrice" />
      ) : null}
      {position.isClosing() ? (
        <Row label={isLong ? leastTaken : mostPaid} position={position} name="userClosePrice" />
      ) : null}
      <Row label={text('takeProfit')} position={position} name="takeProfitPrice" />
      <Row label={text('stopLoss')} position={position} name="stopLossPrice" />
    </SvView>
  );
};
