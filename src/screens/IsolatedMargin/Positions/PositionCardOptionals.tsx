import { KeyValue, TitleLine, ValueSymbolText } from '#/components';
import { useText } from '#/data/device/useText';
import { SvText, SvView } from '#/kit';
import type { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import { GlobalStyles } from '#/theme/globalStyles';
import { OptionalInputsEdit } from '../Optionals/OptionalInputsEdit';

type OptionalPriceProps = {
  /** Unset when 0 or missing. */
  price?: number | null;
  priceStr: string;
  symbol: string;
  isBold?: boolean;
};

/** A price that can be switched off. */
export const OptionalPrice = ({ price, priceStr, symbol, isBold }: OptionalPriceProps) => {
  const text = useText();
  if (!Number(price)) {
    return (
      <SvText variant="body2-regular" color="textSecondary">
        {text('inactive')}
      </SvText>
    );
  }
  return (
    <ValueSymbolText
      value={priceStr}
      symbol={symbol}
      valueProps={{ variant: isBold ? 'body2-bold' : 'body2-medium', color: 'textPrimary' }}
    />
  );
};

const LABEL = { variant: 'caption-medium', color: 'textSecondary' } as const;

export const PositionCardOptionals = ({ position }: { position: IsolatedMarginPosition }) => {
  const text = useText({ namespace: 'isolatedMargin' });
  const symbol = position.quoteCurrency.symbol.toUpperCase();
  const isLong = position.orderSide === 'BUY';
  const [mostPaid, leastTaken] = [text('maxBuyPrice'), text('minSellPrice')];
  return (
    <SvView style={GlobalStyles.gp2}>
      <TitleLine
        title={text('optionalSettings')}
        action={position.showEditButton() ? <OptionalInputsEdit position={position} /> : null}
      />
      {position.isOpening() ? (
        <KeyValue
          label={`${isLong ? mostPaid : leastTaken}:`}
          labelProps={LABEL}
          valueComponent={
            <OptionalPrice
              isBold
              price={position.userEntryPrice}
              priceStr={position.userEntryPriceStr()}
              symbol={symbol}
            />
          }
        />
      ) : null}
      {position.isClosing() ? (
        <KeyValue
          label={`${isLong ? leastTaken : mostPaid}:`}
          labelProps={LABEL}
          valueComponent={
            <OptionalPrice
              isBold
              price={position.userClosePrice}
              priceStr={position.userClosePriceStr()}
              symbol={symbol}
            />
          }
        />
      ) : null}
      <KeyValue
        label={`${text('takeProfit')}:`}
        labelProps={LABEL}
        valueComponent={
          <OptionalPrice
            price={position.takeProfitPrice}
            priceStr={position.takeProfitPriceStr()}
            symbol={symbol}
          />
        }
      />
      <KeyValue
        label={`${text('stopLoss')}:`}
        labelProps={LABEL}
        valueComponent={
          <OptionalPrice
            price={position.stopLossPrice}
            priceStr={position.stopLossPriceStr()}
            symbol={symbol}
          />
        }
      />
    </SvView>
  );
};
