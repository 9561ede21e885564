/*
 * Connects a step to the navigation around it, for the app bar as well as the system's back
 * button. Both call the newest `onPrevStep` through one ref, so a new callback on each render
 * neither replaces the header nor registers the listener again.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import type {
  NativeStackHeaderProps,
  NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { useCallback, useLayoutEffect } from 'react';
import type { RootStackParamList } from '#/constants/routes';
import { useLatest } from '#/data/ui/timing';
import { SvAppbar } from '#/layouts';
import { onBackPress } from '#/platform/backButton';
import { getState } from '#/state/access';

/** Sets the title, and makes the app bar's and the system's back button open the previous step. */
export const useStepFrame = (title: string, onPrevStep: () => void) => {
  const navigation = useNavigation<NativeStackNavigationProp<RootStackParamList>>();
  const latest = useLatest(onPrevStep);

  // A layout effect, so the header is set before the screen is painted with an old title.
  useLayoutEffect(() => {
    navigation.setOptions({
      header: (props: NativeStackHeaderProps) => (
        <SvAppbar {...props} title={title} onBack={() => latest.current()} />
      ),
    });
  }, [navigation, latest, title]);

  useFocusEffect(
    useCallback(
      () =>
        onBackPress(() => {
          // While the app is loading, the press is swallowed: true is returned without a step
          // back.
          if (!getState().App.appLoading) latest.current();
          return true;
        }),
      [latest],
    ),
  );
};
