/*
 * Renders one checkbox per listed status and reports the whole new selection on each change. The
 * parent holds the selection, so a box changes only after the parent passes the new `value` back.
 */
import type { DimensionValue } from 'react-native';
import type { OrderFilterParams } from '#/constants/routes';
import { useText } from '#/data/ui/useText';
import { SvCheckbox, SvText, SvView } from '#/kit';
import type { OrderStatus } from '#/services/user/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { removeOrAddToArr } from '#/utils/arrayUtils';

type OrderStatusBoxesProps = {
  /** The statuses with a checkbox. Other statuses in `value` are kept. */
  statuses: readonly OrderStatus[];
  value?: OrderFilterParams['orderStatus'];
  onChange: (value: OrderStatus[]) => void;
  /**
   * The minimum width of a cell. A longer label can widen its cell, and cells that don't fit wrap
   * to the next line.
   */
  cellWidth: DimensionValue;
  columnGap?: number;
};

/**
 * Without a `value` no box is ticked, and the first change starts from an empty selection.
 */
export const OrderStatusBoxes = ({
  statuses,
  value = [],
  onChange,
  cellWidth,
  columnGap,
}: OrderStatusBoxesProps) => {
  const text = useText({ namespace: 'trade' });
  // Translation keys are in lower case: 'PARTIALLY_EXECUTED' becomes
  // `orderStatus.partially_executed`. The cast is needed because `toLowerCase` returns a plain
  // string, which would lose the check against the known keys.
  return (
    <SvView style={GlobalStyles.gp4}>
      <SvText variant="body1-medium">{text('status', { isCommon: true })}</SvText>
      <SvView style={[GlobalStyles.flexRow, { flexWrap: 'wrap', rowGap: 16, columnGap }]}>
        {statuses.map((status) => (
          <SvView key={status} style={{ minWidth: cellWidth }}>
            <SvCheckbox
              label={text(`orderStatus.${status.toLowerCase() as Lowercase<OrderStatus>}`)}
              value={value.includes(status)}
              onChange={() => onChange(removeOrAddToArr(value, status))}
            />
          </SvView>
        ))}
      </SvView>
    </SvView>
  );
};
