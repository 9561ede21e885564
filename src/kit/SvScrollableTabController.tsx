/*
 * Shows tabs in a horizontal scroll view between two arrow buttons. Scroll events update `offset`
 * once the strip comes to rest; from it and the measured widths follow which arrows are disabled
 * and where an arrow press scrolls to. The selected tab is the parent's state, changed through
 * `onChange`, while `useTabStrip` supplies the refs, widths and layout handlers.
 */
import { useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { isRightToLeft } from '#/platform/layoutDirection';
import { GlobalStyles } from '#/theme/globalStyles';
import { offsetFromStart, offsetToScroll } from './rowScroll';
import { SvIconButton } from './SvIconButton';
import { SvPressable } from './SvPressable';
import { SvText } from './SvText';
import { SvView } from './SvView';
import { TAB_STRIP, TAB_TOUCH, TabButton, type TabButtonProps } from './TabButton';
import { useTabStrip } from './tabInSight';

export type TabItem<Value = string | number> = { title: string; value: Value };

type ScrollableTabControllerProps<Value> = {
  items: TabItem<Value>[];
  selected?: Value;
  onChange?: (value: Value) => void;
  /**
   * 'text' draws the plain buttons of this module; any other value draws `TabButton`. `color` and
   * `tabStyle` reach `TabButton` only.
   */
  variant?: string;
  color?: string;
  withBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
};

const ARROW_STEP = 100;
/**
 * Pause in scroll events, in milliseconds, after which the strip counts as resting. A re-render
 * then happens once per scroll, not at each event.
 */
const REST_MS = 80;
const SCROLL_EVENT_MS = 16;

const ScrollableTabControllerButton = ({
  title,
  active,
  onPress,
  onLayout,
}: Pick<TabButtonProps, 'title' | 'active' | 'onPress' | 'onLayout'>) => (
  <SvPressable
    touchable
    role="tab"
    aria-selected={active}
    hitSlop={TAB_TOUCH.hitSlop}
    onPress={() => onPress?.()}
    onLayout={onLayout}
    style={[TAB_TOUCH.style, GlobalStyles.px4, GlobalStyles.py2]}
  >
    <SvText
      variant={active ? 'subtitle2-medium' : 'subtitle2-regular'}
      color={active ? 'textTitle' : 'textSecondary'}
      numberOfLines={1}
    >
      {title}
    </SvText>
  </SvPressable>
);

/** A tab strip that may be wider than the screen, with an arrow at each end to scroll it. */
export const SvScrollableTabController = <Value,>({
  items,
  selected,
  onChange,
  variant = 'text',
  color = 'primary',
  withBorder = true,
  style,
  tabStyle,
}: ScrollableTabControllerProps<Value>) => {
  const { colors } = useAppTheme();
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Distance scrolled from the start edge, whichever side that is. It lags behind during a scroll,
  // until the timer in `onScroll` fires.
  const [offset, setOffset] = useState(0);
  const { row, content, view, stripProps, measureTab } = useTabStrip(selected);

  const atStart = offset <= 0;
  // The 1-point tolerance absorbs rounding: with a content of 500 and a view of 300, the end
  // counts as reached from 199 on. A strip that fits its view is at its end too, so both arrows
  // are disabled at offset 0.
  const atEnd = content <= view || offset + view >= content - 1;
  const [startArrow, endArrow] = isRightToLeft()
    ? ['keyboard_arrow_right', 'keyboard_arrow_left']
    : ['keyboard_arrow_left', 'keyboard_arrow_right'];

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    clearTimeout(rest.current);
    rest.current = setTimeout(
      () => setOffset(Math.round(offsetFromStart(x, { content, view }))),
      REST_MS,
    );
  };

  const scrollBy = (step: number) => {
    // Keeps the target within the scrollable part: with a content of 500 and a view of 300, a step
    // of 100 from 150 stops at 200. The inner `Math.max` keeps the limit at 0 when the content is
    // narrower than the view.
    const target = Math.min(Math.max(0, offset + step), Math.max(0, content - view));
    // `scrollTo` needs the raw position, so this reverses the conversion made in `onScroll`.
    row.current?.scrollTo({ x: offsetToScroll(target, { content, view }), animated: true });
  };

  const arrow = (icon: string, step: number, disabled: boolean) => (
    <SvIconButton
      icon={icon}
      iconColor="secondary"
      variant="simple"
      size={20}
      disabled={disabled}
      // Not for keyboards and screen readers, which scroll a tab into view by focusing it.
      aria-hidden
      tabIndex={-1}
      onPress={() => scrollBy(step)}
    />
  );

  return (
    <SvView
      style={[
        GlobalStyles.flexRow,
        GlobalStyles.alignItemsCenter,
        withBorder && { borderBottomWidth: 1, borderBottomColor: colors.divider },
        style,
      ]}
    >
      {arrow(startArrow, -ARROW_STEP, atStart)}
      <ScrollView
        {...stripProps}
        horizontal
        role="tablist"
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={SCROLL_EVENT_MS}
        onScroll={onScroll}
        style={TAB_STRIP}
        contentContainerStyle={[
          GlobalStyles.flexGrow,
          GlobalStyles.flexRowStart,
          variant === 'button' && GlobalStyles.gp1,
        ]}
      >
        {items.map(({ title, value }) => {
          // Common to both kinds of button. The keys below come from `String(value)`, so the
          // values must differ as strings.
          const tab = {
            title,
            active: value === selected,
            onPress: () => onChange?.(value),
            onLayout: measureTab(value),
          };
          return variant === 'text' ? (
            <ScrollableTabControllerButton key={String(value)} {...tab} />
          ) : (
            <TabButton key={String(value)} {...tab} color={color} style={tabStyle} />
          );
        })}
      </ScrollView>
      {arrow(endArrow, ARROW_STEP, atEnd)}
    </SvView>
  );
};
