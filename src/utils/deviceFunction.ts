import { IMAGE_SRC } from '#/constants/images';
import { exitApp, restartApp } from '#/platform/appControl';
import { osName } from '#/platform/appInfo';
import { getClipboardText, setClipboardText } from '#/platform/clipboard';
import { toFileUri } from '#/platform/files';
import { type HapticKind, playHaptic } from '#/platform/haptics';
import { preloadImages } from '#/platform/imageCache';
import { isRightToLeft, setRightToLeft } from '#/platform/layoutDirection';
import { openLink } from '#/platform/links';
import { showNativeToast } from '#/platform/nativeToast';
import { type ShareFile, shareFile, shareText } from '#/platform/share';
import { setStatusBar } from '#/platform/systemBars';
import { AppUtils } from './appUtils';
import { injected } from './injected';
import { Logger } from './logger';
import { maskLink } from './maskSecrets';
import { createRepeatDetector } from './secondTap';

const logFailure = (description: string, log: string): void =>
  Logger.log({ fileName: 'DeviceFunctions', description, log, type: 'ERROR' });

/** Opens the URL. If that fails, logs the error and resolves to false. */
const dial = async (url: string): Promise<boolean> => {
  try {
    await openLink(url);
    return true;
  } catch (error) {
    logFailure(
      'callPhone',
      `Failed to open "${url}": ${error instanceof Error ? error.message : error}`,
    );
    return false;
  }
};

/** Reduces a phone number to digits with an optional country code. A leading 0 becomes +98. */
const toDialable = (phone: string): string =>
  phone
    .replace(/[^\d+]/g, '')
    .replace(/^00/, '+')
    .replace(/^0/, '+98');

const lastLink = createRepeatDetector();

/** Functions of the device. Errors are logged instead of thrown, except when sharing. */
export class DeviceFunction {
  static restart(): void {
    restartApp();
  }

  static exitApp(): void {
    exitApp();
  }

  static setCopiedText(text: string): void {
    setClipboardText(text).then(
      () => DeviceFunction.showToast(injected.text('common', 'copied')),
      (error) => logFailure('setCopiedText', String(error)),
    );
  }

  static async fetchCopiedText(): Promise<string> {
    try {
      return await getClipboardText();
    } catch {
      return '';
    }
  }

  /** Resolves to false if the device can't open the URL. */
  static async openLink(url: string): Promise<boolean> {
    if (lastLink.isRepeated(url)) return true;
    lastLink.done(url);
    try {
      await openLink(url);
      return true;
    } catch {
      logFailure('OpenLink', `Don't know how to open URI: ${maskLink(url)}`);
      return false;
    }
  }

  static async callPhone(phone?: string | null): Promise<void> {
    if (!phone?.trim()) {
      logFailure('callPhone', 'Empty phone number');
      return;
    }
    const number = toDialable(phone);
    if (!/^\+?\d+$/.test(number)) {
      logFailure('callPhone', `Invalid phone number after cleaning: "${number}"`);
      return;
    }
    if (osName === 'ios' && (await dial(`telprompt:${number}`))) return;
    await dial(`tel:${number}`);
  }

  /** Copies the text to the clipboard if the device has no share sheet. */
  static async share(title: string, message: string, url: string): Promise<void> {
    const isShown = await shareText({ title, message, url });
    if (!isShown) DeviceFunction.setCopiedText([message, url].filter(Boolean).join('\n'));
  }

  static shareImage(options: ShareFile): Promise<boolean> {
    return shareFile(options);
  }

  static haptic(kind: HapticKind = 'soft'): void {
    if (injected.hasHaptics()) playHaptic(kind, { vibrationFallback: true });
  }

  /** Feedback for a press, on Android even if touch feedback is off in the system settings. */
  static pressHaptic(): void {
    if (injected.hasHaptics()) playHaptic('rigid', { ignoreSystemSetting: true });
  }

  static isRTL(): boolean {
    return isRightToLeft();
  }

  /** Returns true if only a restart applies the new direction everywhere. */
  static setDeviceLayoutDirection(language: string): boolean {
    return setRightToLeft(language !== 'EN');
  }

  static changeStatusBarColor(color: string, style: 'light-content' | 'dark-content'): void {
    setStatusBar({ color, style });
  }

  static showToast(message: string): void {
    if (!showNativeToast(message)) AppUtils.showSnackbar({ message, variant: 'info' });
  }

  static getFilePath(path: string): string {
    return toFileUri(path);
  }

  /** Preloads the images of the home screen's quick actions, so that they appear at once. */
  static preloadImages(): void {
    preloadImages(Object.values(IMAGE_SRC.QUICK_ACTIONS));
  }
}
