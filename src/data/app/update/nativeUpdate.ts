import type { CodePushResponse } from '#/services/codePush/types';
import { dispatch, getState } from '#/state/access';
import { CacheSlice } from '#/state/cache';
import { CodePushSlice } from '#/state/codePush';
import { DeviceFunction } from '#/utils/deviceFunction';
import { Logger } from '#/utils/logger';
import { PackageOpener } from './packageOpener';

type Answer = CodePushResponse | null | undefined;

const MS_PER_DAY = 24 * 60 * 60 * 1000;

/**
 * A number for each calendar day in the device's time zone, to compare dates without their time.
 */
const calendarDay = (time: number): number => {
  const date = new Date(time);
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / MS_PER_DAY;
};

const isNative = (answer: Answer): boolean => answer?.type === 'native_update';

const storedAnswer = () => getState().CodePush.codePushResponse;

/** A response without a type is accepted without a signature, so it must not force an update. */
const isForceUpdate = (answer: Answer): boolean => {
  if (!answer?.type) return false;
  if (answer.nativeForce) return true;
  const seen = getState().Cache.nativeUpdateFirstSeen;
  if (!seen?.date || seen.version !== answer.latestNativeVersion) return false;
  return calendarDay(Date.now()) > calendarDay(seen.date) + (answer.nativeDeadlineDays || 0);
};

/** The last day on which the user can postpone the update. */
const updateDeadline = (answer: Answer, firstSeen?: number): Date | null => {
  if (!answer?.nativeDeadlineDays || !firstSeen) return null;
  const date = new Date(firstSeen);
  date.setDate(date.getDate() + answer.nativeDeadlineDays);
  return date;
};

const updateModalIsInWarningMode = (): boolean => {
  const firstSeen = getState().Cache.nativeUpdateFirstSeen?.date;
  const days = storedAnswer()?.warningStartDayCount;
  if (!firstSeen || !days) return false;
  return calendarDay(firstSeen) < calendarDay(Date.now()) - days;
};

/** A forced update is shown at every start, any other at the interval that the server sets. */
const shouldShowUpdateModal = (): boolean => {
  const answer = storedAnswer();
  if (isForceUpdate(answer)) return true;
  if (!answer || !isNative(answer)) return false;
  const { nativeUpdateFirstSeen: seen, lastSeen } = getState().Cache;
  if (lastSeen === null || !seen?.date || !answer.reminderInHour) return true;
  if (seen.version !== answer.latestNativeVersion) return true;
  // Despite its name `reminderInHour` is a number of days.
  const daysAgo = Math.trunc((Date.now() - lastSeen) / MS_PER_DAY);
  return Number.isNaN(daysAgo) || daysAgo >= answer.reminderInHour;
};

const openStore = async (answer: CodePushResponse): Promise<void> => {
  if (!(await PackageOpener.checkIntentExists())) await PackageOpener.openWebIntent();
  else if (answer.openInAppUpdate) await PackageOpener.updateIntent();
  else await PackageOpener.openPackageIntent();
};

const openDownloadLink = async (answer: Answer): Promise<void> => {
  if (!answer?.type) return;
  // Only the address in `meta` is signed; `downloadUrl` could be forged.
  const address = answer.meta.download_url;
  try {
    if (!address || address.includes('bazaar')) await openStore(answer);
    else if (/^https?:\/\//i.test(address)) await DeviceFunction.openLink(address);
    else throw new Error('A download address must be one of the web');
  } catch (error) {
    Logger.log({ fileName: 'openDownloadLink', log: error, type: 'ERROR' });
  }
};

/** Rules for updates of the installed native app. */
export const NativeUpdate = {
  shouldOpenNativeUpdateBottomSheet: isNative,
  isForceUpdate,
  updateDeadline,
  updateModalIsInWarningMode,
  shouldShowUpdateModal,
  setLastSeen: () => {
    dispatch(CacheSlice.setLastSeen(Date.now()));
  },
  openDownloadLink,
};

export const CodePushFunctions = {
  /**
   * Deadlines count from the day on which the user first saw the new version. Without a response
   * yet, e.g. on a slow connection, the stored day stays.
   */
  checkNativeUpdateFirstSeen() {
    const answer = storedAnswer();
    if (!answer) return;
    const seen = getState().Cache.nativeUpdateFirstSeen;
    const version = answer.latestNativeVersion ?? '';
    if (!isNative(answer)) {
      dispatch(CacheSlice.setNativeUpdateFirstSeen(null));
      dispatch(CacheSlice.setLastSeen(null));
    } else if (seen?.version !== version) {
      dispatch(CacheSlice.setNativeUpdateFirstSeen({ version, date: Date.now() }));
      dispatch(CacheSlice.setLastSeen(null));
    }
    dispatch(CodePushSlice.setInitialized(true));
  },
};
