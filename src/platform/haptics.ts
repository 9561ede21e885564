/*
 * Starts a haptic effect without making the caller wait. The platform and `ignoreSystemSetting`
 * select one of two tables, and a failed call can end in a plain vibration.
 */
import * as Haptics from 'expo-haptics';
import { Platform, Vibration } from 'react-native';

export type HapticKind = 'soft' | 'rigid' | 'longPress';
export type HapticOptions = { vibrationFallback?: boolean; ignoreSystemSetting?: boolean };

const IMPACTS = {
  soft: Haptics.ImpactFeedbackStyle.Soft,
  rigid: Haptics.ImpactFeedbackStyle.Rigid,
  longPress: Haptics.ImpactFeedbackStyle.Heavy,
};

/** Unlike `impactAsync`, these respect Android's system setting for touch feedback. */
const ANDROID_KINDS = {
  soft: Haptics.AndroidHaptics.Clock_Tick,
  rigid: Haptics.AndroidHaptics.Keyboard_Press,
  longPress: Haptics.AndroidHaptics.Long_Press,
};

/**
 * In milliseconds; iOS ignores the duration.
 */
const VIBRATION = 20;

export const playHaptic = (
  kind: HapticKind,
  { vibrationFallback, ignoreSystemSetting }: HapticOptions = {},
): void => {
  // On iOS `ignoreSystemSetting` makes no difference, as both values lead to `impactAsync`.
  const played =
    Platform.OS === 'android' && !ignoreSystemSetting
      ? Haptics.performAndroidHapticsAsync(ANDROID_KINDS[kind])
      : Haptics.impactAsync(IMPACTS[kind]);
  // Also needed without the fallback, since the rejected promise would otherwise go unhandled.
  played.catch(() => {
    if (vibrationFallback) Vibration.vibrate(VIBRATION);
  });
};
