/*
 * Shows the balance that can be withdrawn as a button that copies it into the amount field. While
 * the fund loads, a placeholder of the same height stands in, so the row doesn't jump.
 */
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvShimmer, SvText, SvTextButton } from '#/kit';
import type { UserFund } from '#/models/userFund';
import { fillInBalance } from '#/utils/fillInBalance';

type AvailableAmountProps = {
  /** Null while unknown. */
  fund: UserFund | null;
  fundLoading: boolean;
  symbol?: string;
  precision?: number;
  onSetAMount: (amount: string) => void;
};

/** The available balance. A press enters all of it as the amount. */
export const AvailableAmount = ({
  fund,
  fundLoading,
  symbol = '',
  precision,
  onSetAMount,
}: AvailableAmountProps) => {
  const text = useText({ namespace: 'withdraw' });
  if (fundLoading) return <SvShimmer width={100} height={20} />;
  // A symbol of "btc" and a balance text of 0.5 give "BTC 0.5". Without a fund the symbol is
  // dropped too, and the general empty text appears.
  const available = fund ? `${symbol.toUpperCase()} ${fund.availableStr()}` : EMPTY_STRING;
  return (
    <SvTextButton
      style={{ height: 20, flexShrink: 0, maxWidth: '64%' }}
      onPress={() => fillInBalance(fund?.available, precision, onSetAMount)}
    >
      <SvText fitView variant="subtitle2-regular" color="textMain">
        {`${text('maxAvailable')}: ${available}`}
      </SvText>
    </SvTextButton>
  );
};
