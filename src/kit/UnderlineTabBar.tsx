import { useRef, useState } from 'react';
import { Animated, ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { isRightToLeft } from '#/platform/layoutDirection';
import type { TextVariant } from '#/theme/textVariants';
import type { ColorToken } from '#/theme/tokens';
import { SvPressable } from './SvPressable';
import { SvText } from './SvText';
import { useTabInSight } from './tabInSight';
import { type BarPosition, usePagerPosition } from './tabPosition';

export type TabRoute = { key: string; title: string };

/** Props that a pager passes to its tab bar. `position` is fractional while pages move. */
export type TabBarState = {
  navigationState: { index: number; routes: TabRoute[] };
  position: BarPosition;
  jumpTo: (key: string) => void;
};

type UnderlineTabBarProps = TabBarState & {
  variant: TextVariant;
  /** Text variant of the selected tab; by default the same as `variant`. */
  activeVariant?: TextVariant;
  activeColor: ColorToken;
  indicatorColor: ColorToken;
  /** By default the indicator is as wide as its tab. */
  indicatorWidth?: number;
  tabHeight: number;
  /** Makes tabs as wide as their labels instead of sharing the width of the bar. */
  autoWidth?: boolean;
  labelPadding?: number;
  scrollEnabled?: boolean;
  /** Scrolls the selected tab into view; on by default. */
  autoScroll?: boolean;
  tabStyle?: StyleProp<ViewStyle>;
};

const INDICATOR_HEIGHT = 3;

/**
 * Distances of the tabs' centres from the start of the row; undefined until all tabs are measured.
 * Added up from widths, because browsers send no layout event for a tab that only moves.
 */
const middles = (routes: TabRoute[], widths: Record<string, number>) => {
  let end = 0;
  const found: number[] = [];
  for (const { key } of routes) {
    const width = widths[key];
    if (width === undefined) return undefined;
    found.push(end + width / 2);
    end += width;
  }
  return found;
};

export const UnderlineTabBar = ({
  navigationState: { index, routes },
  position: told,
  jumpTo,
  variant,
  activeVariant = variant,
  activeColor,
  indicatorColor,
  indicatorWidth,
  tabHeight,
  autoWidth,
  labelPadding = 16,
  scrollEnabled,
  autoScroll = true,
  tabStyle,
}: UnderlineTabBarProps) => {
  const { colors } = useAppTheme();
  const position = usePagerPosition(told, index);
  const bar = useRef<ScrollView>(null);
  const [widths, setWidths] = useState<Record<string, number>>({});
  const [rowWidth, setRowWidth] = useState(0);
  const [barWidth, setBarWidth] = useState(0);

  const shared = !autoWidth && !scrollEnabled;
  const centres = middles(routes, widths);
  const centre = centres?.[index];
  const width = indicatorWidth ?? widths[routes[index]?.key ?? ''] ?? 0;
  const towardsEnd = isRightToLeft() ? -1 : 1;
  const places = centres?.map((middle) => (middle - width / 2) * towardsEnd);

  useTabInSight(bar, {
    tab: routes[index]?.key,
    middle: autoScroll ? centre : undefined,
    content: rowWidth,
    view: barWidth,
  });

  return (
    <ScrollView
      ref={bar}
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => setBarWidth(nativeEvent.layout.width)}
      style={{ flexGrow: 1, flexShrink: 1, flexBasis: 0 }}
      contentContainerStyle={{ flexGrow: 1 }}
    >
      <View
        role="tablist"
        onLayout={({ nativeEvent }) => setRowWidth(nativeEvent.layout.width)}
        style={{ flexDirection: 'row', flexGrow: 1 }}
      >
        {routes.map(({ key, title }, place) => (
          <SvPressable
            key={key}
            role="tab"
            aria-selected={place === index}
            onPress={() => jumpTo(key)}
            onLayout={({ nativeEvent: { layout } }) =>
              setWidths((known) => ({ ...known, [key]: layout.width }))
            }
            style={[
              {
                height: tabHeight,
                alignItems: 'center',
                justifyContent: 'center',
                // Tabs that share the width of the bar need little padding.
                paddingHorizontal: shared ? Math.min(labelPadding, 4) : labelPadding,
              },
              shared && { flexGrow: 1, flexBasis: 0 },
              tabStyle,
            ]}
          >
            <SvText
              variant={place === index ? activeVariant : variant}
              color={place === index ? activeColor : 'textSecondary'}
              numberOfLines={1}
            >
              {title}
            </SvText>
          </SvPressable>
        ))}
        {places ? (
          <Animated.View
            pointerEvents="none"
            style={{
              position: 'absolute',
              bottom: 0,
              start: 0,
              width,
              height: INDICATOR_HEIGHT,
              borderRadius: 12,
              backgroundColor: colors[indicatorColor],
              transform: [
                {
                  translateX:
                    places.length > 1
                      ? position.interpolate({
                          inputRange: places.map((_, place) => place),
                          outputRange: places,
                          extrapolate: 'clamp',
                        })
                      : (places[0] ?? 0),
                },
              ],
            }}
          />
        ) : null}
      </View>
    </ScrollView>
  );
};
