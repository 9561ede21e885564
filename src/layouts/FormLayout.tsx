/*
 * Lays out a form as a column of fields with a submit button, in a page that scrolls and reacts to
 * the keyboard. `FormLayout` picks one of three bodies by its flags and hands it the remaining
 * props. The bodies share the page, the field column and the footer, and differ in how they make
 * room for the keyboard and where the footer sits.
 */
import { type ComponentProps, type ReactNode, useRef } from 'react';
import type { ScrollViewProps, StyleProp, ViewStyle } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvScrollView, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  useScrollWithKeyboard,
} from './keyboardScroll';

type FormLayoutFooterProps = {
  /**
   * Without it the whole footer is left out, `endComponent` included.
   */
  onSubmit?: () => void;
  buttonTitle?: string;
  /**
   * An `onPress` in here has no effect, because the footer sets its own after spreading these
   * props.
   */
  buttonProps?: Partial<ComponentProps<typeof SvButton2>>;
  buttonsStyle?: StyleProp<ViewStyle>;
  endComponent?: ReactNode;
};

type FormBodyProps = FormLayoutFooterProps & {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Keeps the footer below the scroll view. Has no effect with `useEvent` or `avoidingView`. */
  absoluteFooter?: boolean;
  /** Height of the fields. Only used with `useEvent`. */
  contentHeight?: number;
};

/**
 * `useEvent` wins if both flags are set; with neither, the keyboard-aware scroll view is used.
 */
export type FormLayoutProps = FormBodyProps & { useEvent?: boolean; avoidingView?: boolean };

const COLUMN_GAP = 40;
const KEYBOARD_OFFSET = 24;
/**
 * Grows to at least the height of the scroll area, which gives the bodies that use
 * `justifyContentBetween` room to push the footer to the bottom when the fields are short.
 */
const column: ViewStyle = { flexGrow: 1, gap: COLUMN_GAP };
/**
 * With `handled`, a tap on a button while the keyboard is open presses the button; by default the
 * first tap would only close the keyboard.
 */
const GROW: ScrollViewProps = {
  bounces: false,
  showsVerticalScrollIndicator: false,
  keyboardShouldPersistTaps: 'handled',
  contentContainerStyle: GlobalStyles.flexGrow,
};

const FormLayoutFooter = ({
  onSubmit,
  buttonTitle,
  buttonProps,
  buttonsStyle,
  endComponent,
}: FormLayoutFooterProps) => {
  const t = useText();
  if (!onSubmit) return null;
  return (
    <SvView style={[GlobalStyles.justifyContentCenter, GlobalStyles.gp4, buttonsStyle]}>
      <SvButton2 {...buttonProps} onPress={() => onSubmit()}>
        {buttonTitle || t('buttons.confirm', { isCommon: true })}
      </SvButton2>
      {endComponent}
    </SvView>
  );
};

/**
 * Only the bottom inset is applied here, so the top edge is left to whatever surrounds the form.
 */
const Page = ({ children }: { children: ReactNode }) => (
  <SafeAreaView edges={['bottom']} style={GlobalStyles.flex1}>
    {children}
  </SafeAreaView>
);

const Fields = ({ children }: { children?: ReactNode }) => (
  <SvView style={[GlobalStyles.gp6, GlobalStyles.pt4]}>{children}</SvView>
);

const FormLayoutAwareScrollView = ({
  style,
  children,
  absoluteFooter,
  ...footerProps
}: FormBodyProps) => {
  // Built once and placed in one of two spots: inside the scrolling column, or below the scroll
  // view, where it stays in view while the fields scroll.
  const footer = <FormLayoutFooter {...footerProps} />;
  return (
    <Page>
      <KeyboardAwareScrollView {...GROW} overScrollMode="always">
        <SvView style={[column, GlobalStyles.justifyContentBetween, style]}>
          <Fields>{children}</Fields>
          {absoluteFooter ? null : footer}
        </SvView>
      </KeyboardAwareScrollView>
      {absoluteFooter ? (
        <SvView style={[GlobalStyles.px4, GlobalStyles.py1]}>{footer}</SvView>
      ) : null}
    </Page>
  );
};

/**
 * Moves the form as a whole when the keyboard opens. `absoluteFooter` and `contentHeight` end up
 * in `footerProps`, where the footer ignores them.
 */
const FormLayoutAvoidingView = ({ style, children, ...footerProps }: FormBodyProps) => (
  <Page>
    <SvScrollView fullscreen keyboardShouldPersistTaps="handled">
      <KeyboardAvoidingView
        behavior="position"
        keyboardVerticalOffset={KEYBOARD_OFFSET}
        style={GlobalStyles.flexGrow}
        contentContainerStyle={GlobalStyles.flexGrow}
      >
        <SvView style={[column, GlobalStyles.justifyContentBetween, style]}>
          <Fields>{children}</Fields>
          <FormLayoutFooter {...footerProps} />
        </SvView>
      </KeyboardAvoidingView>
    </SvScrollView>
  </Page>
);

/**
 * The footer follows the fields at the column's gap instead of being pushed to the bottom as in
 * the other two bodies.
 */
const FormLayoutEventBase = ({
  style,
  children,
  contentHeight = 0,
  ...footerProps
}: FormBodyProps) => {
  const page = useRef<KeyboardAwareScrollViewRef>(null);
  // The gap is added because the footer starts below it: fields of 300 put the footer at 340. The
  // caller has to supply the height, as it isn't measured here and defaults to 0.
  useScrollWithKeyboard(page, contentHeight + COLUMN_GAP);
  return (
    <Page>
      <KeyboardAwareScrollView {...GROW} ref={page}>
        <SvScrollView fullscreen keyboardShouldPersistTaps="handled">
          <SvView style={[column, style]}>
            <Fields>{children}</Fields>
            <SvView>
              <FormLayoutFooter {...footerProps} />
            </SvView>
          </SvView>
        </SvScrollView>
      </KeyboardAwareScrollView>
    </Page>
  );
};

/**
 * The bodies are different components, so changing a flag while the form is shown remounts the
 * fields and loses their local state.
 */
export const FormLayout = ({ useEvent, avoidingView, ...body }: FormLayoutProps) => {
  if (useEvent) return <FormLayoutEventBase {...body} />;
  if (avoidingView) return <FormLayoutAvoidingView {...body} />;
  return <FormLayoutAwareScrollView {...body} />;
};
