import { CODE_PUSH_IS_ENABLE, JS_VERSION, NATIVE_VERSION } from '#/constants/env';
import { CodePushBundleFunctions, offeredScript } from '#/data/app/update/codePushModule';
import { CodePushFunctions } from '#/data/app/update/nativeUpdate';
import { useCodePush } from '#/data/app/update/useCodePush';
import { useCodePushQuery } from '#/data/person/pushToken';
import { osName } from '#/platform/appInfo';
import { getState } from '#/state/access';
import { Logger } from '#/utils/logger';

/** The app opens without an answer that takes longer, in milliseconds. */
const PATIENCE = 3000;

/** Asks at the start whether a script update must be applied before anything else. */
export const useCodePushLoad = () => {
  const { validateMeta, setStartupStore } = useCodePush();
  const { refetch } = useCodePushQuery({ jsVersion: JS_VERSION, nativeVersion: NATIVE_VERSION });

  const check = async (): Promise<boolean> => {
    try {
      const { data: answer } = await refetch();
      if (!answer || !(await validateMeta(answer))) return false;
      setStartupStore(answer);
      // An answer that the start has not waited for is judged now.
      if (!getState().App.coreLoading) CodePushFunctions.checkNativeUpdateFirstSeen();
      // Nobody is held up for an update that brings nothing or cannot be applied here.
      return Boolean(
        answer.jsForce && offeredScript(answer) && CodePushBundleFunctions.checkIsProductionMode(),
      );
    } catch (error) {
      Logger.log({ fileName: 'useCodePushLoad', log: error });
      return false;
    }
  };

  return {
    /** True when a forced update is waiting. */
    setup: async (): Promise<boolean | undefined> => {
      if (!CODE_PUSH_IS_ENABLE || osName !== 'android') return undefined;
      return Promise.race([
        check(),
        new Promise<false>((resolve) => setTimeout(resolve, PATIENCE, false)),
      ]);
    },
  };
};
