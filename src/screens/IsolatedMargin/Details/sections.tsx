/*
 * Holds the sections of the position details, each a titled group of label and value rows. They
 * take the same position model, which already formats most of the values, and decide only which
 * rows apply and which currency symbol belongs to each. Whether the position is closed selects
 * between live figures and final ones, and the order side decides which currency is held, which is
 * owed and how the user's price limits are labelled. AdjustMargin is embedded in the guarantee
 * row.
 */
import type { ReactNode } from 'react';
import { KeyValue, PairAvatar, TitleLine, ValueSymbolText } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import type { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import { GlobalStyles } from '#/theme/globalStyles';
import { PositionPairPrice } from '../PositionPairPrice';
import { PositionProfit } from '../PositionProfit';
import { PositionSide } from '../PositionSide';
import { OptionalPrice } from '../Positions/PositionCardOptionals';
import { AdjustMargin } from './AdjustMargin';

type SectionProps = { position: IsolatedMarginPosition };

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <SvView style={GlobalStyles.gp3}>
    <TitleLine title={title} />
    {children}
  </SvView>
);

type RowProps = { label: string; info?: string; infoTitle?: string; children: ReactNode };

/**
 * Adds the colon to the label, so callers pass the bare text. The tooltip gets a title only if
 * infoTitle is given.
 */
const Row = ({ label, info, infoTitle, children }: RowProps) => (
  <KeyValue
    label={`${label}:`}
    labelProps={{ color: 'textSecondary' }}
    info={info}
    InfoTooltipProps={infoTitle ? { title: infoTitle } : undefined}
    valueComponent={children}
  />
);

/**
 * A long position has borrowed the quote currency to hold the base currency, and a short one the
 * reverse. For a BTC/USDT pair, BUY gives held BTC and owed USDT, while SELL gives held USDT and
 * owed BTC. The sections take their symbols from here so that they agree on this.
 */
const symbolsOf = ({ baseCurrency, quoteCurrency, orderSide }: IsolatedMarginPosition) => {
  const [base, quote] = [baseCurrency.symbol.toUpperCase(), quoteCurrency.symbol.toUpperCase()];
  const isLong = orderSide === 'BUY';
  return { base, quote, held: isLong ? base : quote, owed: isLong ? quote : base };
};

/**
 * The closing rows exist only for a closed position, and the reason only if closedBy is set. A
 * reason without a translation is shown as its raw value through orElse, so a new one from the
 * server still appears.
 */
export const IsolatedMarginPositionIdBasicInfoView = ({ position }: SectionProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  return (
    <Section title={text('info.basicInfo')}>
      <Row label={text('market')}>
        <PairAvatar pair={position.pair} variant="tertiary" disableLeverage disableVolume />
      </Row>
      <Row label={text('positionType')}>
        <PositionSide
          reverse
          justifyEnd={false}
          orderSide={position.orderSide}
          leverage={position.leverage}
        />
      </Row>
      <Row label={text('openDate')}>
        <SvText ltr>{position.createdAtStr()}</SvText>
      </Row>
      {position.isClosed() ? (
        <>
          <Row label={text('closeDate')}>
            <SvText ltr>{position.closedAtStr()}</SvText>
          </Row>
          {position.closedBy ? (
            <Row label={text('closeType.title')}>
              <SvText>
                {text(`closeType.${position.closedBy}`, { orElse: position.closedBy })}
              </SvText>
            </Row>
          ) : null}
        </>
      ) : null}
    </Section>
  );
};

/**
 * The button for adding guarantee is offered only while the position is open and not liquidated.
 * The row itself is also used for closed positions, where it shows just the amount, which is in
 * the quote currency for both sides.
 */
const GuaranteeRow = ({ position }: SectionProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  return (
    <Row label={text('guarantee')} info={text('guaranteeDesc')} infoTitle={text('guarantee')}>
      <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp2]}>
        {position.isOpen() && !position.isLiquidated ? <AdjustMargin position={position} /> : null}
        <ValueSymbolText value={position.guaranteeStr()} symbol={symbolsOf(position).quote} />
      </SvView>
    </Row>
  );
};

const ProfitRow = ({ position }: SectionProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  return (
    <Row label={text('approximateProfit')}>
      <PositionProfit position={position} />
    </Row>
  );
};

export const IsolatedMarginPositionIdBalanceInfoView = ({ position }: SectionProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { base, quote, held, owed } = symbolsOf(position);
  // A closed position has no current fund, asset or debt to show. Instead it lists what was
  // transferred back, in one row per currency of the pair, and the profit moves to the top.
  if (position.isClosed()) {
    return (
      <Section title={text('info.balanceInfo')}>
        <ProfitRow position={position} />
        <GuaranteeRow position={position} />
        <Row label={text('transferredMargin', { symbol: position.quoteCurrency.nameText() })}>
          <ValueSymbolText value={position.quoteTransferredBackBalance()} symbol={quote} />
        </Row>
        <Row label={text('transferredMargin', { symbol: position.baseCurrency.nameText() })}>
          <ValueSymbolText value={position.baseTransferredBackBalance()} symbol={base} />
        </Row>
      </Section>
    );
  }
  // The asset and the debt are in different currencies, whose symbols swap with the side; the fund
  // is in the quote currency either way. The risk ratio is a plain figure without a symbol.
  return (
    <Section title={text('info.balanceInfo')}>
      <GuaranteeRow position={position} />
      <Row label={text('currentFund')}>
        <ValueSymbolText value={position.currentFundStr()} symbol={quote} />
      </Row>
      <Row label={text('asset')}>
        <ValueSymbolText value={position.currentAssetStr()} symbol={held} />
      </Row>
      <Row label={text('debt')}>
        <ValueSymbolText value={position.debtStr()} symbol={owed} />
      </Row>
      <Row label={text('riskRatio')}>
        <ValueSymbolText value={position.riskRatioStr()} />
      </Row>
      <ProfitRow position={position} />
    </Section>
  );
};

export const IsolatedMarginPositionIdPriceInfoView = ({ position }: SectionProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { quote } = symbolsOf(position);
  // Shared by both branches below, which differ only in the label. Without an open price the
  // symbol is left out, so that the placeholder text does not stand next to a currency.
  const openPrice = (
    <ValueSymbolText
      value={position.openPriceStr()}
      symbol={position.openPrice ? quote : undefined}
    />
  );
  // The closed position shows its closing price and the risk ratio at closing in place of the
  // market price and the liquidation price, which matter only while it can still change.
  if (position.isClosed()) {
    return (
      <Section title={text('info.priceInfo')}>
        <Row label={text('openPricePosition')}>{openPrice}</Row>
        <Row label={text('closePricePosition')}>
          <ValueSymbolText value={position.closePriceStr()} symbol={quote} />
        </Row>
        <Row label={text('closeRiskRatio')}>
          <ValueSymbolText value={position.riskRatioStr()} />
        </Row>
      </Section>
    );
  }
  // The current price has its own component, which takes the pair's id rather than a value from
  // the position. The liquidation price drops its symbol when it is missing, like the open price.
  return (
    <Section title={text('info.priceInfo')}>
      <Row label={text('openPrice')}>{openPrice}</Row>
      <Row label={text('currentPrice')}>
        <PositionPairPrice pairId={position.pairId} quoteSymbol={quote} />
      </Row>
      <Row label={text('liquidPrice')}>
        <ValueSymbolText
          value={position.liquidPriceStr()}
          symbol={position.liquidPrice ? quote : undefined}
        />
      </Row>
    </Section>
  );
};

export const IsolatedMarginPositionIdOrderInfoView = ({ position }: SectionProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  // The commission is shown in the owed currency, so it is in quote for a long position and in
  // base for a short one. The order's value and amount keep quote and base for both sides.
  const { base, quote, owed } = symbolsOf(position);
  return (
    <Section title={text('info.orderInfo')}>
      <Row label={text('totalOrderValue')}>
        <ValueSymbolText withApproximateIcon value={position.totalOrderValueStr()} symbol={quote} />
      </Row>
      <Row label={text('totalOrderAmount2')}>
        <ValueSymbolText value={position.totalOrderAmountStr()} symbol={base} />
      </Row>
      <Row label={text('holdCommission')}>
        <ValueSymbolText value={position.commissionStr()} symbol={owed} />
      </Row>
    </Section>
  );
};

export const IsolatedMarginPositionIdOptionalInfoView = ({ position }: SectionProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  // The two price limits are named after what they do, the most to pay or the least to accept,
  // because either can belong to the entry or to the exit.
  const mostPaid = { label: text('maxBuyPrice'), info: text('maxPriceInfo') };
  const leastTaken = { label: text('minSellPrice'), info: text('minPriceInfo') };
  // A long position buys to enter and sells to exit, so its entry row reads maxBuyPrice and its
  // exit row minSellPrice. A short one sells first, so the labels and their explanations swap,
  // while the fields userEntryPrice and userClosePrice stay in place.
  const [entry, exit] =
    position.orderSide === 'BUY' ? [mostPaid, leastTaken] : [leastTaken, mostPaid];
  // The exit limit has a row only when isInCloseState holds. The entry, take profit and stop loss
  // rows are shown in each state, and OptionalPrice receives the name of the field to display.
  return (
    <Section title={text('optionalSettings')}>
      <Row {...entry}>
        <OptionalPrice position={position} name="userEntryPrice" />
      </Row>
      {position.isInCloseState() ? (
        <Row {...exit}>
          <OptionalPrice position={position} name="userClosePrice" />
        </Row>
      ) : null}
      <Row label={text('tp')} info={text('takeProfitInfo')}>
        <OptionalPrice position={position} name="takeProfitPrice" />
      </Row>
      <Row label={text('sl')} info={text('stopLossInfo')}>
        <OptionalPrice position={position} name="stopLossPrice" />
      </Row>
    </Section>
  );
};
