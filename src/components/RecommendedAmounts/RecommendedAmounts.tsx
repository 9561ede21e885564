import { useText } from '#/data/ui/useText';
import { SvButton2, SvView } from '#/kit';
import { useWindowSize } from '#/platform/windowSize';
import { BASE_SPACE, GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { createRepeatDetector, ORDER_SECOND_TAP } from '#/utils/secondTap';

/** In rial. */
const AMOUNTS = [5_000_000, 10_000_000, 50_000_000, 100_000_000];

type RecommendedAmountsProps = { onRecommendedSelect: (amount: number) => void };

const submitTaps = createRepeatDetector(ORDER_SECOND_TAP);

/**
 * For `onTouchStart` of the view around the submit button. In browsers, a tap on this button closes
 * the keyboard and the page grows: the second tap of a double tap would add an amount.
 */
export const pauseRecommendedAmounts = () => submitTaps.done('submit');

export const RecommendedAmounts = ({ onRecommendedSelect }: RecommendedAmountsProps) => {
  const text = useText();
  const { width } = useWindowSize();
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
            if (!submitTaps.isRepeated('submit')) onRecommendedSelect(amount);
          }}
        >
          {`${addComma(amount)} ${text('rial')}`}
        </SvButton2>
      ))}
    </SvView>
  );
};
