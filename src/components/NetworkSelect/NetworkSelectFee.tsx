/*
 * Shows a label with an explanation on demand and the fee that `withdrawFeeStr` computes from the
 * typed amount. It keeps no state and follows the amount on each render.
 */
import { KeyValue } from '#/components/KeyValue/KeyValue';
import { useCurrency } from '#/data/markets/currencies';
import { useText } from '#/data/ui/useText';
import type { Currency } from '#/models/currency';
import type { Network } from '#/models/network';

type NetworkSelectFeeProps = { amount?: string; network: Network; currency?: Currency | null };

/** The network's fee for withdrawing the typed amount. */
export const NetworkSelectFee = ({ amount = '', network, currency }: NetworkSelectFeeProps) => {
  const text = useText({ namespace: 'withdraw' });
  // The precision belongs to the network's own currency. The `currency` prop supplies just the
  // symbol, and a missing precision counts as 0.
  const { precision } = useCurrency(network.currencyId);
  return (
    <KeyValue
      xAlign="flex-end"
      style={{ width: 'auto' }}
      label={text('commission.t')}
      labelProps={{ variant: 'subtitle2-regular' }}
      info={text('commission.a')}
      infoType="modal"
      InfoTooltipProps={{ title: text('commission.q') }}
      value={network.withdrawFeeStr(amount, precision ?? 0)}
      valueProps={{ ltr: true, variant: 'subtitle2-bold' }}
      postfix={currency?.symbol.toUpperCase()}
    />
  );
};
