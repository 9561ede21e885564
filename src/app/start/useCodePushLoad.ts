import { CODE_PUSH_IS_ENABLE, JS_VERSION, NATIVE_VERSION } from '#/constants/env';
import { CodePushBundleFunctions, offeredScript } from '#/data/app/update/codePushModule';
import { CodePushFunctions } from '#/data/app/update/nativeUpdate';
import { useCodePush } from '#/data/app/update/useCodePush';
import { useCodePushQuery } from '#/data/person/pushToken';
import { osName } from '#/platform/appInfo';
import { getState } from '#/state/access';
import { Logger } from '#/utils/logger';

/** Milliseconds to wait for the response; after that the app opens without it. */
const TIMEOUT = 3000;

/** Checks at the start whether a script update must be installed before the app opens. */
export const useCodePushLoad = () => {
  const { validateMeta, setStartupStore } = useCodePush();
  const { refetch } = useCodePushQuery({ jsVersion: JS_VERSION, nativeVersion: NATIVE_VERSION });

  const check = async (): Promise<boolean> => {
    try {
      const { data: answer } = await refetch();
      if (!answer || !(await validateMeta(answer))) return false;
      setStartupStore(answer);
      // The app opened before this response arrived, so the same call after its start did nothing.
      if (!getState().App.coreLoading) CodePushFunctions.checkNativeUpdateFirstSeen();
      // An update without a newer script, or one that can't be installed here, must not block the
      // start.
      return Boolean(
        answer.jsForce && offeredScript(answer) && CodePushBundleFunctions.checkIsProductionMode(),
      );
    } catch (error) {
      Logger.log({ fileName: 'useCodePushLoad', log: error });
      return false;
    }
  };

  return {
    /** Resolves to true if an update must be installed first. */
    setup: async (): Promise<boolean | undefined> => {
      if (!CODE_PUSH_IS_ENABLE || osName !== 'android') return undefined;
      return Promise.race([
        check(),
        new Promise<false>((resolve) => setTimeout(resolve, TIMEOUT, false)),
      ]);
    },
  };
};
