/*
 * Draws placeholder rows of two equal shimmers side by side, for an order book that is still
 * loading.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { SvShimmer, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

const OrderbookLoadingShimmer = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp2, style]}>
    <SvView flex={1}>
      <SvShimmer height={14} />
    </SvView>
    <SvView flex={1}>
      <SvShimmer height={14} />
    </SvView>
  </SvView>
);

export type OrderbookLoadingProps = {
  /** The number of rows. */
  length?: number;
  /**
   * Applied to each placeholder row, whereas `style` goes to the column around them.
   */
  rowProps?: { style?: StyleProp<ViewStyle> };
  style?: StyleProp<ViewStyle>;
};

/**
 * The rows are identical and hold no state, so the index is enough as a key.
 */
export const OrderbookLoading = ({ length = 10, rowProps, style }: OrderbookLoadingProps) => (
  <SvView style={[{ gap: 16 }, style]}>
    {Array.from({ length }, (_, index) => (
      <OrderbookLoadingShimmer key={index} {...rowProps} />
    ))}
  </SvView>
);
