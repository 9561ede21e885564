import { type RefObject, useRef, useState } from 'react';
import { DashLine, KeyValue, PairAvatar, ValueSymbolText } from '#/components';
import type { ActivateInputValue } from '#/components/ActivateInput/ActivateInput';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useOrderbookPrice } from '#/data/markets/orderbook';
import {
  useInvalidateFund,
  useInvalidateIsolatedMarginPositions,
} from '#/data/requests/invalidate';
import { useOneAtATime } from '#/data/requests/useOneAtATime';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard, SvHint, SvModal, SvView } from '#/kit';
import { IsolatedMarginFunctions } from '#/models/isolatedMarginFunctions';
import type { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';
import { addComma } from '#/utils/numberUtils';
import { NO_PRICE } from '../constants';
import { activePrice, limitedPrice } from '../Form/positionSums';
import { OptionalInput } from '../Optionals/OptionalInput';
import { PositionPairPrice } from '../PositionPairPrice';
import { PositionSide } from '../PositionSide';
import { useClosePosition, useSetOptionalParameters } from '../positionsData';

export const USER_CLOSE_PRICE_DEFAULT_VALUE = NO_PRICE;

const BOLD = { variant: 'body2-bold' } as const;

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
  /** An earlier try may have left a limit with the exchange that the list does not show yet. */
  mayHaveLimit: RefObject<boolean>;
  onClose: () => void;
};

/** Closes at market, or first tells the exchange at which price at the worst. */
const useClose = ({ position, limit, mayHaveLimit, onClose }: CloseFormProps) => {
  const { invalidateKey: refreshPositions } = useInvalidateIsolatedMarginPositions();
  const { invalidateKey: refreshFund } = useInvalidateFund();
  const { onSendPostRequest: setPrice } = useSetOptionalParameters();
  const { onSendPostRequest: close } = useClosePosition(() => {
    AppUtils.showSnackbar({
      variant: 'success',
      nsKey: 'ISOLATED_MARGIN',
      messageKey: 'close.success',
    });
    onClose();
    refreshPositions();
    refreshFund(position.quoteCurrency.currencyId);
  });

  return useOneAtATime(async () => {
    const { botId: id, userClosePrice: storedPrice } = position;
    const price = position.isOpening() ? undefined : activePrice(limit);
    if (price !== undefined || storedPrice || mayHaveLimit.current) {
      mayHaveLimit.current = true;
      const { success } = await setPrice({ id, userClosePrice: price ?? null });
      if (!success) return;
      mayHaveLimit.current = price !== undefined;
    }
    await close({ id });
  });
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
  const expectedPrice = limitedPrice(closingSide, bookPrice, activePrice(limit));
  const texts = LIMIT_TEXTS[closingSide];

  const confirm = () => {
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
          onChange={setLimit}
        />
      )}
      <SvCard variant="outlined" style={GlobalStyles.p3}>
        <KeyValue
          vertical
          label={`${text(limit.value === '' ? 'close.price' : 'orderPrice')}:`}
          valueComponent={
            <ValueSymbolText
              withApproximateIcon
              value={bookPrice ? addComma(expectedPrice) : EMPTY_STRING}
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
  const [limit, setLimit] = useState<ActivateInputValue>(USER_CLOSE_PRICE_DEFAULT_VALUE);
  const mayHaveLimit = useRef(false);
  return (
    <SvModal enableDynamicSizing title={text('closePosition')} open={open} onClose={onClose}>
      <CloseForm
        position={position}
        limit={limit}
        setLimit={setLimit}
        mayHaveLimit={mayHaveLimit}
        onClose={onClose}
      />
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
