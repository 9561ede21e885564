import { useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useSafeArea } from '#/data/ui/window';
import { SvButton2, SvIcon, SvIconButton, SvText } from '#/kit';
import { isInFront } from '#/platform/inFront';
import { TopLayer } from '#/platform/topLayer';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { withoutPrototype } from '#/utils/objectUtils';
import { setToastHost, type ToastEntry, type ToastVariant } from '#/utils/toastHost';

type Look = { background: ColorToken; text: ColorToken; icon: string; iconColor: ColorToken };

const LOOKS: Record<ToastVariant, Look> = withoutPrototype({
  error: { background: 'error50', text: 'textError', icon: 'error', iconColor: 'iconError' },
  info: { background: 'gray100', text: 'textSecondary', icon: 'info', iconColor: 'iconPrimary' },
  success: {
    background: 'success50',
    text: 'textSuccess',
    icon: 'task_alt',
    iconColor: 'iconSuccess',
  },
  warning: {
    background: 'primary50',
    text: 'textMain',
    icon: 'warning',
    iconColor: 'primary1200',
  },
});

const TOP_SPACE = 24;
/** Enough for the app's longest message. Messages of the server can be longer. */
const MOST_LINES = 8;

const coming: CSSAnimationProperties = {
  animationName: { from: { opacity: 0, transform: [{ translateY: -24 }] } },
  animationDuration: '200ms',
};

/**
 * A snackbar covers the tabs at the top for a few seconds, so taps beside its buttons go through to
 * them.
 */
const Toast = ({ entry, onClose }: { entry: ToastEntry; onClose: () => void }) => {
  const { colors } = useAppTheme();
  const { text1, text2, props } = entry;
  // A push message can have a variant that this version of the app doesn't support.
  const look = LOOKS[props.variant] ?? LOOKS.info;
  const iconColor = colors[look.iconColor];
  return (
    <Animated.View
      role="alert"
      testID="snackbar"
      pointerEvents="box-none"
      style={[
        GlobalStyles.flexRowBetween,
        GlobalStyles.gp2,
        GlobalStyles.px4,
        GlobalStyles.py2,
        { borderRadius: 4, backgroundColor: colors[look.background] },
        { boxShadow: '0 2px 8px rgba(0, 0, 0, 0.16)' },
        coming,
      ]}
    >
      <View
        pointerEvents="box-none"
        style={[GlobalStyles.flex, GlobalStyles.flexRowStart, GlobalStyles.gp2]}
      >
        <View pointerEvents="none">
          <SvIcon name={look.icon} color={iconColor} />
        </View>
        <View pointerEvents="none" style={[GlobalStyles.flex, GlobalStyles.gp2]}>
          <SvText variant="body1-medium" color={look.text} numberOfLines={MOST_LINES}>
            {text1}
          </SvText>
          {props.description ? (
            <SvText variant="caption-regular" color={look.text} numberOfLines={MOST_LINES}>
              {props.description}
            </SvText>
          ) : null}
        </View>
        {text2 ? (
          <SvButton2 variant="text" size="sm" onPress={() => props.onPress?.()}>
            {text2}
          </SvButton2>
        ) : null}
      </View>
      <SvIconButton icon="close" edge="end" size={20} color={iconColor} onPress={onClose} />
    </Animated.View>
  );
};

type Shown = {
  id: number;
  entry: ToastEntry;
  /** Also true for a result that arrived while the user was away and has not seen it yet. */
  mustStay: boolean;
  /** Displayed after this one. */
  next?: ToastEntry;
};

const isOwnSuccess = ({ isUnprompted, props }: ToastEntry) =>
  !isUnprompted && props.variant === 'success';

const nextOf = (last: Shown | null): Shown | null =>
  last?.next && !last.next.isOutdated?.()
    ? { id: last.id + 1, entry: last.next, mustStay: false }
    : null;

/** In milliseconds: how often the displayed time is counted. */
const TICK = 200;

/**
 * Shows one snackbar at a time. A new one replaces the last, but unprompted messages wait until the
 * success of the user's own request has been displayed. The time counts only while the app is in
 * front, so that a user who comes back still sees the result of an order.
 */
export const ToastProvider = () => {
  const { top } = useSafeArea();
  const [shown, setShown] = useState<Shown | null>(null);

  useEffect(() => {
    setToastHost({
      show: (entry) => {
        const mustStay = entry.mustStay || (!entry.isUnprompted && !isInFront());
        setShown((last) => {
          if (last && entry.isUnprompted) {
            if (last.mustStay) return last;
            // Otherwise the error of a refetch would look like the result of the user's order.
            if (isOwnSuccess(last.entry)) return { ...last, next: entry };
          }
          return { id: (last?.id ?? 0) + 1, entry, mustStay };
        });
      },
    });
    return () => setToastHost(null);
  }, []);

  const entry = shown?.entry;
  useEffect(() => {
    if (!entry) return;
    let rest = entry.visibilityTime;
    const timer = setInterval(() => {
      if (!isInFront()) return;
      rest -= TICK;
      if (rest > 0) return;
      clearInterval(timer);
      setShown(nextOf);
    }, TICK);
    return () => clearInterval(timer);
  }, [entry]);

  return shown ? (
    // On iPhones each snackbar has a new layer, above the sheets that opened since the last one.
    <TopLayer key={shown.id}>
      <View
        pointerEvents="box-none"
        style={{ position: 'absolute', top: top + TOP_SPACE, start: 16, end: 16 }}
      >
        <Toast entry={shown.entry} onClose={() => setShown(nextOf)} />
      </View>
    </TopLayer>
  ) : null;
};
