/*
 * Shows a profit or loss as a percentage followed by the amount and its symbol. The sign of
 * `profit` alone decides the colour and the minus of the amount, while `profitPercent` goes to
 * `TrendingChanges` with two decimals.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { TrendingChanges } from '#/components/TrendingChanges/TrendingChanges';
import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { addComma, toFixed } from '#/utils/numberUtils';

type ProfitValueProps = {
  profit: number;
  profitPercent: number;
  /** Decimals of the amount. */
  precision?: number;
  symbol?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * Zero is neither gain nor loss and gets no colour of its own.
 */
const colorOf = (profit: number): ColorToken | undefined => {
  if (profit > 0) return 'success';
  return profit < 0 ? 'error' : undefined;
};

export const ProfitValue = memo(
  ({ profit, profitPercent, precision, symbol, style }: ProfitValueProps) => {
    const color = colorOf(profit);
    // The minus is a separate text before the amount, which is why the number is made absolute:
    // -25 is drawn as `-` and then 25. Without `Math.abs` the sign would appear twice.
    return (
      <SvView
        style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp2, style]}
      >
        <TrendingChanges highlight changes={toFixed(profitPercent, 2)} />
        <SvView ltr style={[GlobalStyles.alignItemsCenter, { columnGap: 2 }]}>
          {profit < 0 && (
            <SvText variant="body2-bold" color={color}>
              -
            </SvText>
          )}
          <SvText ltr variant="body2-bold" color={color}>
            {addComma(Math.abs(profit), { precision })}
          </SvText>
          <SvText variant="caption-regular" color={color}>
            {symbol}
          </SvText>
        </SvView>
      </SvView>
    );
  },
);
