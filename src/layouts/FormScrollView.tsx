import type { ReactNode, Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import { GlobalStyles } from '#/theme/globalStyles';
import { footerPadding, KeyboardAwareScrollView } from './keyboardScroll';

/** Space between the focused field and the keyboard, so that the helper text stays visible too. */
const KEYBOARD_DISTANCE = 28;

type FormScrollViewProps = {
  ref?: Ref<ScrollView>;
  /** Only for a footer that covers the end of the page. */
  footerHeight?: number;
  children: ReactNode;
};

/** A scroll view above a fixed footer. It keeps the focused field above the keyboard. */
export const FormScrollView = ({ ref, footerHeight, children }: FormScrollViewProps) => (
  <KeyboardAwareScrollView
    ref={ref as Ref<never>}
    bottomOffset={KEYBOARD_DISTANCE}
    bounces={false}
    nestedScrollEnabled
    keyboardDismissMode="on-drag"
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    style={[GlobalStyles.flex1, footerHeight ? footerPadding(footerHeight) : undefined]}
    contentContainerStyle={GlobalStyles.flexGrow}
  >
    {children}
  </KeyboardAwareScrollView>
);

/**
 * `renderScrollComponent` for lists with fields: keeps the focused field above the keyboard. Without
 * `scrollEventThrottle`, browsers report only the start and the end of a scroll, and the list would
 * render no rows in between.
 */
export const drawFieldsScroller = (props: ScrollViewProps) => (
  <KeyboardAwareScrollView
    scrollEventThrottle={16}
    {...props}
    bottomOffset={KEYBOARD_DISTANCE}
    keyboardShouldPersistTaps="handled"
  />
);
