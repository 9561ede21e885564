/*
 * Draws the two SVG decorations of a shared position picture. The badge fixes its own size and
 * lays its children over the drawn shape, so the content never changes the outline. The glow
 * places itself absolutely, so its parent's bounds decide where it lands, and it lets touches
 * through. Gradients are referred to by id within their own Svg, so an id and its url(#...) must
 * be changed together.
 */
import type { PropsWithChildren } from 'react';
import { Circle, Defs, LinearGradient, Path, Stop, Svg } from 'react-native-svg';
import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Drawn in the units of the viewBox, 46 to 366 across and 42 to 302 down, so a change here needs
 * the same change there. The tip reaches y 301, and half of the 2-unit stroke ends at 302. The
 * width sets the scale, 304 / 320 = 0.95, so the shape is 247 high and the rest of the 262 stays
 * empty below it.
 */
const BADGE =
  'M77 43H335A31 31 0 0 1 366 74V216Q366 228 355 233L219 298Q206 304 193 298L57 233Q46 228 46 216V74A31 31 0 0 1 77 43Z';

/**
 * Using start and end instead of left and right keeps this valid in both writing directions.
 */
const FILL = { position: 'absolute', top: 0, start: 0, end: 0, bottom: 0 } as const;

/** A white badge that narrows to a tip at the bottom. */
export const SharePositionVectorBox = ({ children }: PropsWithChildren) => (
  <SvView style={{ width: 304, height: 262 }}>
    <Svg width={304} height={262} viewBox="46 42 320 260" preserveAspectRatio="xMinYMin meet">
      <Defs>
        <LinearGradient
          id="badge-fill"
          gradientUnits="userSpaceOnUse"
          x1={-53.944}
          y1={363.697}
          x2={301.756}
          y2={-14.59}
        >
          <Stop offset={0} stopColor="white" />
          <Stop offset={1} stopColor="#FEFEFE" />
        </LinearGradient>
        <LinearGradient
          id="badge-edge"
          gradientUnits="userSpaceOnUse"
          x1={206}
          y1={42.9686}
          x2={206}
          y2={305}
        >
          <Stop offset={0} stopColor="white" />
          <Stop offset={0.432692} stopColor="#8C8484" />
          <Stop offset={1} stopColor="white" />
        </LinearGradient>
      </Defs>
      <Path d={BADGE} fill="url(#badge-fill)" stroke="url(#badge-edge)" strokeWidth={2} />
    </Svg>
    <SvView style={[FILL, GlobalStyles.alignItemsCenter, GlobalStyles.pt6]}>{children}</SvView>
  </SvView>
);

/** A round glow, cut off by the corner of the picture: gold for a profit, red otherwise. */
export const Vector = ({ isPositive }: { isPositive: boolean }) => (
  <SvView style={{ position: 'absolute', bottom: -14, end: 14 }} pointerEvents="none">
    <Svg width={133} height={134} viewBox="0 0 133 134">
      <Defs>
        <LinearGradient
          id="glow"
          gradientUnits="userSpaceOnUse"
          x1={-4.80453}
          y1={0.968743}
          x2={125.183}
          y2={130.881}
        >
          <Stop offset={0} stopColor={isPositive ? '#FFC118' : '#DB3242'} stopOpacity={0.7} />
          <Stop offset={0.764423} stopColor="#737373" stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Circle cx={66.5} cy={67.4688} r={66.5} fill="url(#glow)" fillOpacity={0.5} />
    </Svg>
  </SvView>
);
