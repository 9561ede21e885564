/*
 * Draws the SMS icon as a single SVG path, coloured from the theme unless a fill is given.
 */
import { Path, Svg, type SvgProps } from 'react-native-svg';
import { useAppTheme } from '#/data/ui/useAppTheme';

const BUBBLE = 'M80-80v-720a80 80 0 0 1 80-80h640a80 80 0 0 1 80 80v480a80 80 0 0 1-80 80H240Z';
/**
 * With the even-odd rule this inner outline cuts a hole in the bubble.
 */
const INSIDE = 'M160-273l47-47H800v-480H160Z';
/**
 * Two half arcs of radius 50 form a circle centred at (x, -560). Lying inside the hole, it is
 * filled again.
 */
const dot = (x: number) => `M${x}-510a50 50 0 1 0 0-100a50 50 0 1 0 0 100Z`;

/** A speech bubble with three dots. */
export const SMSIcon = (props: SvgProps) => {
  const { colors } = useAppTheme();
  return (
    <Svg aria-hidden width={20} height={20} viewBox="0 -960 960 960" {...props}>
      <Path
        fill={props.fill ?? colors.iconPrimary}
        fillRule="evenodd"
        d={BUBBLE + INSIDE + [320, 480, 640].map(dot).join('')}
      />
    </Svg>
  );
};
