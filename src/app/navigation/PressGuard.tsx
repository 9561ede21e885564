import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { navigationRef } from '#/data/ui/navigationRef';
import { GlobalStyles } from '#/theme/globalStyles';

const DOUBLE_TAP_MS = 350;

/** The second press of a double tap must not reach the screen that the first one brought in front. */
export const PressGuard = ({ children }: PropsWithChildren) => {
  const [isSettling, setIsSettling] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    let inFront: string | undefined;
    const stop = navigationRef.addListener('state', ({ data: { state } }) => {
      const key = state?.routes[state.index ?? 0]?.key;
      if (key === inFront) return;
      inFront = key;
      clearTimeout(timer.current);
      timer.current = setTimeout(() => setIsSettling(false), DOUBLE_TAP_MS);
      setIsSettling(true);
    });
    return () => {
      stop();
      clearTimeout(timer.current);
    };
  }, []);
  return (
    <View style={GlobalStyles.flex1} pointerEvents={isSettling ? 'none' : 'auto'}>
      {children}
    </View>
  );
};
