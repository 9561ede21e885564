import type { ReactNode } from 'react';
import { GlobalStyles } from '#/theme/globalStyles';
import { KeyboardAwareScrollView } from './keyboardScroll';

/** Room for the line under a field. */
const KEYBOARD_DISTANCE = 28;

/** The fields above a footer that stays: whichever is typed in stands above the keyboard. */
export const FormScrollView = ({ children }: { children: ReactNode }) => (
  <KeyboardAwareScrollView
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
