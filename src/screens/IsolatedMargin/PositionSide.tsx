/*
 * Shows whether a position is long or short next to a coloured pill with its leverage, where BUY
 * means long and green, and anything else short and red.
 */
import { memo } from 'react';
import { useText } from '#/data/ui/useText';
import { SvStatus, SvText, SvView } from '#/kit';
import type { OrderSide } from '#/services/isolatedMargin/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { leverageText } from '#/utils/numberUtils';

type PositionSideProps = {
  orderSide: OrderSide;
  leverage: number;
  /** Shows the leverage before the side. */
  reverse?: boolean;
  /**
   * Aligns the content to the end of the row. A reversed row starts at the opposite edge, so the
   * style is applied only if this differs from `reverse`: with both true, the content is already
   * at the end without it. Like `reverse`, it is not compared by the memo and should stay
   * constant.
   */
  justifyEnd?: boolean;
};

const PILL = { height: 20 };

export const PositionSide = memo(
  ({ orderSide, leverage, reverse, justifyEnd = true }: PositionSideProps) => {
    const text = useText({ namespace: 'isolatedMargin' });
    const isLong = orderSide === 'BUY';
    return (
      <SvView
        style={[
          reverse ? GlobalStyles.flexRowReverse : GlobalStyles.flexRow,
          GlobalStyles.alignItemsCenter,
          GlobalStyles.gp2,
          justifyEnd !== Boolean(reverse) && GlobalStyles.justifyContentEnd,
        ]}
      >
        <SvText variant="body2-regular" color="textSecondary" numberOfLines={1}>
          {text(isLong ? 'long' : 'short')}
        </SvText>
        <SvStatus
          variant={isLong ? 'success' : 'error'}
          size="sm"
          style={PILL}
          message={leverageText(leverage)}
          textProps={{ ltr: true }}
        />
      </SvView>
    );
  },
  (before, after) => before.orderSide === after.orderSide && before.leverage === after.leverage,
);
