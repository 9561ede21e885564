import { useText } from '#/data/ui/useText';
import type { Side } from '#/services/core/types';
import { useConvertContext } from './ConvertProvider';

/** How the buttons that trade look: in easy trade they carry the side's name and colour. */
export const useSideLook = (conversionLabel: string, orderSide: Side) => {
  const text = useText();
  const { isEasyTrade } = useConvertContext();
  if (!isEasyTrade) return { label: conversionLabel, buttonProps: {} };
  const isBuy = orderSide === 'BUY';
  return { label: text(isBuy ? 'buy' : 'sell'), buttonProps: { isBuy, isSell: !isBuy } };
};
