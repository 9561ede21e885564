import { useAppTheme } from '#/data/useAppTheme';
import { SvIcon, SvText, SvTouchRipple, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export type SortSide = 'UP' | 'DOWN';

type SortButtonProps = {
  children: string;
  iconSize?: 'medium' | 'small';
  sortSide?: SortSide | null;
  onPress?: () => void;
};

const ARROWS = [
  { side: 'UP', icon: 'arrow_drop_up' },
  { side: 'DOWN', icon: 'arrow_drop_down' },
] as const;

/** The glyphs fill about a third of their box: the two arrows are moved together. */
const OVERLAP = 0.62;

const SORT_OF_SIDE = { UP: 'ascending', DOWN: 'descending' } as const;

export const SortButton = ({ children, iconSize, sortSide = null, onPress }: SortButtonProps) => {
  const { colors } = useAppTheme();
  const size = iconSize === 'medium' ? 20 : 16;
  return (
    <SvTouchRipple
      rippleColor="transparent"
      aria-label={sortSide ? `${children}, ${SORT_OF_SIDE[sortSide]}` : children}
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
