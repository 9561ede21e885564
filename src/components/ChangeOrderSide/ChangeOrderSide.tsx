/*
 * Shows a buy and a sell button side by side and reports the pressed side. The component holds no
 * state: the parent's `value` decides which button is filled, so a press shows only after the
 * parent has passed the new value back.
 */
import { memo } from 'react';
import type { ViewStyle } from 'react-native';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard } from '#/kit';
import type { ButtonSize } from '#/kit/SvButton2';
import type { Side } from '#/services/core/types';

/**
 * Removes the rounding where the two buttons meet: the end of the first one and the start of the
 * second one. Start and end follow the layout direction, so this also holds in a right-to-left
 * layout.
 */
const SQUARE_CORNERS: Record<Side, ViewStyle> = {
  BUY: { borderTopEndRadius: 0, borderBottomEndRadius: 0 },
  SELL: { borderTopStartRadius: 0, borderBottomStartRadius: 0 },
};

type ChangeOrderSideProps = {
  /**
   * Compared exactly with "BUY" and "SELL"; with another value or none, both buttons stay
   * outlined.
   */
  value?: string;
  /** "leverage" labels the sides long and short. */
  mode?: 'normal' | 'leverage';
  size?: ButtonSize;
  /** Joins the two buttons into one control. */
  disableGap?: boolean;
  /**
   * Also called when the selected side is pressed again.
   */
  onChange: (side: Side) => void;
};

export const ChangeOrderSide = memo(
  ({ value, mode = 'normal', size = 'sm', disableGap = true, onChange }: ChangeOrderSideProps) => {
    const text = useText({ namespace: 'isolatedMargin' });
    const labels: Record<Side, string> =
      mode === 'leverage'
        ? { BUY: text('long'), SELL: text('short') }
        : { BUY: text('buy', { isCommon: true }), SELL: text('sell', { isCommon: true }) };

    const button = (side: Side) => {
      const selected = value === side;
      return (
        <SvButton2
          size={size}
          color="secondary"
          variant={selected ? 'contained' : 'outlined'}
          isBuy={selected && side === 'BUY'}
          isSell={selected && side === 'SELL'}
          aria-pressed={selected}
          noMinWidth
          style={[{ flex: 1 }, disableGap && SQUARE_CORNERS[side]]}
          onPress={() => onChange(side)}
        >
          {labels[side]}
        </SvButton2>
      );
    };

    return (
      <SvCard
        disablePadding
        style={{
          width: '100%',
          flexDirection: 'row',
          borderRadius: 4,
          gap: disableGap ? 0 : 4,
          // The buttons' touch areas are larger than the card.
          overflow: 'visible',
        }}
      >
        {button('BUY')}
        {button('SELL')}
      </SvCard>
    );
  },
);
