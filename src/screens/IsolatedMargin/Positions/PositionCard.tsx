/*
 * Shows one position as a card: its pair, side, status, main figures, optional prices and buttons.
 * The card wraps the plain record in the IsolatedMarginPosition model, and the parts below ask
 * that model which state the position is in. A new record or a new market price re-renders the
 * card, and with it the parts that depend on the price.
 */
import { memo } from 'react';
import { CoinAvatar, DetailArrowButton } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { usePairLastTradePrice } from '#/data/markets/pairs';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvCard, SvPressable, SvText, SvView } from '#/kit';
import { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import type { IsolatedMarginPosition as PositionRecord } from '#/services/isolatedMargin/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { PositionSide } from '../PositionSide';
import { SharePosition } from '../Share/SharePosition';
import { ClosePosition } from './ClosePosition';
import { PositionCardOptionals } from './PositionCardOptionals';
import { PositionInfo } from './PositionInfo';

type PositionProps = { position: IsolatedMarginPosition };

const PositionStatusText = ({ position }: PositionProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  // Closing takes precedence over the stored status: the text key is then
  // `statusText.CLOSE_PENDING`, whatever `status` says. Otherwise the key is built from the
  // status, and the raw status goes along as `orElse`.
  const isClosing = position.isClosing();
  return (
    <SvText
      variant="caption-medium"
      color={isClosing || position.isOpening() ? 'textMain' : 'textPrimary'}
    >
      {text(`statusText.${isClosing ? 'CLOSE_PENDING' : position.status}`, {
        orElse: position.status ?? EMPTY_STRING,
      })}
    </SvText>
  );
};

/**
 * A position in a close state has nothing left to close, so sharing is its one action. In the
 * other states the close button takes the remaining width beside the share button.
 */
const Actions = ({ position }: PositionProps) => {
  if (position.isInCloseState()) return <SharePosition position={position} />;
  return (
    <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp2]}>
      <SvView style={GlobalStyles.flex1}>
        <ClosePosition position={position} />
      </SvView>
      <SharePosition position={position} />
    </SvView>
  );
};

/** A summary of a position. Pressing it opens the page with all details. */
export const PositionCard = memo(({ position: record }: { position: PositionRecord }) => {
  // Hooks come first and work on the raw record, as the model is built after them.
  const { navigate } = useAppNavigation();
  // Re-renders when the market price changes, since the position's value depends on it.
  usePairLastTradePrice(record.pairId);
  // Built anew on each render, so its identity changes even when the record doesn't. A child
  // memoised on `position` would gain nothing from it.
  const position = new IsolatedMarginPosition(record);
  // The details page receives the record, not the model: navigation params should be plain data,
  // and a class instance would lose its methods when serialised.
  return (
    <SvPressable
      testID={`position-${position.botId}`}
      onPress={() => navigate('TRADE_ISOLATED_MARGIN_POSITION', { position: record })}
    >
      <SvCard variant="outlined" style={[GlobalStyles.p3, GlobalStyles.gp3]}>
        <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
          <CoinAvatar
            pair={position.pair}
            size="md"
            variant="tertiary"
            disableLeverage
            disableVolume
          />
          <PositionSide orderSide={position.orderSide} leverage={position.leverage} />
        </SvView>
        <SvView style={GlobalStyles.flexRowBetween}>
          <DetailArrowButton />
          <PositionStatusText position={position} />
        </SvView>
        <SvCard
          bgColor="backgroundDefault"
          style={[GlobalStyles.p3, GlobalStyles.gp3, GlobalStyles.radius2]}
        >
          <PositionInfo position={position} />
          {position.isClosed() ? null : <PositionCardOptionals position={position} />}
        </SvCard>
        <Actions position={position} />
      </SvCard>
    </SvPressable>
  );
});
