/*
 * Runs the captcha widget's page in a WebView inside a modal that starts fully transparent, and
 * turns the page's messages into callbacks. Mounting starts the check. Success hands over the
 * token and closes, while an opened challenge fades the panel in for the user to answer. `opened`
 * and `opacity` describe the same visibility, one for the logic and one for the animation, so they
 * change together when a challenge opens. Closing only calls `onClose`; the caller must then clear
 * `visible`, which unmounts the check.
 */
import { type ComponentProps, useEffect, useMemo, useRef, useState } from 'react';
import { Modal, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { CAPTCHA } from '#/constants/settings';
import { useLatest } from '#/data/ui/timing';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvActivityIndicator, SvIconButton, SvView } from '#/kit';
import { WebView } from '#/platform/webView';
import { useWindowSize } from '#/platform/windowSize';
import { GlobalStyles } from '#/theme/globalStyles';
import { type CaptchaWidget, widgetPage } from './widgetPage';

type ArCaptchaProps = CaptchaWidget & {
  visible: boolean;
  loaderProps?: Partial<ComponentProps<typeof SvActivityIndicator>>;
  modalContainerStyle?: StyleProp<ViewStyle>;
  onSuccess?: (token: string) => void;
  onError?: (error: unknown) => void;
  onClose: () => void;
};

/** Milliseconds after which an invisible check fails: a stalled connection reports no error. */
const TIMEOUT = 30_000;
const FADE = { duration: 250, easing: Easing.out(Easing.quad) };
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000066',
  },
  panel: { borderRadius: 12, overflow: 'hidden' },
});

const Challenge = ({
  loaderProps,
  modalContainerStyle,
  onSuccess,
  onError,
  onClose,
  ...widget
}: Omit<ArCaptchaProps, 'visible'>) => {
  const { colors } = useAppTheme();
  const { width, height } = useWindowSize();
  // The ref keeps the height of the first render, so a later change of the window height does not
  // resize the panel, although its width follows the window. A height of 800 gives 520.
  const panelHeight = useRef(height * 0.65).current;
  const [loading, setLoading] = useState(true);
  /** The widget stays invisible for most users: it only opens if it has a challenge for them. */
  const opened = useRef(false);
  const opacity = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  const html = widgetPage(CAPTCHA.scriptUrl, colors.background, widget);
  // A new object with the same page would restart the check.
  const source = useMemo(() => ({ html }), [html]);

  // Fades out first and reports the close afterwards, because `onClose` makes the caller unmount
  // the modal.
  const close = () =>
    opacity.set(
      withTiming(0, FADE, (finished) => {
        // The animation callback runs on the UI thread, so `onClose` has to be scheduled on the
        // JavaScript thread. `finished` is false if another animation replaced the fade, for
        // example when 'opened' arrives meanwhile; the modal then stays.
        if (finished) scheduleOnRN(onClose);
      }),
    );

  /** Closes an invisible modal, which would block all touches. An open challenge stays open. */
  const fail = (error?: unknown) => {
    onError?.(error);
    if (!opened.current) onClose();
  };

  // Lets the timer call the newest `fail` without depending on it. With `fail` itself as a
  // dependency, each render would restart the 30 seconds.
  const latestFail = useLatest(fail);
  useEffect(() => {
    const timer = setTimeout(() => {
      // Checked when the time is up, so a user who has a challenge open gets no time limit.
      // `onError` receives undefined here, as a timeout has no error value.
      if (!opened.current) latestFail.current();
    }, TIMEOUT);
    return () => clearTimeout(timer);
  }, [latestFail]);

  // Handles one message of the page. The text 'null' parses to null and '7' to a number, so the
  // type is read with `?.`; types without a branch, such as 'rendered', are ignored.
  const receive = (text: string) => {
    let message: { type?: string; payload?: unknown } | null;
    try {
      message = JSON.parse(text);
    } catch (error) {
      console.error('Error parsing message from WebView:', error);
      return;
    }
    if (message?.type === 'success') {
      // The token is handed over before the close, and `onClose` is called directly, without the
      // fade.
      onSuccess?.(String(message.payload));
      onClose();
    } else if (message?.type === 'error') {
      fail(message.payload);
    } else if (message?.type === 'opened') {
      // From here on an error or the timeout no longer closes the modal. Success, the close button
      // or the system's close request still does.
      opened.current = true;
      opacity.set(withTiming(1, FADE));
    }
  };

  return (
    <Modal visible transparent statusBarTranslucent animationType="fade" onRequestClose={close}>
      <Animated.View style={[styles.backdrop, fade]}>
        <SvView
          style={[
            styles.panel,
            { width: width * 0.9, height: panelHeight },
            modalContainerStyle,
            { backgroundColor: colors.background },
          ]}
        >
          <SvView style={[GlobalStyles.flexRowEnd, GlobalStyles.p2]}>
            <SvIconButton icon="close" size={24} hitSlop={10} onPress={close} />
          </SvView>
          <WebView
            source={source}
            onMessage={receive}
            onLoadEnd={() => setLoading(false)}
            onError={fail}
          />
          {loading ? (
            <SvView style={[StyleSheet.absoluteFill, GlobalStyles.center]} pointerEvents="none">
              <SvActivityIndicator size="large" {...loaderProps} />
            </SvView>
          ) : null}
        </SvView>
      </Animated.View>
    </Modal>
  );
};

/** The captcha provider's widget in a modal. Each opening starts a new check. */
export const ArCaptcha = ({ visible, ...challenge }: ArCaptchaProps) =>
  visible ? <Challenge {...challenge} /> : null;
