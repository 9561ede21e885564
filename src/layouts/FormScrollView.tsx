import type { ReactNode, Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import { GlobalStyles } from '#/theme/globalStyles';
import { KeyboardAwareScrollView } from './keyboardScroll';

/** Room for the line under a field. */
const KEYBOARD_DISTANCE = 28;

type FormScrollViewProps = { ref?: Ref<ScrollView>; children: ReactNode };

/** A page with fields, above what stays below it: whichever is typed in stands above the keyboard. */
export const FormScrollView = ({ ref, children }: FormScrollViewProps) => (
  <KeyboardAwareScrollView
    ref={ref as Ref<never>}
    bottomOffset={KEYBOARD_DISTANCE}
    bounces={false}
    nestedScrollEnabled
    keyboardDismissMode="on-drag"
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    style={GlobalStyles.flex1}
    contentContainerStyle={GlobalStyles.flexGrow}
  >
    {children}
  </KeyboardAwareScrollView>
);

/** `renderScrollComponent` of a list with fields above its rows: the same holds for them. */
export const drawFieldsScroller = (props: ScrollViewProps) => (
  <KeyboardAwareScrollView
    {...props}
    bottomOffset={KEYBOARD_DISTANCE}
    keyboardShouldPersistTaps="handled"
  />
);
