/*
 * Decides what follows from a server response, with the slice's `state` as the gate. A background
 * update moves it from 'stale' through 'downloading' to 'waiting', and the refetch handler sets it
 * to 'loading' or back to 'stale'. `validateMeta` comes before `offeredScript` there, since the
 * latter reads `meta` without checking its signature. The start-up and manual paths share one
 * function, which restarts the app once the bundle is set.
 */
import { t } from '#/locales/i18n';
import type { CodePushResponse } from '#/services/codePush/types';
import { dispatch, getState } from '#/state/access';
import { CodePushSlice } from '#/state/codePush';
import { AppUtils } from '#/utils/appUtils';
import { DeviceFunction } from '#/utils/deviceFunction';
import { Logger } from '#/utils/logger';
import { CodePushBundleFunctions, offeredScript, reportUpdateFault } from './codePushModule';
import { NativeUpdate } from './nativeUpdate';

type Answer = CodePushResponse | null | undefined;

/**
 * A response without a type passes unsigned; `offeredScript`, `isForceUpdate` and
 * `openDownloadLink` each ignore such a response.
 */
const validateMeta = async (answer: Answer): Promise<boolean> => {
  if (!answer) return false;
  if (!answer.type || (await CodePushBundleFunctions.verifyCodePush(answer))) return true;
  reportUpdateFault('validateMeta', 'Invalid meta signature');
  return false;
};

/** Downloads a new script bundle while the app is in use; the next start runs it. */
const onDataUpdate = async (answer: Answer): Promise<void> => {
  if (!answer || !(await validateMeta(answer))) return;
  const script = offeredScript(answer);
  if (!script) return;
  if (!CodePushBundleFunctions.checkIsProductionMode()) return;
  // Read after the awaited check and directly before the dispatch, so two overlapping calls cannot
  // both start a download.
  if (getState().CodePush.state !== 'stale') return;

  dispatch(CodePushSlice.setState('downloading'));
  const { downloadBundle, setBundle } = CodePushBundleFunctions;
  const path = await downloadBundle(...script);
  // After a failure the state stays 'downloading', which holds off further downloads until
  // `onRefetching(false)`.
  if (!path || !(await setBundle(path))) return;
  dispatch(CodePushSlice.setState('waiting'));
  AppUtils.showSnackbar({
    messageKey: 'jsUpdateReady',
    nsKey: 'CODE_PUSH',
    buttonText: t('applyUpdate', { ns: 'codePush' }),
    isUnprompted: true,
    onPress: () => DeviceFunction.restart(),
  });
};

/**
 * Returns false if a check is already running, or if a downloaded update is waiting: then the app
 * restarts to apply it.
 */
const onManuallyCheckUpdateMiddleware = (): boolean => {
  const { state } = getState().CodePush;
  if (state === 'waiting') DeviceFunction.restart();
  else if (state !== 'stale') {
    AppUtils.showSnackbar({ messageKey: 'alreadyChecking', nsKey: 'CODE_PUSH' });
  }
  return state === 'stale';
};

const onStartupForceJSUpdate = async (answer: Answer): Promise<void> => {
  const script = offeredScript(answer);
  if (script) await CodePushBundleFunctions.checkForUpdatesWithUrl(...script);
};

const onManuallyCheckUpdate = async (answer: Answer): Promise<void> => {
  // Checked before the overlay, so that it does not flash up when there is nothing to install.
  if (!offeredScript(answer)) return;
  try {
    await AppUtils.withOverlay(() => onStartupForceJSUpdate(answer));
  } catch (error) {
    Logger.log({ fileName: 'onManuallyCheckUpdate', log: error, type: 'LOG' });
  }
};

/** How the app handles the update server's responses. */
export const updatePolicy = {
  ...NativeUpdate,
  validateMeta,
  onDataUpdate,
  onRefetching: (isRefetching: boolean) => {
    dispatch(CodePushSlice.setState(isRefetching ? 'loading' : 'stale'));
  },
  setStartupStore: (answer: Answer) => {
    dispatch(CodePushSlice.setCodePushResponse(answer ?? null));
  },
  onManuallyCheckUpdateMiddleware,
  onManuallyCheckUpdate,
  onStartupForceJSUpdate,
};

/**
 * Returns the same object at each call, so its functions are stable as hook dependencies.
 */
export const useCodePush = () => updatePolicy;
