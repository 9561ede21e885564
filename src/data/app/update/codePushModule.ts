import { CODE_PUSH_IS_ENABLE, JS_VERSION } from '#/constants/env';
import { UPDATE_VERIFY_KEY } from '#/constants/settings';
import { SVCodePushModule } from '#/platform/updateModule';
import type { ScriptVersion } from '#/platform/updateSignature';
import type { CodePushResponse } from '#/services/codePush/types';
import { sendSentryLog } from '#/utils/crashReporting';
import { DeviceFunction } from '#/utils/deviceFunction';

export const reportUpdateFault = (description: string, message: unknown, body?: object) =>
  sendSentryLog({ message, description, body, type: 'ERROR', tag: 'codePush' });

type OfferedScript = [bundleUrl: string, signature: string, version: ScriptVersion];

/**
 * The script bundle that a response offers. Only the signed `meta` is trusted, and only a newer
 * version: an old script is signed too, but may have a known vulnerability. A bundle that already
 * runs, or that failed to start, is not offered again.
 */
export const offeredScript = (answer?: CodePushResponse | null): OfferedScript | undefined => {
  if (!answer?.type || answer.type === 'native_update') return undefined;
  const { bundle_signature: signature = '', meta } = answer;
  const { bundle_url, latest_js_version: version = 0 } = meta;
  if (!bundle_url || !(Number(version) > Number(JS_VERSION))) return undefined;
  if (SVCodePushModule.wasTried(signature, UPDATE_VERIFY_KEY, version)) return undefined;
  return [bundle_url, signature, version];
};

/**
 * Downloads, verifies and installs script bundles. No function rejects: failures are reported, and
 * the result is undefined or false.
 */
export const CodePushBundleFunctions = {
  /** Also false if the native side can't start the app from a downloaded bundle. */
  checkIsProductionMode: (): boolean => CODE_PUSH_IS_ENABLE && SVCodePushModule.available,

  async downloadBundle(
    bundleUrl: string,
    signature: string,
    version: ScriptVersion,
  ): Promise<string | undefined> {
    if (!CodePushBundleFunctions.checkIsProductionMode()) return undefined;
    try {
      const bundlePath = await SVCodePushModule.downloadBundle(bundleUrl);
      if (!bundlePath) throw new Error('File path is undefined after download');
      if (!signature) throw new Error('Signature is undefined for bundle verification');
      if (await SVCodePushModule.verifyBundle(bundlePath, signature, UPDATE_VERIFY_KEY, version)) {
        return bundlePath;
      }
      reportUpdateFault('onDataUpdate', 'Invalid bundle signature', { bundlePath: bundleUrl });
    } catch (error) {
      reportUpdateFault('downloadBundle', error, { bundleUrl });
    }
    return undefined;
  },

  /** Resolves with true if the next start will run the bundle. */
  async setBundle(bundlePath: string): Promise<boolean> {
    if (!CodePushBundleFunctions.checkIsProductionMode()) return false;
    try {
      await SVCodePushModule.setBundle(bundlePath);
      return true;
    } catch (error) {
      reportUpdateFault('setBundle', error, { bundlePath });
      return false;
    }
  },

  async reloadBundle(): Promise<void> {
    if (!CodePushBundleFunctions.checkIsProductionMode()) return;
    SVCodePushModule.reloadBundle().catch((error) => reportUpdateFault('reloadBundle', error));
  },

  async checkForUpdatesWithUrl(
    bundleUrl: string,
    signature: string,
    version: ScriptVersion,
    restart = true,
  ) {
    const bundlePath = await CodePushBundleFunctions.downloadBundle(bundleUrl, signature, version);
    if (!bundlePath || !(await CodePushBundleFunctions.setBundle(bundlePath)) || !restart) return;
    void CodePushBundleFunctions.reloadBundle();
    DeviceFunction.restart();
  },

  async verifyCodePush({ meta, meta_signature }: CodePushResponse): Promise<boolean> {
    try {
      return await SVCodePushModule.verifyUpdate(meta, meta_signature ?? '', UPDATE_VERIFY_KEY);
    } catch (error) {
      reportUpdateFault('verifyCodePush', error);
      return false;
    }
  },
};
