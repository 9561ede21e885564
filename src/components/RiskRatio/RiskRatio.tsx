import { useFundBalances } from '#/data/money/funds';
import { MarginFunctions } from '#/data/money/marginFigures';
import { useText } from '#/data/ui/useText';
import { SvGauge, SvText, SvView } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import { useAppSelector } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { toPlainText } from '#/utils/mathLib';

type Band = { name: 'low' | 'normal' | 'high'; color: ColorToken };

const bandOf = (ratio: number): Band => {
  if (ratio >= 1.25) return { name: 'low', color: 'success' };
  return ratio >= 1.16 ? { name: 'normal', color: 'textMain' } : { name: 'high', color: 'error' };
};

type RiskRatioProps = { titleProps?: Partial<SvTextProps>; valueProps?: Partial<SvTextProps> };

/** The risk ratio of the cross-margin wallet, calculated from the cached balances. */
export const RiskRatio = ({ titleProps, valueProps }: RiskRatioProps) => {
  const text = useText({ namespace: 'margin' });
  const { data: balances, isPending, isError } = useFundBalances({ accountType: 'CROSS_MARGIN' });
  // Calculated in a selector, because market prices change the ratio as well.
  const ratio = useAppSelector(() => MarginFunctions.calcRiskRatio(balances));
  // Without loaded balances the ratio is unknown, and must not be shown as safe.
  if (balances.length === 0 && (isPending || isError)) return null;
  if (!ratio) return null;
  const { name, color } = bandOf(ratio);
  return (
    <SvView style={[GlobalStyles.flexRowCenter, GlobalStyles.gp1]}>
      <SvText variant="subtitle2-regular" {...titleProps}>
        {text(`trading.risk.${name}`)}
      </SvText>
      <SvGauge value={MarginFunctions.calculateRiskValue(ratio)} />
      <SvText variant="subtitle2-regular" color={color} {...valueProps}>
        {toPlainText(ratio)}
      </SvText>
    </SvView>
  );
};
