/*
 * Derives the fee and the credited amount from the amount field whenever it changes, and keeps no
 * copy of either. Both figures go through the same row component, which formats them with the
 * currency's precision. The footer is told to show on the gateway tab only. A touch on the button
 * area pauses the recommended amounts as the finger goes down, before the press itself is handled.
 */
import { useWatch } from 'react-hook-form';
import { KeyValue, type KeyValueProps, pauseRecommendedAmounts } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { AnimatedFooterLayout } from '#/layouts';
import type { Currency } from '#/models/currency';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { useDepositRialContext } from './DepositRialProvider';
import { calculateRialDepositCommission, receivedAmount } from './gateway/gatewayFee';
import { SubmitButton } from './gateway/SubmitButton';

const SLIDE_MS = 500;

/**
 * `title` is passed on for the modal that explains the row, while `label` and `info` go to the row
 * itself.
 */
type InfoRowProps = Pick<KeyValueProps, 'label' | 'info'> & {
  title: string;
  amount: number;
  currency: Currency;
  variant: 'caption-regular' | 'body2-bold';
};

/**
 * The rest object holds both `label` and `info`. Without a precision, the amount is formatted with
 * no decimals.
 */
const InfoRow = ({ title, amount, currency, variant, ...label }: InfoRowProps) => (
  <KeyValue
    {...label}
    infoType="modal"
    InfoTooltipProps={{ title }}
    labelProps={{ variant }}
    value={`${currency.symbol.toUpperCase()} ${addComma(amount, { precision: currency.precision ?? 0 })}`}
    valueProps={{ variant, ltr: true }}
  />
);

/** The fee and the received amount of a gateway payment, with the button to pay. */
export const DepositFooter = () => {
  const text = useText({ namespace: 'deposit' });
  const { control, tab, currency, selectedNetwork } = useDepositRialContext();
  // An empty field becomes 0, for which both rows show 0. With '6000000' the fee is 1,200 and
  // 5,998,800 arrive, provided that the minimum isn't higher.
  const amount = Number(useWatch({ control, name: 'amount' }));
  return (
    <AnimatedFooterLayout show={tab === 'gateway'} duration={SLIDE_MS}>
      <SvView style={GlobalStyles.gp2}>
        <InfoRow
          label={text('commission.t')}
          title={text('commission.q')}
          info={text('commission.rial')}
          amount={calculateRialDepositCommission(amount)}
          currency={currency}
          variant="caption-regular"
        />
        <InfoRow
          label={text('final.t')}
          title={text('final.q')}
          info={text('final.a')}
          amount={receivedAmount(amount, selectedNetwork?.depositMin)}
          currency={currency}
          variant="body2-bold"
        />
      </SvView>
      <SvView style={GlobalStyles.pb4} onTouchStart={pauseRecommendedAmounts}>
        <SubmitButton />
      </SvView>
    </AnimatedFooterLayout>
  );
};
