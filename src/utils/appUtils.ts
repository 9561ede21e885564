import { I18_NAMESPACES, type I18NamespaceKey } from '#/constants/keys';
import { injected } from './injected';
import { appIsEn } from './languageUtils';
import { showToastEntry, type ToastEntry, type ToastVariant } from './toastHost';

type Side = string | readonly string[] | null;

export type SnackbarRequest = Pick<ToastEntry, 'mustStay' | 'isUnprompted' | 'isOutdated'> & {
  /** Server messages can contain both languages, each as a text or a list of texts. */
  message?: string | { en?: Side; fa?: Side } | null;
  /** A translation key. Takes precedence over `message`. */
  messageKey?: string;
  nsKey?: I18NamespaceKey;
  variant?: ToastVariant;
  /** In milliseconds. */
  visibilityTime?: number;
  description?: string;
  buttonText?: string;
  onPress?: () => void;
};

const VISIBILITY_TIME = 4000;
/** An occasional error of the script engine that means nothing to the user. */
const IGNORED_MESSAGE = "Cannot set property '(index)' of undefined";

const toText = (message: SnackbarRequest['message']): string => {
  if (!message || typeof message === 'string') return message || '';
  const side = (appIsEn() ? message.en : message.fa) ?? '-';
  return typeof side === 'string' ? side : side.map((text) => `${text}.`).join('\n');
};

/** The app's loading overlay and snackbars, also for code outside components. */
export class AppUtils {
  /** Shows the loading overlay until `work` has settled and no other call needs the overlay. */
  static async withOverlay<T>(work: () => Promise<T>, message?: string): Promise<T> {
    AppUtils.showLoading(message);
    try {
      return await work();
    } finally {
      AppUtils.hideLoading();
    }
  }

  /** Each call needs its own `hideLoading`, which `withOverlay` takes care of. */
  static showLoading(message?: string): void {
    injected.setLoading(true, message);
  }

  static hideLoading(): void {
    injected.setLoading(false);
  }

  static showSnackbar({
    message,
    messageKey,
    nsKey = 'COMMON',
    variant = 'info',
    visibilityTime,
    description,
    buttonText,
    onPress,
    ...priority
  }: SnackbarRequest): void {
    if (message === IGNORED_MESSAGE) return;
    showToastEntry({
      type: 'default',
      text1: messageKey ? injected.text(I18_NAMESPACES[nsKey], messageKey) : toText(message),
      text2: buttonText,
      visibilityTime: visibilityTime || VISIBILITY_TIME,
      props: { description, variant, onPress },
      ...priority,
    });
  }
}
