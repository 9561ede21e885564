/*
 * Draws five stars as a radio group and reports each choice to the parent. The choice is also kept
 * here to fill the stars, so the parent needs to pass nothing but the callback.
 */
import { useState } from 'react';
import { useText } from '#/data/ui/useText';
import { SvIcon, SvPressable, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Ascending here; the reversed row puts 5 first on the screen. The numbers also serve as the
 * spoken labels.
 */
const STARS = [1, 2, 3, 4, 5];
const STAR_SIZE = 40;

/** The stars are in reverse order: five stars are at the start of the row, above "good". */
export const StarRating = ({ onRatePress }: { onRatePress: (stars: number) => void }) => {
  const text = useText();
  // 0 means that nothing is chosen yet. With 3, the stars 1 to 3 are filled, but only star 3 is
  // marked as checked.
  const [chosen, setChosen] = useState(0);
  const choose = (stars: number) => {
    setChosen(stars);
    onRatePress(stars);
  };
  return (
    <SvView style={GlobalStyles.gp2}>
      <SvView
        role="radiogroup"
        style={[GlobalStyles.flexRowReverse, GlobalStyles.justifyContentBetween]}
      >
        {STARS.map((star) => (
          <SvPressable
            key={star}
            touchable
            role="radio"
            aria-checked={star === chosen}
            aria-label={String(star)}
            hitSlop={4}
            onPress={() => choose(star)}
          >
            <SvIcon
              name={star <= chosen ? 'star_Fill' : 'star'}
              size={STAR_SIZE}
              iconColor="main"
            />
          </SvPressable>
        ))}
      </SvView>
      <SvView style={GlobalStyles.flexRowBetween}>
        <SvText variant="caption-regular" color="textSecondary">
          {text('userFeedback.good')}
        </SvText>
        <SvText variant="caption-regular" color="textSecondary">
          {text('userFeedback.bad')}
        </SvText>
      </SvView>
    </SvView>
  );
};
