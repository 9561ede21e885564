import { type NavigationProp, useNavigation, useScrollToTop } from '@react-navigation/native';
import type {
  NativeStackNavigationEventMap,
  NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import type { FlashListRef } from '@shopify/flash-list';
import { type QueryKey, useQuery } from '@tanstack/react-query';
import { type RefObject, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import type { RootStackParamList } from '#/constants/routes';
import { afterInteractions } from '#/platform/scheduler';
import type { ChaparResult } from '#/services/chapar/types';
import { rejectIfFailed } from '../requests/rejectIfFailed';
import { useLatest } from './timing';

/**
 * Calls `onFocus` whenever the screen gains focus, and on mount if it is focused; `onBlur` when it
 * loses focus.
 */
export const useFocusBlurEffect = (onFocus: () => void, onBlur?: () => void): void => {
  const navigation = useNavigation();
  const latest = useLatest({ onFocus, onBlur });

  useEffect(() => {
    if (navigation.isFocused()) latest.current.onFocus();
    const stopFocus = navigation.addListener('focus', () => latest.current.onFocus());
    const stopBlur = navigation.addListener('blur', () => latest.current.onBlur?.());
    return () => {
      stopFocus();
      stopBlur();
    };
  }, [navigation, latest]);
};

type Cleanup = () => void;

/** Runs the effect once per mount, when the screen is first focused. */
export const useAppOnlyFocusEffect = (effect: () => unknown): void => {
  const navigation = useNavigation();
  const firstEffect = useRef(effect).current;

  useEffect(() => {
    let cleanup: Cleanup | undefined;
    const run = () => {
      const result = firstEffect();
      cleanup = typeof result === 'function' ? (result as Cleanup) : undefined;
    };
    if (navigation.isFocused()) {
      run();
      return () => cleanup?.();
    }
    const stop = navigation.addListener('focus', () => {
      stop();
      const timer = setTimeout(run, 1);
      cleanup = () => clearTimeout(timer);
    });
    return () => {
      cleanup?.();
      stop();
    };
  }, [navigation, firstEffect]);
};

/** Scrolls the list to the top when the tab of the focused screen is pressed. */
export const useFocusScrollTop = (list: Parameters<typeof useScrollToTop>[0]): void =>
  useScrollToTop(list);

/**
 * The scroll view of a `FlashList`, for `useFocusScrollTop`: the list's own `scrollToTop` does not
 * animate in browsers.
 */
export const useListScroller = <Item>(list: RefObject<FlashListRef<Item> | null>) =>
  useMemo(
    () => ({
      get current() {
        return (list.current?.getNativeScrollRef() ?? null) as ScrollView | null;
      },
    }),
    [list],
  );

type FocusQueryOptions<Data, Selected> = {
  queryKey: QueryKey;
  queryFn: () => Promise<ChaparResult<Data>>;
  select?: (data: Data) => Selected;
};

/** Fetches when the screen is first focused and when the key changes, but not at later focuses. */
export const useFocusQuery = <Data, Selected = Data>({
  queryKey,
  queryFn,
  select,
}: FocusQueryOptions<Data, Selected>) => {
  const firstSelect = useRef(select).current;
  const { data, isFetching, refetch } = useQuery({
    queryKey,
    queryFn: () => rejectIfFailed(queryFn()),
    enabled: false,
    select: useCallback(
      (result: ChaparResult<Data>) =>
        result.data === undefined ? undefined : firstSelect?.(result.data),
      [firstSelect],
    ),
  });

  useAppOnlyFocusEffect(() => {
    void refetch();
  });

  const key = JSON.stringify(queryKey);
  const fetchedKey = useRef(key);
  useEffect(() => {
    if (fetchedKey.current === key) return;
    fetchedKey.current = key;
    void refetch();
  }, [key, refetch]);

  return { data, isFetching };
};

/** Calls `fn` when the screen is first focused; with `rearmOnBlur`, every time it gains focus. */
export const useFocusRefetch = (fn: () => void, rearmOnBlur = true, enabled = true): void => {
  const first = useRef({ fn, rearmOnBlur, enabled }).current;
  const hasRun = useRef(false);
  useFocusBlurEffect(
    () =>
      void afterInteractions(() => {
        if (hasRun.current || !first.enabled) return;
        hasRun.current = true;
        first.fn();
      }),
    () =>
      void afterInteractions(() => {
        if (first.rearmOnBlur && first.enabled) hasRun.current = false;
      }),
  );
};

type TransitionNavigation = NavigationProp<
  RootStackParamList,
  keyof RootStackParamList,
  undefined,
  ReturnType<NativeStackNavigationProp<RootStackParamList>['getState']>,
  object,
  NativeStackNavigationEventMap
>;

/** In milliseconds: longer than any transition. */
const SURELY_OVER = 1000;

const useTransition = (
  event: 'transitionStart' | 'transitionEnd',
  callback?: () => void,
): boolean => {
  const navigation = useNavigation<TransitionNavigation>();
  const [happened, setHappened] = useState(false);
  const firstCallback = useRef(callback).current;

  useEffect(() => {
    const happen = () => {
      clearTimeout(missed);
      setHappened(true);
      firstCallback?.();
    };
    // A lazily loaded screen can mount too late to receive the event of its own transition.
    const missed = setTimeout(happen, SURELY_OVER);
    const stop = navigation.addListener(event, happen);
    return () => {
      clearTimeout(missed);
      stop();
    };
  }, [navigation, event, firstCallback]);
  return happened;
};

/** True once the screen's transition has ended, so that heavy work can wait for that. */
export const useTransitionEnd = (callback?: () => void): boolean =>
  useTransition('transitionEnd', callback);

export const useTransitionStart = (callback?: () => void): boolean =>
  useTransition('transitionStart', callback);
