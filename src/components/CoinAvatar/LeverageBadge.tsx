/*
 * Shows a small box such as "5X" for a market that can be traded with leverage. Two independent
 * checks, cross margin and isolated margin, decide whether the market qualifies, and two possible
 * maxima supply the number. All hooks run before the early return, which keeps their order stable.
 */
import { memo } from 'react';
import { useIsMarginPair, useLeveragePairConfig, useMaxLeverage } from '#/data/markets/pairs';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvText, SvView } from '#/kit';
import { DictionarySelectors } from '#/models/dictionarySelectors';
import { useAppSelector } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';
import {
  LEVERAGE_BOX_HEIGHT,
  LEVERAGE_BOX_RADIUS,
  LEVERAGE_BOX_WIDTH,
  type LeverageBadgeSize,
} from './sizes';

type LeverageBadgeProps = { pairId: number; size?: LeverageBadgeSize };

/** The maximum leverage of a market; empty for markets without leverage. */
export const LeverageBadge = memo(({ pairId, size = 'sm' }: LeverageBadgeProps) => {
  const { colors } = useAppTheme();
  const isCrossMargin = useIsMarginPair(pairId);
  const isIsolatedMargin = useAppSelector((state) =>
    DictionarySelectors.isLeveragePair(state)(pairId),
  );
  const isolatedMaximum = useLeveragePairConfig(pairId).maxLeverage;
  const accountMaximum = useMaxLeverage();

  // The market's own maximum wins, and zero or a missing value falls back to the account's. With 5
  // and 3 the badge shows 5X, with 0 and 3 it shows 3X.
  const leverage = isolatedMaximum || accountMaximum;
  // A maximum alone is not enough, because the account's value does not depend on the market.
  if (!leverage || !(isCrossMargin || isIsolatedMargin)) return null;
  return (
    <SvView
      style={[
        GlobalStyles.flexRowCenter,
        {
          width: LEVERAGE_BOX_WIDTH[size],
          height: LEVERAGE_BOX_HEIGHT[size],
          borderRadius: LEVERAGE_BOX_RADIUS[size],
          backgroundColor: colors.background,
        },
      ]}
    >
      <SvText ltr variant="caption-regular" color="textMain" style={{ fontSize: 11 }}>
        {`${leverage}X`}
      </SvText>
    </SvView>
  );
});
