/*
 * Changes the order side through a throttled `sideChosen` event, with a buy/sell control in easy
 * trade and an icon button otherwise. A change of side makes the form swap its currencies and
 * empty both amounts, whereas choosing the current side leaves it as it is.
 */
import { type Control, useWatch } from 'react-hook-form';
import { ChangeOrderSide } from '#/components';
import { useThrottle } from '#/data/ui/timing';
import { SvIconButton } from '#/kit';
import { afterInteractions } from '#/platform/scheduler';
import type { Side } from '#/services/core/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { useConvertContext } from './ConvertProvider';
import type { ConvertForm } from './convertForm';

const SHORTEST_GAP = 750;

type SwitchButtonProps = { isEasyTrade: boolean; control: Control<ConvertForm> };

/** Selects buy or sell in easy trade. Otherwise, swaps the two currencies. */
export const SwitchButton = ({ isEasyTrade, control }: SwitchButtonProps) => {
  const { change } = useConvertContext();
  const orderSide = useWatch({ control, name: 'orderSide' });

  // Without an argument, the side is the opposite of the watched one: BUY gives SELL.
  const choose = useThrottle(
    (side: Side = orderSide === 'BUY' ? 'SELL' : 'BUY') =>
      void afterInteractions(() => change({ type: 'sideChosen', orderSide: side })),
    SHORTEST_GAP,
  );

  if (isEasyTrade) {
    return <ChangeOrderSide value={orderSide} size="md" disableGap={false} onChange={choose} />;
  }
  // `onPress` calls `choose` with no argument, since the press event would otherwise be taken as
  // `side`.
  return (
    <SvIconButton
      icon="swap_vert"
      size={24}
      iconColor="secondary"
      hitSlop={10}
      style={[GlobalStyles.alignSelfCenter, GlobalStyles.mt1]}
      onPress={() => choose()}
    />
  );
};
