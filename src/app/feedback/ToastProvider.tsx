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
};

/** In milliseconds: how often the displayed time is counted. */
const TICK = 200;

/**
 * Shows one snackbar at a time; a new one replaces the last. The time counts only while the app is
 * in front, so that a user who comes back still sees the result of an order.
 */
export const ToastProvider = () => {
  const { top } = useSafeArea();
  const [shown, setShown] = useState<Shown | null>(null);

  useEffect(() => {
    setToastHost({
      show: (entry) => {
        const mustStay = entry.mustStay || (!entry.isUnprompted && !isInFront());
        setShown((last) =>
          last?.mustStay && entry.isUnprompted
            ? last
            : { id: (last?.id ?? 0) + 1, entry, mustStay },
        );
      },
    });
    return () => setToastHost(null);
  }, []);

  useEffect(() => {
    if (!shown) return;
    let rest = shown.entry.visibilityTime;
    const timer = setInterval(() => {
      if (!isInFront()) return;
      rest -= TICK;
      if (rest <= 0) setShown(null);
    }, TICK);
    return () => clearInterval(timer);
  }, [shown]);

  return shown ? (
    // On iPhones each snackbar has a new layer, above the sheets that opened since the last one.
    <TopLayer key={shown.id}>
      <View
        pointerEvents="box-none"
        style={{ position: 'absolute', top: top + TOP_SPACE, start: 16, end: 16 }}
      >
        <Toast entry={shown.entry} onClose={() => setShown(null)} />
      </View>
    </TopLayer>
  ) : null;
};
