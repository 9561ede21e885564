/*
 * Validates the order form and then either sends the order or first asks for confirmation. If the
 * validation fails, it leads the user to what is missing: the deposit sheet, a field or a new
 * market price.
 */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: closes the confirmation when the side changes, also in a hidden tab
  useLayoutEffect(() => setIsConfirming(false), [side]);

  // Both callbacks run after validation: the first gets valid values, the second the errors by
  // field.
  const submit = handleSubmit(
    async (values) => {
      Keyboard.dismiss();
      // Reads the preference from the store at the moment of the press, so the button needs no
      // subscription to it.
      if (PrefsSelectors.orderConfirmationSelector(getState())[type]) setIsConfirming(true);
      else await onSubmitOrder(values);
    },
    ({ price, amount }) => {
      // The order matters. A low balance comes first because focusing the field wouldn't help. A
      // missing market price is refetched only if the amount has no error.
      if (amount?.message === TRADE_ERRORS.LOW_FUND) onOpenDeposit();
      else if (price && type !== 'MARKET') setFocus('price');
      else if (amount) setFocus('amount');
      // The user can't enter the price of a market order, so it is refetched.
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
