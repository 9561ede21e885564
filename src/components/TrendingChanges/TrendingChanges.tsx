/*
 * Displays a percentage change as a small pill. The number is reduced to one of three directions,
 * which selects the colours and the arrow from a table, while the text is made from the absolute
 * value. `PairTrendingChanges` looks up the change of a pair and passes it to the same pill. Both
 * are memoized, so a style object created anew at each render makes them render again.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { EMPTY_STRING } from '#/constants/identifiers';
import { usePairChangePercent } from '#/data/markets/pairs';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvIcon, SvText, SvView } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import type { ColorToken } from '#/theme/tokens';
import { toPlainText } from '#/utils/mathLib';

type Direction = 'up' | 'down' | 'none';

/**
 * Zero is neither up nor down, and neither is `NaN`, because both comparisons are false for it.
 */
const directionOf = (changes: number): Direction => {
  if (changes > 0) return 'up';
  return changes < 0 ? 'down' : 'none';
};

/**
 * `color` is for text and arrow on a pale or transparent background; `pale` and `full` are the two
 * backgrounds.
 */
type Look = { color: ColorToken; pale: ColorToken; full: ColorToken; icon?: string };

/**
 * `none` has no icon, so an unchanged value gets no arrow even with `isWithIcon`.
 */
const LOOKS: Record<Direction, Look> = {
  up: { color: 'success', pale: 'success50', full: 'success', icon: 'arrow_drop_up' },
  down: { color: 'error', pale: 'error50', full: 'error', icon: 'arrow_drop_down' },
  none: { color: 'textSecondary', pale: 'gray200', full: 'gray700' },
};

type PillProps = {
  /** Coloured text on a pale background, instead of white text on a strong background. */
  highlight?: boolean;
  withParentheses?: boolean;
  /**
   * Drops the background and moves the content to the end of the row. Text and arrow are then
   * coloured as with `highlight`, since white could be unreadable.
   */
  transparent?: boolean;
  isWithIcon?: boolean;
  width?: number;
  /**
   * A `color` in here has no effect, because the pill sets its own after the spread.
   */
  textStyle?: Partial<SvTextProps>;
  style?: StyleProp<ViewStyle>;
  /**
   * Styles only the box around the text, whereas `style` is applied to the whole pill and can
   * override its width, height and background.
   */
  wrapperStyle?: StyleProp<ViewStyle>;
};

/** A percentage change. Its direction is shown by colour and arrow, without a sign. */
export const TrendingChanges = memo(
  ({
    changes,
    highlight,
    withParentheses,
    transparent,
    isWithIcon = true,
    width = 72,
    textStyle,
    style,
    wrapperStyle,
  }: PillProps & { changes?: number }) => {
    const { colors } = useAppTheme();
    const direction = directionOf(changes ?? 0);
    const look = LOOKS[direction];
    // -2.5 is formatted as 2.5 with a percent sign. An unknown change gets the placeholder without
    // a percent sign, and the neutral look, since it counts as 0 for the direction.
    const percent = changes === undefined ? EMPTY_STRING : `${toPlainText(Math.abs(changes))}%`;
    const background = highlight ? look.pale : look.full;
    // Screen readers get neither colour nor arrow, so the label puts the minus sign back: -2.5 is
    // read as "-2.5%".
    return (
      <SvView
        role="img"
        aria-label={direction === 'down' ? `-${percent}` : percent}
        style={[
          {
            width,
            height: 26,
            borderRadius: 4,
            flexDirection: 'row',
            alignItems: 'center',
            justifyContent: transparent ? 'flex-end' : 'center',
            backgroundColor: transparent ? 'transparent' : colors[background],
          },
          style,
        ]}
      >
        <SvView style={wrapperStyle}>
          <SvText
            ltr
            variant="subtitle2-regular"
            {...textStyle}
            color={highlight || transparent ? look.color : 'white'}
          >
            {withParentheses ? `(${percent})` : percent}
          </SvText>
        </SvView>
        {isWithIcon && look.icon ? (
          <SvView style={{ marginStart: -3, marginEnd: -6 }}>
            <SvIcon
              name={look.icon}
              size={22}
              color={highlight || transparent ? colors[look.color] : colors.white}
            />
          </SvView>
        ) : null}
      </SvView>
    );
  },
);

/** The change of a market's price within 24 hours. */
export const PairTrendingChanges = memo(({ pairId, ...pill }: PillProps & { pairId: number }) => (
  <TrendingChanges {...pill} changes={usePairChangePercent(pairId)} />
));
