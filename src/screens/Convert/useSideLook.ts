import { useText } from '#/data/ui/useText';
import type { Side } from '#/services/core/types';
import { useConvertContext } from './ConvertProvider';

/** The label and the color of the submit buttons. In easy trade, both depend on the side. */
export const useSideLook = (conversionLabel: string, orderSide: Side) => {
  const text = useText();
  const { isEasyTrade } = useConvertContext();
  if (!isEasyTrade) return { label: conversionLabel, buttonProps: {} };
  const isBuy = orderSide === 'BUY';
  return { label: text(isBuy ? 'buy' : 'sell'), buttonProps: { isBuy, isSell: !isBuy } };
};
