import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useText } from '#/data/ui/useText';
import { SvButton2 } from '#/kit';
import { getState } from '#/state/access';
import { PrefsSelectors } from '#/state/prefs';
import { OrderConfirmModal } from './OrderConfirmModal';
import { TRADE_ERRORS } from './orderSums';
import { useTradeContext } from './TradeContext';

export const OrderFormSubmitButton = () => {
  const text = useText();
  const { side, type, handleSubmit, setFocus, onOpenDeposit, onSubmitOrder, refetchMarketPrice } =
    useTradeContext();
  const [isConfirming, setIsConfirming] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a purchase that waits with its tab must not return as a sale
  useLayoutEffect(() => setIsConfirming(false), [side]);

  const submit = handleSubmit(
    async (values) => {
      Keyboard.dismiss();
      if (PrefsSelectors.orderConfirmationSelector(getState())[type]) setIsConfirming(true);
      else await onSubmitOrder(values);
    },
    ({ price, amount }) => {
      if (amount?.message === TRADE_ERRORS.LOW_FUND) onOpenDeposit();
      else if (price && type !== 'MARKET') setFocus('price');
      else if (amount) setFocus('amount');
      // Nobody can type the market's price: it is asked for again.
      else refetchMarketPrice();
    },
  );

  return (
    <>
      <SvButton2
        fullWidth
        color={side === 'BUY' ? 'success' : 'error'}
        isBuy={side === 'BUY'}
        isSell={side === 'SELL'}
        testID={`submit-${side}`}
        onPress={() => void submit()}
      >
        {side === 'BUY' ? text('buy') : text('sell')}
      </SvButton2>
      <OrderConfirmModal open={isConfirming} setOpen={setIsConfirming} />
    </>
  );
};
