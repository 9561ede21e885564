/*
 * Picks one of four sets of rows for a position by its state and renders it. The sets are put
 * together from small shared rows, which take their values already formatted from the model and
 * add the symbol of the quote currency. Current price and profit are left to components of their
 * own.
 */
import type { ReactNode } from 'react';
import { KeyValue, ValueSymbolText } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import type { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import { GlobalStyles } from '#/theme/globalStyles';
import { PositionPairPrice } from '../PositionPairPrice';
import { PositionProfit } from '../PositionProfit';

/** The figures of a position. Which ones are shown depends on its state. */

type StateProps = { position: IsolatedMarginPosition };

const LABEL = { variant: 'caption-medium', color: 'textSecondary' } as const;

/**
 * These names are also the translation keys in the `isolatedMargin` namespace, so a new label
 * needs a text there.
 */
type RowLabel =
  | 'guarantee'
  | 'currentPrice'
  | 'openPrice'
  | 'liquidPrice'
  | 'approximateProfit'
  | 'openDate'
  | 'closeDate'
  | 'openPricePosition'
  | 'closePricePosition'
  | 'closeProfit';

const Row = ({ label, children }: { label: RowLabel; children: ReactNode }) => {
  const text = useText({ namespace: 'isolatedMargin' });
  return <KeyValue label={`${text(label)}:`} labelProps={LABEL} valueComponent={children} />;
};

const symbolOf = ({ quoteCurrency }: IsolatedMarginPosition) => quoteCurrency.symbol.toUpperCase();

const GuaranteeRow = ({ position }: StateProps) => (
  <Row label="guarantee">
    <ValueSymbolText value={position.guaranteeStr()} symbol={symbolOf(position)} />
  </Row>
);

/**
 * The label differs between a running and a closed position; the value comes from the same method.
 */
type OpenPriceRowProps = StateProps & { label?: 'openPrice' | 'openPricePosition' };

/**
 * Without an open price the symbol is dropped too, so that no currency stands beside a missing
 * figure. The liquidation price below follows the same rule.
 */
const OpenPriceRow = ({ position, label = 'openPrice' }: OpenPriceRowProps) => (
  <Row label={label}>
    <ValueSymbolText
      value={position.openPriceStr()}
      symbol={position.openPrice ? symbolOf(position) : undefined}
    />
  </Row>
);

const CurrentPriceRow = ({ position }: StateProps) => (
  <Row label="currentPrice">
    <PositionPairPrice pairId={position.pairId} quoteSymbol={symbolOf(position)} />
  </Row>
);

/**
 * The profit is called approximate until the position is closed.
 */
const ProfitRow = ({ position }: StateProps) => (
  <Row label={position.isClosed() ? 'closeProfit' : 'approximateProfit'}>
    <PositionProfit position={position} />
  </Row>
);

/**
 * No open price and no profit yet: the position is still being opened.
 */
const OpeningPosition = (props: StateProps) => (
  <>
    <GuaranteeRow {...props} />
    <CurrentPriceRow {...props} />
  </>
);

const OpenPosition = ({ position }: StateProps) => (
  <>
    <GuaranteeRow position={position} />
    <OpenPriceRow position={position} />
    <CurrentPriceRow position={position} />
    <Row label="liquidPrice">
      <ValueSymbolText
        value={position.liquidPriceStr()}
        symbol={position.liquidPrice ? symbolOf(position) : undefined}
      />
    </Row>
    <ProfitRow position={position} />
  </>
);

/**
 * The same rows as for an open position, but without the liquidation price.
 */
const ClosingPosition = (props: StateProps) => (
  <>
    <GuaranteeRow {...props} />
    <OpenPriceRow {...props} />
    <CurrentPriceRow {...props} />
    <ProfitRow {...props} />
  </>
);

/**
 * Dates and the close price replace the guarantee and the current price, which belong to a running
 * position.
 */
const ClosedPosition = ({ position }: StateProps) => (
  <>
    <Row label="openDate">
      <SvText ltr>{position.createdAtStr()}</SvText>
    </Row>
    <Row label="closeDate">
      <SvText ltr>{position.closedAtStr()}</SvText>
    </Row>
    <OpenPriceRow position={position} label="openPricePosition" />
    <Row label="closePricePosition">
      <ValueSymbolText value={position.closePriceStr()} symbol={symbolOf(position)} />
    </Row>
    <ProfitRow position={position} />
  </>
);

/**
 * The order matters if more than one check holds: opening wins over closing, and closing over
 * closed. A position that matches none of the three is treated as open, so a new state would show
 * up here as an open position until it gets its own branch.
 */
const stateView = (position: IsolatedMarginPosition) => {
  if (position.isOpening()) return OpeningPosition;
  if (position.isClosing()) return ClosingPosition;
  return position.isClosed() ? ClosedPosition : OpenPosition;
};

export const PositionInfo = ({ position }: StateProps) => {
  // The views are defined at module level, so React keeps the mounted rows while the state stays
  // the same and remounts them when it changes. A component created here during render would
  // remount every time.
  const State = stateView(position);
  return (
    <SvView style={GlobalStyles.gp2}>
      <State position={position} />
    </SvView>
  );
};
