/*
 * Shows the fee of a withdrawal, the amount that arrives and an optional hint. The received amount
 * comes ready for display, while the fee is formatted here: rial from the given number, other
 * currencies through the selected network. The component holds no state, so the caller has to pass
 * values that belong together.
 */
import { KeyValue } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvHint, SvText, SvView } from '#/kit';
import type { HintVariant } from '#/kit/SvHint';
import type { Currency } from '#/models/currency';
import type { Network } from '#/models/network';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma, toEnNumber } from '#/utils/numberUtils';
import type { WithdrawType } from './withdrawForm';

type WithdrawInfoItemsProps = {
  withdrawType: WithdrawType;
  currency: Currency | null;
  selectedNetwork: Network | null;
  /**
   * Read only for rial; for other types the network derives the fee text from the amount.
   */
  fee: number;
  /** As typed. */
  amount: string;
  /**
   * Displayed as it is, so it needs its final format already.
   */
  receiveAmount: string;
  /**
   * Hides only the fee row; the received amount stays.
   */
  disableFee?: boolean;
  hint?: { show: boolean; variant: HintVariant; message: string };
};

/** The fee of a withdrawal and the amount that arrives. */
export const WithdrawInfoItems = ({
  withdrawType,
  currency,
  selectedNetwork,
  fee,
  amount,
  receiveAmount,
  disableFee = false,
  hint,
}: WithdrawInfoItemsProps) => {
  const text = useText({ namespace: 'withdraw' });
  const isRial = withdrawType === 'rial';
  // Empty without a currency. The trim below then removes the leading space, so symbol '' and fee
  // '0' give '0' rather than ' 0'.
  const symbol = currency?.symbol.toUpperCase() ?? '';
  // The amount is as typed, so it goes through toEnNumber before the network calculates with it.
  // Without a selected network the fee reads '0', and without a currency the precision is 0.
  const feeStr = isRial
    ? addComma(fee, { precision: 0 })
    : (selectedNetwork?.withdrawFeeStr(toEnNumber(amount), currency?.precision ?? 0) ?? '0');
  return (
    <SvView style={[GlobalStyles.w100, GlobalStyles.gp2]}>
      {disableFee ? null : (
        <KeyValue
          label={text('commission.t')}
          labelProps={{ variant: 'caption-regular', color: 'textSecondary' }}
          info={text(isRial ? 'commission.rial' : 'commission.a')}
          infoType="modal"
          InfoTooltipProps={{ title: text('commission.q') }}
          value={`${symbol} ${feeStr}`.trim()}
          valueProps={{ ltr: true, variant: 'caption-regular', color: 'textSecondary' }}
        />
      )}
      <KeyValue
        label={text('received.t')}
        labelProps={{ variant: 'body1-bold', color: 'textSecondary' }}
        info={text(isRial ? 'received.a.rial' : 'received.a.other')}
        infoType="modal"
        InfoTooltipProps={{ title: text('received.q') }}
        valueComponent={
          <SvView ltr style={[GlobalStyles.flexRow, GlobalStyles.gp1]}>
            <SvText ltr variant="body1-bold">
              {receiveAmount}
            </SvText>
            {symbol ? (
              <SvText variant="body1-regular" color="textSecondary">
                {symbol}
              </SvText>
            ) : null}
          </SvView>
        }
      />
      {hint?.show ? (
        <SvHint variant={hint.variant} textProps={{ variant: 'body2-regular' }}>
          {hint.message}
        </SvHint>
      ) : null}
    </SvView>
  );
};
