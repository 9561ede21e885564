import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigationRef } from '#/data/ui/navigationRef';
import { GlobalStyles } from '#/theme/globalStyles';
import { SCREEN_SECOND_TAP, useSettled } from '#/utils/secondTap';

/** In browsers a press outside a field takes its focus, which would close the keyboard. */
const KEEP_FOCUS = {
  onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
};

/**
 * Ignores presses just after a screen has opened, because the second tap of a double tap would hit
 * the new screen.
 */
export const PressGuard = ({ children }: PropsWithChildren) => {
  const [inFront, setInFront] = useState<string>();
  useEffect(
    () =>
      navigationRef.addListener('state', ({ data: { state } }) =>
        setInFront(state?.routes[state.index ?? 0]?.key),
      ),
    [],
  );
  const isSettled = useSettled(inFront, SCREEN_SECOND_TAP);
  return (
    <View style={GlobalStyles.flex1} pointerEvents={isSettled ? 'auto' : 'none'}>
      {children}
      {/* In browsers the tabs take presses even inside a view with `pointerEvents="none"`. */}
      {isSettled ? null : (
        <View pointerEvents="auto" style={StyleSheet.absoluteFill} {...KEEP_FOCUS} />
      )}
    </View>
  );
};
