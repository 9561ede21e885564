import { useState } from 'react';
import { useFormState } from 'react-hook-form';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvView } from '#/kit';
import { useWindowSize } from '#/platform/windowSize';
import { BASE_SPACE, GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { ORDER_SECOND_TAP, useSettled } from '#/utils/secondTap';

/** In rial. */
const AMOUNTS = [5_000_000, 10_000_000, 50_000_000, 100_000_000];

type RecommendedAmountsProps = { onRecommendedSelect: (amount: number) => void };

/** Buttons that add an amount to the field of the surrounding form. */
export const RecommendedAmounts = ({ onRecommendedSelect }: RecommendedAmountsProps) => {
  const text = useText();
  const { width } = useWindowSize();
  // In browsers, a press on the submit button closes the keyboard and the page grows: the second tap
  // of a double tap would hit one of these buttons.
  const { submitCount } = useFormState();
  const [countAtOpening] = useState(submitCount);
  const isSettled = useSettled(submitCount, ORDER_SECOND_TAP);
  const isSecondTap = submitCount !== countAtOpening && !isSettled;
  return (
    <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2, { flexWrap: 'wrap' }]}>
      {AMOUNTS.map((amount) => (
        <SvButton2
          key={amount}
          size="sm"
          variant="outlined"
          color="secondary"
          textColor="textSecondary"
          icon="add"
          style={{ width: width / 2 - 5 * BASE_SPACE }}
          contentStyle={GlobalStyles.gp1}
          onPress={() => {
            if (!isSecondTap) onRecommendedSelect(amount);
          }}
        >
          {`${addComma(amount)} ${text('rial')}`}
        </SvButton2>
      ))}
    </SvView>
  );
};
