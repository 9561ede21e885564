/*
 * Holds what the order cards share: their props, the pressable box around them, the date text and
 * the row for a label with its value.
 */
import type { ComponentProps, ReactNode } from 'react';
import { KeyValue } from '#/components/KeyValue/KeyValue';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvPressable, SvText } from '#/kit';
import type { Pair } from '#/models/pair';
import type { UserOrder } from '#/models/userOrder';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';

/**
 * The one set of props for all variants. A card may ignore those it has no use for, such as
 * `onCancel`.
 */
export type OrderCardVariantProps = {
  order: UserOrder;
  pair: Pair;
  bgColor?: ColorToken;
  onPress?: () => void;
  onCancel?: () => void;
  /** Disables the cancel button. */
  isCancelled?: boolean;
};

export const DATE_PATTERN = 'YYYY/MM/DD - HH:mm';

type OrderCardFrameProps = { bgColor: ColorToken; onPress?: () => void; children: ReactNode };

/**
 * Without `onPress` the box is disabled and serves as a plain container.
 */
export const OrderCardFrame = ({ bgColor, onPress, children }: OrderCardFrameProps) => {
  const { colors } = useAppTheme();
  return (
    <SvPressable
      touchable
      disabled={!onPress}
      onPress={onPress}
      style={[GlobalStyles.p3, GlobalStyles.radius4, { backgroundColor: colors[bgColor] }]}
    >
      {children}
    </SvPressable>
  );
};

export const OrderDate = ({ order }: { order: UserOrder }) => (
  <SvText ltr variant="caption-regular" color="textSecondary">
    {order.date(DATE_PATTERN)}
  </SvText>
);

/**
 * Applies only if the caller passes no `valueProps`. The spread doesn't merge the two objects, so
 * a caller that passes its own must repeat `ltr` if it needs it.
 */
const VALUE_PROPS = { variant: 'subtitle2-regular', ltr: true } as const;

/** A label and a value on an order card. */
export const OrderFigure = (props: ComponentProps<typeof KeyValue>) => (
  <KeyValue valueProps={VALUE_PROPS} {...props} />
);
