import { useState } from 'react';
import { useInvalidateIsolatedMarginPositions } from '#/data/requests/invalidate';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2 } from '#/kit';
import type { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import { AppUtils } from '#/utils/appUtils';
import { toPlainText } from '#/utils/mathLib';
import { useOneAtATime } from '#/utils/secondTap';
import type { PositionOptionals } from '../constants';
import { activePrice } from '../Form/positionSums';
import { useSetOptionalParameters } from '../positionsData';
import { IsolatedMarginOptionalInputsModal } from './OptionalInputsModal';

const seed = (price?: number | null) => ({
  active: Boolean(Number(price)),
  value: Number(price) ? toPlainText(Number(price)) : '',
});

/** What is off is cleared on the server. */
const priceOrNull = (setting?: PositionOptionals['constraintPrice']) =>
  activePrice(setting) ?? null;

const OPPOSITE = { BUY: 'SELL', SELL: 'BUY' } as const;

/** The prices that a stop loss and a take profit are compared with. */
const pricesOf = (position: IsolatedMarginPosition) => ({
  // Before there is an entry, the price it waits for is the nearest to one.
  price: position.openPrice || Number(position.userEntryPrice) || 0,
  // While there is none, a short may go as high as it likes.
  liquidPrice:
    position.liquidPrice || (position.orderSide === 'SELL' ? Number.POSITIVE_INFINITY : 0),
});

/** It says which order the constraint price limits. */
const phaseOf = (position: IsolatedMarginPosition) => {
  if (position.isOpening()) return 'opening';
  return position.isClosing() ? 'closing' : 'open';
};

/** Changes the optional prices of a position that exists. */
export const OptionalInputsEdit = ({ position }: { position: IsolatedMarginPosition }) => {
  const text = useText();
  const { open, onOpen, onClose } = useOpenClose();
  const { invalidateKey: refreshPositions } = useInvalidateIsolatedMarginPositions();
  const { onSendPostRequest } = useSetOptionalParameters(() => {
    onClose();
    AppUtils.showSnackbar({
      variant: 'success',
      nsKey: 'ISOLATED_MARGIN',
      messageKey: 'messages.optionalSetSuccessfully',
    });
    refreshPositions();
  });

  const phase = phaseOf(position);
  const [seededIn, setSeededIn] = useState(phase);
  // What was meant for the order that opens a position must not limit the one that closes it.
  const isConstraintMeant = phase === seededIn;
  const constraintName = phase === 'opening' ? 'userEntryPrice' : 'userClosePrice';
  const send = useOneAtATime((optionals: PositionOptionals) =>
    onSendPostRequest({
      id: position.botId,
      stopLoss: priceOrNull(optionals.stopLoss),
      takeProfit: priceOrNull(optionals.takeProfit),
      ...(isConstraintMeant && { [constraintName]: priceOrNull(optionals.constraintPrice) }),
    }),
  );

  return (
    <>
      <SvButton2
        variant="outlined"
        color="secondary"
        size="xsm"
        withPaddingX
        onPress={() => {
          setSeededIn(phase);
          onOpen();
        }}
      >
        {text('buttons.edit')}
      </SvButton2>
      <IsolatedMarginOptionalInputsModal
        {...pricesOf(position)}
        pair={position.pair}
        orderSide={position.orderSide}
        constraintOrderSide={
          phase === 'closing' ? OPPOSITE[position.orderSide] : position.orderSide
        }
        withConstraintPrice={isConstraintMeant && phase !== 'open'}
        value={{
          stopLoss: seed(position.stopLossPrice),
          takeProfit: seed(position.takeProfitPrice),
          constraintPrice: seed(position[constraintName]),
        }}
        open={open}
        onClose={onClose}
        onChange={(optionals) => void send(optionals)}
      />
    </>
  );
};
