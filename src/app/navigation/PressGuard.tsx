import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigationRef } from '#/data/ui/navigationRef';
import { GlobalStyles } from '#/theme/globalStyles';
import { SCREEN_SECOND_TAP, useSettled } from '#/utils/secondTap';

/** In browsers a press beside a field would take the keyboard from it. */
const KEEP_FOCUS = {
  onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
};

/** The second press of a double tap must not reach the screen that the first one brought in front. */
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
      {/* In browsers the tabs take presses also inside a view that takes none. */}
      {isSettled ? null : (
        <View pointerEvents="auto" style={StyleSheet.absoluteFill} {...KEEP_FOCUS} />
      )}
    </View>
  );
};
