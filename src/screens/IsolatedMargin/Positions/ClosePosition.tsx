/*
 * Lets the user close a position at the market or with a limit price. The button opens a sheet
 * whose form shows the current prices and the price to expect, and checks the limit on
 * confirmation. The requests then run in a fixed order: the attempt is recorded with
 * `beginClosing`, the limit is stored if needed, and only then is the position closed. Success
 * ends the attempt, while a failure that may leave a limit behind starts a cleanup.
 */
import { useState } from 'react';
import {
  type ActivateInputValue,
  DashLine,
  KeyValue,
  PairAvatar,
  ValueSymbolText,
} from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useOrderbookPrice } from '#/data/markets/orderbook';
import { beginClosing, cleanUpLimit, endClosing, mayHaveLimit } from '#/data/money/limitCleanup';
import { refetchMoney, useInvalidateIsolatedMarginPositions } from '#/data/requests/invalidate';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard, SvHint, SvModal, SvView } from '#/kit';
import { IsolatedMarginFunctions } from '#/models/isolatedMarginFunctions';
import type { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';
import { addComma } from '#/utils/numberUtils';
import { useOneAtATime } from '#/utils/secondTap';
import { NO_PRICE } from '../constants';
import { activePrice, limitedPrice } from '../Form/positionSums';
import { OptionalInput } from '../Optionals/OptionalInput';
import { PositionPairPrice } from '../PositionPairPrice';
import { PositionSide } from '../PositionSide';
import { useClosePosition, useSetOptionalParameters } from '../positionsData';

export const USER_CLOSE_PRICE_DEFAULT_VALUE = NO_PRICE;

const BOLD = { variant: 'body2-bold' } as const;

/**
 * Keyed by the side of the closing order, which is opposite to the position's: closing a long
 * shows the minimum sell price.
 */
const LIMIT_TEXTS = {
  SELL: {
    label: 'minSellPrice',
    placeholder: 'minSellPricePlaceholder',
    tooltip: 'minSellPriceTooltip',
  },
  BUY: {
    label: 'maxBuyPrice',
    placeholder: 'maxBuyPricePlaceholder',
    tooltip: 'maxBuyPriceTooltip',
  },
} as const;

type CloseFormProps = {
  position: IsolatedMarginPosition;
  limit: ActivateInputValue;
  setLimit: (limit: ActivateInputValue) => void;
  onClose: () => void;
};

/** Closes the position. If the user has set a limit price, it is sent to the server first. */
const useClose = ({ position, limit, onClose }: CloseFormProps) => {
  const { invalidateKey: refreshPositions } = useInvalidateIsolatedMarginPositions();
  // Has no success callback, since storing the limit is only half of the work; the message appears
  // after the closing request.
  const { onSendPostRequest: setPrice } = useSetOptionalParameters();
  const { onSendPostRequest: close } = useClosePosition(() => {
    AppUtils.showSnackbar({
      variant: 'success',
      nsKey: 'ISOLATED_MARGIN',
      messageKey: 'close.success',
    });
    onClose();
    refreshPositions();
    // Closing returns money to the spot wallet, so the balances are fetched again. The sheet does
    // not wait for them.
    void refetchMoney();
  });

  const attemptToClose = async () => {
    const id = position.botId;
    // Null if the position is still opening, even if a limit was entered earlier, and also if the
    // limit is switched off, empty or 0.
    const userClosePrice = (!position.isOpening() && activePrice(limit)) || null;
    const attempt = await beginClosing(position, userClosePrice);
    // Decided by the attempt and not by `userClosePrice`. If this is true while the price is null,
    // the request below sends null, which makes the server delete a stored limit.
    const withLimit = mayHaveLimit(attempt);
    let result = withLimit ? await setPrice({ id, userClosePrice }) : undefined;
    // Runs if no limit request was needed (undefined) or if it succeeded. After a failed one the
    // position stays open, because closing it now would ignore the user's limit.
    if (result?.success !== false) result = await close({ id });
    // `result` belongs to the last request that ran, so a failure of either one reaches the
    // cleanup. The cleanup is not awaited and does not hold up the overlay.
    if (result.success) endClosing(attempt);
    else if (withLimit) void cleanUpLimit(attempt, Boolean(result.mayBeDone));
  };
  return useOneAtATime(() => AppUtils.withOverlay(attemptToClose));
};

const CloseForm = (props: CloseFormProps) => {
  const { position, limit, setLimit } = props;
  const text = useText({ namespace: 'isolatedMargin' });
  const { colors } = useAppTheme();
  const [error, setError] = useState<string>();
  const close = useClose(props);

  const { pair } = position;
  const symbol = pair.quoteSymbol();
  const closingSide = position.orderSide === 'BUY' ? 'SELL' : 'BUY';
  const { price: bookPrice } = useOrderbookPrice(pair, closingSide);
  const limitPrice = activePrice(limit);
  // The book price, unless the limit is stricter. Selling at a book price of 100 with a limit of
  // 105 gives 105, but with a limit of 95 it gives 100. Without a book price the limit stands
  // alone, and without both the card shows a placeholder.
  const expectedPrice = bookPrice ? limitedPrice(closingSide, bookPrice, limitPrice) : limitPrice;
  const texts = LIMIT_TEXTS[closingSide];

  const confirm = () => {
    // Returns a translation key or nothing. Setting the error in both cases also clears the one
    // from an earlier attempt.
    const wrong = IsolatedMarginFunctions.validateConstraint(limit.active, limit.value);
    setError(wrong);
    if (!wrong) void close();
  };

  return (
    <SvView style={[GlobalStyles.px4, GlobalStyles.gp4]}>
      <SvView style={GlobalStyles.flexRowBetween}>
        <PairAvatar pair={pair} variant="tertiary" disableLeverage disableVolume />
        <PositionSide orderSide={position.orderSide} leverage={position.leverage} />
      </SvView>
      <KeyValue
        label={`${text('openPrice')}:`}
        valueComponent={
          <ValueSymbolText value={position.openPriceStr()} symbol={symbol} valueProps={BOLD} />
        }
      />
      <KeyValue
        label={`${text('lastPrice', { isCommon: true })}:`}
        valueComponent={
          <PositionPairPrice pairId={pair.pairId} quoteSymbol={symbol} valueProps={BOLD} />
        }
      />
      <DashLine dashColor={colors.border} />
      {position.isOpening() ? null : (
        <OptionalInput
          noBorder
          pair={pair}
          label={text(texts.label)}
          tooltip={text(texts.tooltip)}
          symbol={pair.quoteCurrency.textBasedOnLang()}
          CurrencyInputProps={{
            precision: pair.quoteCurrency.precision,
            placeholder: text(texts.placeholder),
            testID: 'close-price',
          }}
          error={Boolean(error)}
          helperText={error}
          value={limit}
          onChange={(changed) => {
            setLimit(changed);
            // The old error no longer describes the changed value; the next confirmation checks it
            // again.
            setError(undefined);
          }}
        />
      )}
      <SvCard variant="outlined" style={GlobalStyles.p3}>
        <KeyValue
          vertical
          label={`${text(limit.value === '' ? 'close.price' : 'orderPrice')}:`}
          valueComponent={
            <ValueSymbolText
              withApproximateIcon
              value={expectedPrice === undefined ? EMPTY_STRING : addComma(expectedPrice)}
              symbol={symbol}
              valueProps={{ variant: 'body1-bold' }}
            />
          }
        />
      </SvCard>
      <SvButton2 fullWidth testID="close-confirm" onPress={confirm}>
        {text('closePosition')}
      </SvButton2>
      <SvHint textProps={{ variant: 'body2-regular', useFa: true }}>{text('close.hint')}</SvHint>
    </SvView>
  );
};

type ClosePositionModalProps = {
  open: boolean;
  position: IsolatedMarginPosition;
  onClose: () => void;
};

export const ClosePositionModal = ({ open, position, onClose }: ClosePositionModalProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  // Held outside CloseForm, so the entered limit survives when the sheet's content is unmounted
  // and is still there on reopening.
  const [limit, setLimit] = useState<ActivateInputValue>(USER_CLOSE_PRICE_DEFAULT_VALUE);
  return (
    <SvModal enableDynamicSizing title={text('closePosition')} open={open} onClose={onClose}>
      <CloseForm position={position} limit={limit} setLimit={setLimit} onClose={onClose} />
    </SvModal>
  );
};

export const ClosePosition = ({ position }: { position: IsolatedMarginPosition }) => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { open, onOpen, onClose } = useOpenClose();
  return (
    <>
      <SvButton2 fullWidth variant="outlined" color="secondary" size="sm" onPress={onOpen}>
        {text('closePosition')}
      </SvButton2>
      <ClosePositionModal open={open} position={position} onClose={onClose} />
    </>
  );
};
