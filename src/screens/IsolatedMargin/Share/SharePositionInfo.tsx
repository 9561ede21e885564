/*
 * Lays out the text of the shared picture: the profit in percent, a line of facts about the
 * position, and its two prices. A closed position shows the price it was closed at, any other the
 * current price of the pair through PositionPairPrice.
 */
import { Fragment } from 'react';
import { KeyValue } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvDivider, SvText, SvView } from '#/kit';
import type { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import { GlobalStyles } from '#/theme/globalStyles';
import { toPlainText } from '#/utils/mathLib';
import { leverageText } from '#/utils/numberUtils';
import { PositionPairPrice } from '../PositionPairPrice';

const LABEL = { color: 'textSecondary' } as const;
const PRICE = { variant: 'body2-bold', color: 'textPrimary' } as const;
/**
 * Meant to keep the label and the price together in the centred column, in place of a row over the
 * full width.
 */
const LINE = { width: 'auto' } as const;

/** The position's figures in the shared picture. */
export const SharePositionInfo = ({ position }: { position: IsolatedMarginPosition }) => {
  const text = useText({ namespace: 'isolatedMargin' });
  // Decides both the colour and the sign, and zero counts as a gain. The sign is written
  // separately and the percentage is made absolute, so that a minus can't appear twice: with a
  // `pnl` of -12 and a `pnlPercent` of -3.5, the parts are "-", 3.5 and "%".
  const isGain = (position.pnl ?? 0) >= 0;
  const isClosed = position.isClosed();
  // The texts serve as React keys too, so they must differ from one another. A divider precedes
  // each fact except the first, whose index 0 is falsy: four facts get three dividers.
  const facts = [
    text('isolatedMargin'),
    leverageText(position.leverage),
    text(position.orderSide === 'BUY' ? 'buy' : 'sell', { isCommon: true }),
    text(isClosed ? 'closedPosition' : 'openedPosition'),
  ];
  return (
    <SvView style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
      <SvText
        ltr
        variant="body2-bold"
        color={isGain ? 'success' : 'error'}
        style={{ fontSize: 45, lineHeight: 60 }}
      >
        {`${isGain ? '+' : '-'}${toPlainText(Math.abs(Number(position.pnlPercent)))}%`}
      </SvText>
      <SvView style={[GlobalStyles.flexRowCenter, GlobalStyles.gp2]}>
        {facts.map((fact, place) => (
          <Fragment key={fact}>
            {place ? <SvDivider orientation="vertical" size={8} color="border" /> : null}
            <SvText variant="caption-regular" color="textSecondary">
              {fact}
            </SvText>
          </Fragment>
        ))}
      </SvView>
      <KeyValue
        style={LINE}
        label={`${text('openPrice')}:`}
        labelProps={LABEL}
        value={position.openPriceStr()}
        valueProps={{ ltr: true, variant: 'body1-bold', color: 'textPrimary' }}
      />
      <KeyValue
        style={LINE}
        label={`${text(isClosed ? 'exitPrice' : 'currentPrice')}:`}
        labelProps={LABEL}
        value={position.closePriceStr()}
        valueProps={{ ltr: true, ...PRICE }}
        valueComponent={
          isClosed ? undefined : <PositionPairPrice pairId={position.pairId} valueProps={PRICE} />
        }
      />
    </SvView>
  );
};
