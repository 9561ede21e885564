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

/** `null` makes the server delete the price of a setting that is switched off. */
const priceOrNull = (setting?: PositionOptionals['constraintPrice']) =>
  activePrice(setting) ?? null;

const OPPOSITE = { BUY: 'SELL', SELL: 'BUY' } as const;

/** The prices that the stop loss and the take profit are validated against. */
const pricesOf = (position: IsolatedMarginPosition) => ({
  // Before the position is open, its limit price is the best estimate of the opening price.
  price: position.openPrice || Number(position.userEntryPrice) || 0,
  // Without a liquidation price, the stop loss of a short has no upper limit.
  liquidPrice:
    position.liquidPrice || (position.orderSide === 'SELL' ? Number.POSITIVE_INFINITY : 0),
});

/** Determines whether the constraint price limits the opening or the closing order. */
const phaseOf = (position: IsolatedMarginPosition) => {
  if (position.isOpening()) return 'opening';
  return position.isClosing() ? 'closing' : 'open';
};

/** Edits the optional prices of an existing position. */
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
  // The phase may change while the sheet is open: a limit for the opening order must not be sent
  // for the closing one. An open position has no limit to edit, and the one that the sheet was
  // opened with may be the limit of a failed closing, which the app has removed since.
  const isConstraintMeant = phase === seededIn && phase !== 'open';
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
        withConstraintPrice={isConstraintMeant}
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
