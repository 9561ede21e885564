/*
 * Shows how much of the rial withdrawal limit is used, or nothing while the context has no limit.
 */
import { useText } from '#/data/ui/useText';
import { SvListItem, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { useWithdrawContext } from './WithdrawProvider';

export const WithdrawLimit = () => {
  const text = useText({ namespace: 'withdraw' });
  const { rialWithdrawLimit } = useWithdrawContext();
  // The provider gives null when there is no limit to show, so the heading is left out too.
  if (!rialWithdrawLimit) return null;
  const { used, maxLimit } = rialWithdrawLimit;
  // Both figures are formatted without decimals.
  const rials = (amount: number) => addComma(amount, { precision: 0 });
  return (
    <SvView style={GlobalStyles.gp1}>
      <SvText variant="body2-bold">{text('limit.t')}</SvText>
      <SvListItem
        variant="simple"
        title={text('limit.d', { used: rials(used), maxLimit: rials(maxLimit) })}
      />
    </SvView>
  );
};
