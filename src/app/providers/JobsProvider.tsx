import { focusManager } from '@tanstack/react-query';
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

// Not in an effect: after a back press, the app can be opened again while its script still runs, and
// the phone reports that before the components are mounted.
AppState.addEventListener('change', (state) => focusManager.setFocused(state === 'active'));

/** Refreshes the data that all screens need, while the app is in the foreground. */
export const JobsProvider = () => {
  usePairsJob();
  useCodePushJob(useCodePush());
  useCurrenciesJob();
  useLastTradesJob();
  useLeverageJob();
  useMarginListsJob();
  useReconnect();
  return null;
};
