import { focusManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { useCodePush } from '#/data/app/update/useCodePush';
import {
  useCodePushJob,
  useCurrenciesJob,
  useLastTradesJob,
  useLeverageJob,
  useMarginListsJob,
  usePairsJob,
} from '#/jobs/marketJobs';
import { useReconnect } from '../start/useReconnect';

/** Refreshes the data that all screens need, while the app is in the foreground. */
export const JobsProvider = () => {
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) =>
      focusManager.setFocused(state === 'active'),
    );
    // After a back press, Android can open the app again while its script still runs, and reports
    // that before this component is mounted.
    if (AppState.currentState === 'active' && !focusManager.isFocused()) {
      focusManager.setFocused(true);
    }
    return () => subscription.remove();
  }, []);

  usePairsJob();
  useCodePushJob(useCodePush());
  useCurrenciesJob();
  useLastTradesJob();
  useLeverageJob();
  useMarginListsJob();
  useReconnect();
  return null;
};
