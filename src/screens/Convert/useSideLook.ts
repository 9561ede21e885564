import { useWatch } from 'react-hook-form';
import { useText } from '#/data/device/useText';
import { useConvertContext } from './ConvertProvider';

/** How the buttons that trade look: in easy trade they carry the side's name and colour. */
export const useSideLook = (conversionLabel: string) => {
  const text = useText();
  const { control, isEasyTrade } = useConvertContext();
  const orderSide = useWatch({ control, name: 'orderSide' });
  if (!isEasyTrade) return { label: conversionLabel, buttonProps: {} };
  const isBuy = orderSide === 'BUY';
  return { label: text(isBuy ? 'buy' : 'sell'), buttonProps: { isBuy, isSell: !isBuy } };
};
