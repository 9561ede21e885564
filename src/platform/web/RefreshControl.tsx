/*
 * Wraps a scrolling list and turns touches, wheel movement and a button press into calls of
 * `onRefresh`. One effect attaches the DOM listeners to the outer view; touch and wheel keep their
 * progress in variables of that effect, not in React state, so a gesture causes no render here.
 * Both end in `refresh`, which does nothing while a refresh is running. The indicator is moved
 * directly during a pull and by the `refreshing` prop afterwards.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import {
  ActivityIndicator,
  Pressable,
  type RefreshControlProps,
  type StyleProp,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { isRightToLeft } from '#/platform/layoutDirection';
import { isPageZoomed } from './pageZoom';

type BrowserRefreshProps = RefreshControlProps & {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * Compared with half the finger's movement, so the finger must travel 144 px.
 */
const PULL_TO_REFRESH = 72;
const WHEEL_TO_REFRESH = 240;
/**
 * In milliseconds, like the event's `timeStamp`. A longer gap between wheel events starts a new
 * movement.
 */
const WHEEL_PAUSE = 250;
const SPOT_SIZE = 36;

/**
 * Checks the touched element and its ancestors up to, but not including, `within`. A scrolled
 * inner list therefore also counts, and its content can be moved down without starting a refresh.
 */
const isScrolled = (from: EventTarget | null, within: HTMLElement) => {
  for (let node = from as Element | null; node && node !== within; node = node.parentElement) {
    if (node.scrollTop > 0) return true;
  }
  return false;
};

/**
 * Replaces react-native-web's component, which does nothing. The user refreshes a list by pulling
 * it down or scrolling past its top with a wheel, or with a button for keyboards and screen
 * readers.
 */
const RefreshControl = ({
  refreshing,
  onRefresh,
  enabled = true,
  tintColor,
  colors,
  progressBackgroundColor = '#ffffff',
  style,
  children,
}: BrowserRefreshProps) => {
  const frame = useRef<View>(null);
  const spot = useRef<View>(null);
  // The listeners are attached once per value of `enabled`, so they read the current props here.
  // Reading the props directly would keep calling the `onRefresh` of an old render.
  const latest = useRef({ refreshing, onRefresh });
  latest.current = { refreshing, onRefresh };
  const color = (colors?.[0] ?? tintColor) as string | undefined;

  useEffect(() => {
    const list = frame.current as unknown as HTMLElement | null;
    if (!list || !enabled) return;
    const listening = new AbortController();
    const { signal } = listening;
    let start: { x: number; y: number } | undefined;
    let pulled = 0;
    let wheeled = 0;
    let lastWheel = 0;

    // Sets the indicator's position and opacity. It moves from -36 px, hidden above the edge, to
    // 36 px: a distance of 36 gives opacity 0.5 and offset 0, and 72 or more gives opacity 1 and
    // offset 36.
    const showPull = (distance: number) => {
      pulled = distance;
      const indicator = spot.current as unknown as HTMLElement | null;
      if (!indicator) return;
      indicator.style.opacity = String(Math.min(1, distance / PULL_TO_REFRESH));
      indicator.style.transform = `translateY(${Math.min(distance, PULL_TO_REFRESH) - SPOT_SIZE}px)`;
    };
    const refresh = () => {
      if (!latest.current.refreshing) latest.current.onRefresh?.();
    };

    list.addEventListener(
      'touchstart',
      ({ target, touches: [touch] }) => {
        // Decided once per touch: a finger that starts in scrolled content can't begin a pull
        // later, even if the content reaches its top.
        const canPull = touch && !isScrolled(target, list) && !isPageZoomed();
        start = canPull ? { x: touch.clientX, y: touch.clientY } : undefined;
      },
      { signal, passive: true },
    );
    list.addEventListener(
      'touchmove',
      (event) => {
        const [touch, second] = event.touches;
        if (second) {
          // Two fingers zoom the page.
          if (pulled > 0) showPull(0);
          start = undefined;
        }
        if (!touch || !start) return;
        const down = touch.clientY - start.y;
        const aside = Math.abs(touch.clientX - start.x);
        // Gives up the touch only before a pull has begun, so that upward and sideways movements
        // stay with the browser. 6 px aside and 2 px down is still accepted, because up to 8 px
        // aside is tolerated; 12 px aside and 5 px down is not.
        if (pulled === 0 && (down < 0 || aside > Math.max(8, down))) {
          start = undefined;
          return;
        }
        if (down <= 0) return;
        event.stopPropagation();
        // Stops the browser from scrolling during the pull. This works only because the listener
        // is registered with `passive: false`.
        if (event.cancelable) event.preventDefault();
        showPull(down / 2);
      },
      { signal, passive: false },
    );
    const release = () => {
      // Must come before `showPull(0)`, which resets `pulled`. A finger that moved 150 px gives 75
      // and refreshes; 140 px gives 70 and only hides the indicator.
      if (pulled >= PULL_TO_REFRESH) refresh();
      if (pulled > 0) showPull(0);
      start = undefined;
    };
    list.addEventListener('touchend', release, { signal });
    list.addEventListener('touchcancel', release, { signal });
    list.addEventListener(
      'wheel',
      ({ target, deltaY, timeStamp }) => {
        const goesOn = timeStamp - lastWheel < WHEEL_PAUSE;
        lastWheel = timeStamp;
        if (deltaY >= 0 || isScrolled(target, list)) {
          // NaN stays NaN when numbers are added and is never `>= WHEEL_TO_REFRESH`, so the rest
          // of this movement is ignored until a pause starts a new sum.
          wheeled = Number.NaN;
          return;
        }
        // The scroll movement that reaches the top doesn't count.
        wheeled = goesOn ? wheeled - deltaY : -deltaY;
        // Scrolling up gives a negative `deltaY`. Three quick events of -100 add up to 100, 200
        // and 300; the third refreshes, and further ones don't refresh again.
        if (wheeled >= WHEEL_TO_REFRESH) {
          wheeled = Number.NaN;
          refresh();
        }
      },
      { signal, passive: true },
    );
    // Removes all the listeners at once, since they share the signal.
    return () => listening.abort();
  }, [enabled]);

  const [label, fontFamily] = isRightToLeft()
    ? ['بازخوانی', 'Dana-Regular']
    : ['Refresh', 'Mulish-Regular'];
  return (
    <View ref={frame} style={[{ flexGrow: 1, flexShrink: 1 }, style]}>
      {children}
      <View
        ref={spot}
        aria-hidden={!refreshing}
        pointerEvents="none"
        style={[
          {
            position: 'absolute',
            top: 0,
            alignSelf: 'center',
            width: SPOT_SIZE,
            height: SPOT_SIZE,
            borderRadius: SPOT_SIZE / 2,
            justifyContent: 'center',
            backgroundColor: progressBackgroundColor,
            boxShadow: '0 1px 4px rgba(0, 0, 0, 0.2)',
            opacity: 0,
          },
          refreshing && { opacity: 1, transform: [{ translateY: 8 }] },
        ]}
      >
        <ActivityIndicator
          aria-label={label}
          size="small"
          color={color}
          animating={refreshing}
          hidesWhenStopped={false}
        />
      </View>
      {enabled && onRefresh ? (
        <Pressable
          role="button"
          aria-label={label}
          aria-busy={refreshing}
          onPress={() => latest.current.onRefresh?.()}
          onFocus={({ currentTarget }) => {
            // The button is transparent and ignores the pointer, so it appears only when the
            // browser shows focus, as it does for keyboard users.
            const button = currentTarget as unknown as HTMLElement;
            button.style.opacity = button.matches(':focus-visible') ? '1' : '0';
          }}
          onBlur={({ currentTarget }) => {
            (currentTarget as unknown as HTMLElement).style.opacity = '0';
          }}
          style={{
            position: 'absolute',
            top: 8,
            alignSelf: 'center',
            opacity: 0,
            pointerEvents: 'none',
            paddingHorizontal: 16,
            paddingVertical: 10,
            borderRadius: 4,
            backgroundColor: color,
          }}
        >
          <Text style={{ fontFamily }}>{label}</Text>
        </Pressable>
      ) : null}
    </View>
  );
};

export default RefreshControl;
