/*
 * Draws a column title with an up and a down arrow stacked beside it, and highlights the arrow
 * that matches `sortSide`. It keeps no state: the caller works out the side and handles the press.
 * The highlight is a matter of color alone, so the direction is also added to the accessibility
 * label.
 */
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useLang } from '#/data/ui/useText';
import { SvIcon, SvText, SvTouchRipple, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export type SortSide = 'UP' | 'DOWN';

type SortButtonProps = {
  /**
   * Has to be a plain string, because it is also built into the accessibility label.
   */
  children: string;
  iconSize?: 'medium' | 'small';
  sortSide?: SortSide | null;
  onPress?: () => void;
};

/**
 * The order is the drawing order from top to bottom, and only the second arrow is pulled up.
 */
const ARROWS = [
  { side: 'UP', icon: 'arrow_drop_up' },
  { side: 'DOWN', icon: 'arrow_drop_down' },
] as const;

/** The arrows overlap by this share of their size, because the glyphs fill only a third of it. */
const OVERLAP = 0.62;

/** Tells screen readers what the arrows show. */
const SPOKEN = { UP: ['ascending', 'صعودی'], DOWN: ['descending', 'نزولی'] };

export const SortButton = ({ children, iconSize, sortSide = null, onPress }: SortButtonProps) => {
  const { colors } = useAppTheme();
  const { isEn } = useLang();
  // Any value but 'medium' gives 16. The second arrow then moves up by 16 * 0.62 = 9.92, so the
  // pair is about 22 high instead of 32 and fits the row's 40.
  const size = iconSize === 'medium' ? 20 : 16;
  return (
    <SvTouchRipple
      rippleColor="transparent"
      aria-label={sortSide ? `${children}, ${SPOKEN[sortSide][isEn ? 0 : 1]}` : children}
      onPress={onPress}
    >
      <SvView style={[GlobalStyles.flexRowStart, { height: 40 }]}>
        <SvText variant="caption-regular" color="textSecondary">
          {children}
        </SvText>
        <SvView>
          {ARROWS.map(({ side, icon }, place) => (
            <SvIcon
              key={side}
              name={icon}
              size={size}
              color={colors[side === sortSide ? 'iconMain2' : 'iconSecondary']}
              style={{ marginTop: place === 0 ? 0 : -size * OVERLAP }}
            />
          ))}
        </SvView>
      </SvView>
    </SvTouchRipple>
  );
};
