/*
 * Draws a code as a row of cells with one nearly invisible `TextInput` laid over them, which takes
 * the typing and pasting. Text from the field, from an SMS or from the imperative handle goes
 * through `change`, which cleans and shortens it, stores it and reports it to `onChange`. The
 * cells are drawn from the stored text. The SMS listener and the caret correction outlive the
 * render that created them, so they reach the current handler and text through refs.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';
import { useText } from '#/data/ui/useText';
import { osName } from '#/platform/appInfo';
import { listenForSmsCode } from '#/platform/smsCode';
import { BASE_SPACE } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';
import { toEnNumber } from '#/utils/numberUtils';
import { putCaretAt } from './putCaretAt';
import { SvText } from './SvText';
import { SvView } from './SvView';
import { noFocusRing } from './textFlow';

/**
 * Styles laid over the built-in ones. For a cell they apply in the order base, focused, filled,
 * disabled, and a later one wins.
 */
export type OtpTheme = {
  containerStyle?: StyleProp<ViewStyle>;
  pinCodeContainerStyle?: StyleProp<ViewStyle>;
  pinCodeTextStyle?: StyleProp<TextStyle>;
  focusStickStyle?: StyleProp<ViewStyle>;
  focusedPinCodeContainerStyle?: StyleProp<ViewStyle>;
  filledPinCodeContainerStyle?: StyleProp<ViewStyle>;
  disabledPinCodeContainerStyle?: StyleProp<ViewStyle>;
  placeholderTextStyle?: StyleProp<TextStyle>;
};

/**
 * `clear` and `setValue` take the same path as typed text, so they filter it and call `onChange`
 * too.
 */
export type OtpInputHandle = {
  clear: () => void;
  focus: () => void;
  setValue: (text: string) => void;
};

export type SvOtpInputProps = {
  ref?: Ref<OtpInputHandle>;
  numberOfDigits?: number;
  value?: string;
  onChange?: (text: string) => void;
  onFocus?: TextInputProps['onFocus'];
  onBlur?: TextInputProps['onBlur'];
  placeholder?: string;
  autoFocus?: boolean;
  type?: 'numeric' | 'alphanumeric' | 'alpha';
  secureTextEntry?: boolean;
  error?: boolean;
  disabled?: boolean;
  focusColor?: string;
  hideStick?: boolean;
  focusStickBlinkingDuration?: number;
  theme?: OtpTheme;
  /**
   * Spread after the field's own props, so it can replace them, whereas its `style` is merged.
   * Focus handlers belong in the `onFocus` and `onBlur` props above: inside this object they would
   * replace the ones that track the focus for the stick.
   */
  textInputProps?: TextInputProps;
};

/**
 * With a duration of 1000 ms the stick is solid for 500, fades out by 600 and fades in again until
 * 1000.
 */
const blinking: CSSAnimationProperties = {
  animationName: { '0%': { opacity: 1 }, '50%': { opacity: 1 }, '60%': { opacity: 0 } },
  animationIterationCount: 'infinite',
};

const Stick = ({
  color,
  duration,
  style,
}: {
  color: string;
  duration: number;
  style?: StyleProp<ViewStyle>;
}) => (
  <Animated.View
    style={[
      { width: 2, height: 20, borderRadius: 1, backgroundColor: color },
      style,
      blinking,
      { animationDuration: duration },
    ]}
  />
);

const isAndroid = osName === 'android';
/** Not fully transparent: iPhones would ignore touches on the field, and screen readers skip it. */
const UNSEEN = { opacity: 0.02, color: 'transparent' };

/** Field for a short code, with a cell per character. One invisible text field takes all input. */
export const SvOtpInput = ({
  ref,
  numberOfDigits = 6,
  value,
  onChange,
  onFocus,
  onBlur,
  placeholder,
  autoFocus = true,
  type = 'numeric',
  secureTextEntry = false,
  error = false,
  disabled = false,
  focusColor = '#A4D0A4',
  hideStick = false,
  focusStickBlinkingDuration = 1000,
  theme = {},
  textInputProps,
}: SvOtpInputProps) => {
  const t = useText();
  const field = useRef<TextInput>(null);
  const [text, setText] = useState(value ?? '');
  const [isFocused, setIsFocused] = useState(false);

  useEffect(() => {
    // A new `value` is taken over as it is, without the filter, the length limit or a call of
    // `onChange`. The effect runs when the prop changes, so typed text stays if the parent keeps
    // passing the same value.
    if (value !== undefined) setText(value);
  }, [value]);

  // Digits are turned into Latin ones before the filter runs: "۱۲۳ ۴۵۶" becomes "123 456" and then
  // "123456". Types other than `numeric` lose just their white space.
  const charactersOf = (typed: string) =>
    toEnNumber(typed).replace(type === 'numeric' ? /\D/g : /\s/g, '');
  const accept = (typed: string) => {
    // A complete code that is pasted after an old one replaces it.
    const added = typed.startsWith(text) ? charactersOf(typed.slice(text.length)) : '';
    // If the field holds "123456" and "654 321" is pasted behind it, the added part has 6 digits
    // and becomes the code. A single 7 typed there adds one digit, so the whole is cut back to
    // "123456".
    return added.length === numberOfDigits ? added : charactersOf(typed).slice(0, numberOfDigits);
  };
  const change = (typed: string) => {
    const next = accept(typed);
    setText(next);
    onChange?.(next);
  };

  // `change` closes over the text, the type and `onChange` of its own render. The refs are renewed
  // on each render, so code set up earlier doesn't work with old values.
  const latestChange = useRef(change);
  latestChange.current = change;
  const latestText = useRef(text);
  latestText.current = text;

  /** A press on a cell would place the invisible caret between the characters. */
  const keepCaretAtEnd: TextInputProps['onSelectionChange'] = ({ nativeEvent }) => {
    const { start, end } = nativeEvent.selection;
    // A selected range is left alone; just a bare caret is moved.
    if (start !== end) return;
    // The text may have changed by the next frame, so its length is read from the ref at that
    // time. A caret at 0 in "12" moves to 2.
    requestAnimationFrame(() => {
      if (end < latestText.current.length) putCaretAt(field, latestText.current.length);
    });
  };

  useEffect(() => {
    // Waits for one SMS code after another, so a code that is sent again is filled in as well. An
    // empty result ends the loop. Unmounting aborts the wait, and the check of the signal drops a
    // code that arrives too late.
    const listening = new AbortController();
    const listen = async () => {
      const code = await listenForSmsCode(listening.signal);
      if (!code || listening.signal.aborted) return;
      latestChange.current(code);
      await listen();
    };
    void listen();
    return () => listening.abort();
  }, []);

  // There is no dependency list, so the handle is made anew after each render. Its methods go
  // through refs, so one that a caller has kept still works.
  useImperativeHandle(ref, () => ({
    clear: () => latestChange.current(''),
    focus: () => field.current?.focus(),
    setValue: (next) => latestChange.current(next),
  }));

  const cell = (index: number) => {
    const isPlaceholder = Boolean(placeholder) && !text[index];
    // A placeholder shorter than the code gives a space in the cells beyond its end.
    const character = isPlaceholder ? (placeholder?.[index] ?? ' ') : text[index];
    // The stick stands in the first empty cell: index 2 for "12". A full code has no such cell, so
    // the last one, index 5 of 6, is marked as focused in its place. An error takes the mark away
    // but not the stick.
    const hasStick = isFocused && !disabled && index === text.length;
    const isLastFilled = text.length === numberOfDigits && index === numberOfDigits - 1;
    const isMarked = (hasStick || (isLastFilled && isFocused)) && Boolean(focusColor) && !error;
    return (
      <Pressable
        key={index}
        accessible={false}
        tabIndex={-1}
        disabled={disabled}
        onPress={() => field.current?.focus()}
        style={[
          {
            width: 42,
            height: 42,
            flexShrink: 1,
            borderWidth: 1,
            borderColor: '#DFDFDE',
            borderRadius: BASE_SPACE,
            alignItems: 'center',
            justifyContent: 'center',
          },
          theme.pinCodeContainerStyle,
          isMarked && [{ borderColor: focusColor }, theme.focusedPinCodeContainerStyle],
          Boolean(character) && theme.filledPinCodeContainerStyle,
          disabled && theme.disabledPinCodeContainerStyle,
        ]}
      >
        {hasStick && !hideStick ? (
          <Stick
            color={focusColor}
            duration={focusStickBlinkingDuration}
            style={theme.focusStickStyle}
          />
        ) : (
          <SvText
            style={[
              theme.pinCodeTextStyle,
              isPlaceholder && [{ opacity: 0.5 }, theme.placeholderTextStyle],
            ]}
          >
            {character && secureTextEntry ? '•' : character}
          </SvText>
        )}
      </Pressable>
    );
  };

  // The cells are kept from screen readers and from the tab order, so the code is met as a single
  // field. The field comes after them in the tree and covers them, which puts it on top for
  // touches.
  return (
    <View>
      <SvView
        ltr
        aria-hidden
        style={[
          // The row always runs from left to right, but is aligned to the start edge of the layout.
          { gap: 8, justifyContent: DeviceFunction.isRTL() ? 'flex-end' : 'flex-start' },
          theme.containerStyle,
        ]}
      >
        {Array.from({ length: numberOfDigits }, (_, index) => cell(index))}
      </SvView>
      <TextInput
        ref={field}
        value={text}
        // No `maxLength`: it would cut off "123 456" before the space is removed.
        onChangeText={(typed) => {
          // Compares before reporting, because `change` itself calls `onChange` even if the text
          // stays the same, as after a surplus digit.
          if (accept(typed) !== text) change(typed);
        }}
        onSelectionChange={keepCaretAtEnd}
        inputMode={type === 'numeric' ? 'numeric' : 'text'}
        textContentType="oneTimeCode"
        autoComplete={isAndroid ? 'sms-otp' : 'one-time-code'}
        autoCapitalize="none"
        autoCorrect={false}
        autoFocus={autoFocus}
        secureTextEntry={secureTextEntry}
        editable={!disabled}
        aria-disabled={disabled}
        inputAccessoryViewButtonLabel={t('buttons.done')}
        // Android only offers "Paste" if the field has a caret.
        caretHidden={!isAndroid}
        // The selection handles lie outside the invisible field, so they need a transparent colour.
        selectionColor={isAndroid ? undefined : 'transparent'}
        selectionHandleColor="transparent"
        onFocus={(event) => {
          setIsFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setIsFocused(false);
          onBlur?.(event);
        }}
        {...textInputProps}
        style={[StyleSheet.absoluteFill, UNSEEN, noFocusRing, textInputProps?.style]}
      />
    </View>
  );
};
