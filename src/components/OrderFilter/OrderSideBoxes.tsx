/*
 * Maps two checkboxes to a single value: 'BUY', 'SELL', 'ALL' for both, or null for neither.
 */
import type { OrderFilterParams } from '#/constants/routes';
import { useText } from '#/data/ui/useText';
import { SvCheckbox, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

type Sides = OrderFilterParams['orderSide'];

const SIDES = [
  { side: 'BUY', other: 'SELL', text: 'buy' },
  { side: 'SELL', other: 'BUY', text: 'sell' },
] as const;

type OrderSideBoxesProps = {
  value?: Sides;
  onChange: (value: Sides) => void;
  /** Keeps at least one box checked. */
  keepsOne?: boolean;
};

export const OrderSideBoxes = ({ value, onChange, keepsOne = false }: OrderSideBoxesProps) => {
  const text = useText();
  return (
    <SvView style={GlobalStyles.gp4}>
      <SvText variant="body1-medium">{text('side')}</SvText>
      <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp10]}>
        {SIDES.map(({ side, other, text: name }) => {
          // True if this is the only ticked box. With `keepsOne` it is then disabled, since
          // unticking it would leave none.
          const isOnly = value === side;
          const isTicked = isOnly || value === 'ALL';
          const withoutIt = isOnly ? null : other;
          // With 'ALL', unticking buy leaves 'SELL'. With 'SELL', ticking buy gives 'ALL'. With
          // null, ticking buy gives 'BUY', and unticking it again returns to null.
          return (
            <SvCheckbox
              key={side}
              label={text(name)}
              value={isTicked}
              disabled={keepsOne && isOnly}
              onChange={() => onChange(isTicked ? withoutIt : value === other ? 'ALL' : side)}
            />
          );
        })}
      </SvView>
    </SvView>
  );
};
